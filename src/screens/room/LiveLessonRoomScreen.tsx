import { useState } from 'react';
import { returnHome } from '@/actions/account/session';
import { checkLessonCompletion, checkLessonReview } from '@/actions/lesson/afterCall';
import { enterLessonSession, exitLessonSession, resetLessonRoomInfoState } from '@/actions/room/enterLesson';
import { CallRoom } from '@/components/room/CallRoom';
import { SmartboardRoom } from './SmartboardRoom';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { wayToBooked } from '@/utils/lesson/booked';
import type { SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';

/** A lesson takes place here, or its boards are looked at. */
export function LiveLessonRoomScreen({
  route: {
    params: { bookingSlotId, isSmartboardOnly = false, isViewSmartboardOnly },
  },
}: SceneProps<'liveLessonRoomScreen'>) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const current = useAppSelector(state => state.lessonSession.lessonRoomInfo);
  // The record is emptied while the room closes.
  const [room] = useState(current);
  if (room.id === '') return null;
  if (isSmartboardOnly) return <SmartboardRoom room={room} isViewSmartboardOnly={isViewSmartboardOnly} />;

  const other = formatName(room.otherUser?.firstName, room.otherUser?.lastName);
  const log = { roomId: room.room_id, bookingSlotId };
  return (
    <CallRoom
      room={room}
      title={other || labels.anyone}
      period={room}
      onEnter={() => void dispatch(enterLessonSession(log))}
      onLeave={() => {
        dispatch(returnHome());
        wayToBooked({ booking_slot_id: bookingSlotId }, isTeacher)?.();
      }}
      onExit={hasBeenIn => {
        void dispatch(exitLessonSession(log));
        dispatch(resetLessonRoomInfoState());
        if (!bookingSlotId) return;
        if (isTeacher) dispatch(checkLessonCompletion());
        else if (hasBeenIn) dispatch(checkLessonReview());
      }}
    />
  );
}
