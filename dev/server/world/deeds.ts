import type { ChatAlert } from '@/api/chatEvents';
import { GIFT_EVENT } from '@/constants/values';
import { readHistory, type BoardRecord } from '@/utils/board/boardActions';
import { changeBoards, noBoards, shownBoards } from '@/utils/board/boards';
import { changeBoard } from './boards';
import { callsOfTwo } from './calls';
import { roomIdOf } from './callRooms';
import { post, type Room } from './chats';
import { giveGift } from './gifts';
import { hear } from './news';
import { nameOf, type Person } from './people';
import type { World } from './world';

/** What people do in chats and calls when no app does it for them. */

export const signal = (world: World, room: Room, from: Person, kind: ChatAlert['msg_type_id']) =>
  world.news.emit('alert', room, {
    room_id: room.id,
    user: { id: from.record.id, name: nameOf(from), avatar: from.record.avatarUrl ?? null },
    msg_type_id: kind,
    message: kind,
  });

/** Rings until somebody in the room says anything to it, for half a minute at most. */
export function ring(world: World, room: Room, from: Person) {
  post(world, room, from, { message: 'VIDEO_CALL_SYS_MSG', msg_type_id: 'VIDEO_CALL_SYS_MSG', system: true });
  const ringing = setInterval(() => signal(world, room, from, 'VIDEO_CALLING'), 2000).unref();
  const stop = () => {
    clearInterval(ringing);
    clearTimeout(end);
    stopHearing();
  };
  const end = setTimeout(stop, 30_000).unref();
  const stopHearing = hear(world, {
    alert: ({ id }, { msg_type_id }) => {
      if (id === room.id && msg_type_id !== 'VIDEO_CALLING') stop();
    },
    end: stop,
  });
}

/** The room where two people meet: the one that is open in some app, else that of their next lesson, else their chat's. */
export function meetingPlace(world: World, one: Person, other: Person, chat: Room) {
  const rooms = [...callsOfTwo(world, one, other).map(roomIdOf), chat.id];
  return rooms.find(id => [...world.openBoards].some(({ roomId }) => roomId === id)) ?? rooms[0];
}

export function sendGift(world: World, room: string, from: Person, to: Person, giftId: number) {
  const callId = world.calls.find(call => roomIdOf(call) === room)?.id;
  giveGift(world, from, to, giftId, { callId });
  const ids = { id: giftId, hid: `gift${giftId}` };
  const event = room.startsWith('meet')
    ? {
        event_type_id: GIFT_EVENT.SEND_MEET_GIFT,
        data: { gifts: [{ gid: ids.id, hid: ids.hid, recipient_user_id: to.record.id }] },
      }
    : { event_type_id: GIFT_EVENT.SEND_GIFT, data: { gift: ids } };
  world.news.emit('board', room, 'newEvent', { ...event, user_id: from.record.id, session_id: room });
}

/** Draws one more note on the first board of the room, which is made if there is none. */
export function drawNote(world: World, room: string, { record: { id: user_id } }: Person) {
  const history = readHistory(world.boardActions.filter(stored => stored.room === room));
  const boards = structuredClone(noBoards);
  changeBoards(boards, history);
  let at = Math.max(Date.now(), ...history.map(({ data }) => data.at + 1));
  const act = (event: Parameters<typeof changeBoard>[2], data: BoardRecord) =>
    changeBoard(world, room, event, { ...data, sessionId: room, user_id, at: at++ });
  let [board] = shownBoards(boards).filter(id => boards.annotationSessions[id].state === 'open');
  if (!board) {
    board = `1_${at}`;
    act('image', { subSessionId: board, noPhoto: true, fileUrl: null, drawer: user_id, session_id: room });
  }
  const place = history.filter(({ event }) => event === 'draw').length;
  const [x, y] = [50 + (place % 6) * 55, 110 + (Math.floor(place / 6) % 5) * 90 + ((place * 37) % 30)];
  const head = Array.from({ length: 25 }, (_, step) => [
    x + 11 * Math.cos(step / 4),
    y + 8 * Math.sin(step / 4) - 4 * Math.cos(step / 4),
  ]);
  act('draw', {
    subSessionId: board,
    id: `${user_id}-${at}`,
    user: String(user_id),
    color: '#447AD0FF',
    width: 4,
    size: [390, 520],
    points: [...head.flat(), x + 11, y - 4, x + 11, y - 60],
  });
}
