import { useEffect, useState } from 'react';
import { addBoard, drawingOf } from '@/actions/room/smartboard';
import { getLessonSessionRoomIdV2, type CallRoom } from '@/api/lessonSession';
import { Smartboard as Board } from '@/components/board/Smartboard';
import { useAppSelector } from '@/store';
import { shownBoards } from '@/utils/board/boards';
import { signIn } from './signIn';

const query = new URLSearchParams(location.search);
const lesson = Number(query.get('lesson'));
const ownRoom: CallRoom = {
  room_id: query.get('room') ?? 'gallery',
  annot_server_url: query.get('server') ?? '',
  color_palette: [],
  maxSmartboardTab: 9,
  jitsi_server_url: '',
  jitsi_config_param_string: '',
  jitoken: '',
};

/** A smartboard by itself, or shared through a &server=<address> in a &room=<id>; or that of a lesson, &lesson=<id>, for several windows, each with another &user=<e-mail>. */
export function Smartboard() {
  const [room, setRoom] = useState(lesson ? undefined : ownRoom);
  const ids = useAppSelector(state => shownBoards(state.lessonSession).join()).split(',');
  useEffect(() => {
    if (lesson)
      void signIn(query.get('user') ?? undefined)
        .then(() => getLessonSessionRoomIdV2({ bookingSlotId: lesson, startSmartboardOnly: true }))
        .then(({ lessonSession }) => setRoom(lessonSession));
  }, []);
  // Measurements draw through these.
  useEffect(() => {
    const add = (image: string | null) => addBoard(`${ids.length + 1}_${Date.now()}`, image);
    Object.assign(window, { add, ids, drawingOf });
  });
  return room ? (
    <Board
      room={room}
      isViewSmartboardOnly={query.has('viewOnly')}
      onBackPress={() => console.log('BOARD: back')}
      onNewBoard={() => console.log('BOARD: new')}
      onBoardClosed={() => console.log('BOARD: closed')}
    />
  ) : null;
}
