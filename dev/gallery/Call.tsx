import { useEffect, useState } from 'react';
import { getLessonSessionRoomIdV2, type LessonRoom } from '@/api/lessonSession';
import { CallRoom } from '@/components/room/CallRoom';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';
import { signIn } from './signIn';

const log = (entry: string) => console.log('CALL:', entry);

const query = new URLSearchParams(location.search);

/** The call of an open lesson, &lesson=<id>. Open it in several windows, one with &user=teacher@example.com, perhaps one with &silent=yes. */
export function Call() {
  const [room, setRoom] = useState<LessonRoom>();
  useEffect(() => {
    void signIn(query.get('user') ?? undefined)
      .then(() =>
        getLessonSessionRoomIdV2({ bookingSlotId: Number(query.get('lesson')), isSilentMode: query.has('silent') }),
      )
      .then(({ lessonSession }) => setRoom(lessonSession));
  }, []);
  return room ? (
    <CallRoom
      room={room}
      title={formatName(room.otherUser?.firstName, room.otherUser?.lastName) || labels.anyone}
      period={room}
      onEnter={() => log('enter')}
      onLeave={() => setRoom(undefined)}
      onExit={() => log('exit')}
    />
  ) : null;
}
