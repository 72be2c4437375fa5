import { useEffect, useEffectEvent, useState } from 'react';
import { returnHome } from '@/actions/account/session';
import { endCall, holdCall } from '@/actions/chat/calls';
import { enterChat, showChat } from '@/actions/chat/talk';
import { enterLessonSession, exitLessonSession, resetLessonRoomInfoState } from '@/actions/room/enterLesson';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { open, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';
import { CallRoom } from '@/components/room/CallRoom';

/** The call of a chat's two people. */
export function VideoCallChatScreen({
  route: {
    params: { chatGuestUser, chatRoomId, isCaller },
  },
}: SceneProps<'videoCallChatScreen'>) {
  const dispatch = useAppDispatch();
  const current = useAppSelector(state => state.lessonSession.lessonRoomInfo);
  // The record is emptied while the room closes.
  const [room] = useState(current);
  const guest = formatName(chatGuestUser.FirstName, chatGuestUser.LastName);

  const hold = useEffectEvent(() =>
    dispatch(
      holdCall(chatRoomId, isCaller, how =>
        alert('', how === 'CALL_ENDED' ? labels.callEnded : fillIn(labels.nDeclinedCall, guest)),
      ),
    ),
  );
  useEffect(() => {
    const stops = [dispatch(enterChat(chatRoomId)), showChat(chatRoomId), hold()];
    return () => stops.forEach(stop => stop());
  }, [dispatch, chatRoomId]);

  if (room.id === '') return null;
  const log = { roomId: room.room_id };
  return (
    <CallRoom
      room={room}
      title={guest}
      history="serverresume"
      onEnter={() => void dispatch(enterLessonSession(log))}
      onEnd={() => dispatch(endCall())}
      onLeave={() => {
        dispatch(returnHome());
        open('chatListScreen');
        open('chatScreen', { roomId: chatRoomId, guestUser: chatGuestUser });
      }}
      onExit={() => {
        void dispatch(exitLessonSession(log));
        dispatch(resetLessonRoomInfoState());
      }}
    />
  );
}
