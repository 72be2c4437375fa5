/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import { changeBoards, noBoards, shownBoards } from '@/utils/board/boards';
import { joinBoards } from '@/utils/board/joinBoards';
import { connectSocket } from '@/utils/platform/socket';
import { startServer } from './testServer';

const server = startServer();

/** Presses a button of the page for Mia. */
const press = async (deed: string, call = '') => {
  const query = new URLSearchParams({ to: '1', deed, call });
  const answer = await fetch(`${server.origin}/stand-in/people/2?${query}`, { method: 'POST' });
  return /role="status">([^<]*)/.exec(await answer.text())![1];
};

test('a partner draws on the board and sends gifts where one is', async () => {
  const boards = structuredClone(noBoards);
  const socket = connectSocket(`${server.origin}/annotation`);
  const { drawingOf } = joinBoards({
    socket,
    roomId: 'lesson-71',
    userId: 1,
    history: 'serverresumeall',
    getBoards: () => boards,
    changeBoards: actions => changeBoards(boards, actions),
    unsent: { keep() {}, drop() {} },
  });
  const next = (event: string) => new Promise<unknown>(heard => socket.once(event, heard));
  await next('clientresume');
  await press('draw on the board');
  await press('draw on the board');
  const gift = next('newEvent');
  await press('send a gift');
  expect(await gift).toMatchObject({ event_type_id: 'send_gift', user_id: 2, session_id: 'lesson-71' });
  const [board, ...others] = shownBoards(boards);
  expect([drawingOf(board).getStrokes().length, others]).toEqual([2, []]);
  await server.signIn('student@example.com');
  expect((await api.giftReceived({ bookingSlotId: 71 })).gifts).toHaveLength(1);
  socket.disconnect();
});

test('a partner does with lessons what the app allows, and nothing else', async () => {
  await server.signIn('student@example.com');
  const statusOf = async (id: number) =>
    (await api.getStudentLessonBookingSlot({ id })).bookingSlot.booking_slot_status_id;
  expect(await press('approve', '71')).toContain("can't be done");
  expect(await press('cancel', '71')).toContain('Done');
  expect(await statusOf(71)).toBe('CT');

  await press('offer a lesson');
  const { chatRooms } = await api.getChatRoomList();
  expect(chatRooms!.find(({ room_id }) => room_id === 'chat-1-2')!.requireAction).toBe(true);
  const offer = server.standIn.world.offers.at(-1)!;
  const { slot } = await api.getPrivateLessonSlot({ lessonId: offer.lesson_id! });
  expect(slot).toMatchObject({ teacherUserId: 2, isBooked: false });
});

test('the room of a lesson that begins now is open, also for its sheets', async () => {
  await server.signIn('student@example.com');
  await expect(api.getLessonSessionRoomIdV2({ bookingSlotId: 71 })).rejects.toBe(304);
  await press('begin a lesson now');
  const { id } = server.standIn.world.calls.at(-1)!;
  const { lessonSession: room } = await api.getLessonSessionRoomIdV2({ bookingSlotId: id });
  expect(room.otherUser!.firstName).toBe('Daniel');
  await api.enterLessonRoom({ roomId: room.room_id, serverUrl: '', annotServerUrl: '' });
  const { meets } = await api.getParticipantUpcomingMeet();
  expect(meets.find(meet => meet.id === id)?.booking_slot_status_id).toBe('IP');
  const { annotationSession } = await api.uploadNewSheetMusicForAnnotationSession({ roomId: room.room_id });
  expect(annotationSession.session_id).toMatch(/^\d+_/);
});
