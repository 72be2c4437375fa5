import type { ChatAlert } from '@/api/chatEvents';
import { store } from '@/store';
import { declineCall, hearCalls, holdCall } from './calls';
import { hearAlerts, sendAlert } from './talk';

jest.mock('./talk', () => ({
  hearAlerts: jest.fn(() => () => {}),
  sendAlert: jest.fn(type => ({ type })),
  say: () => ({ type: 'say' }),
}));
jest.useFakeTimers();

const mia = { id: 1, name: 'Mia', avatar: null };
const tell = (msg_type_id: ChatAlert['msg_type_id'], listeners = 1) =>
  jest
    .mocked(hearAlerts)
    .mock.calls.slice(-listeners)
    .forEach(([hear]) => hear({ room_id: 'r', user: mia, msg_type_id, message: msg_type_id }));
const sent = () =>
  jest
    .mocked(sendAlert)
    .mock.calls.splice(0)
    .map(([kind]) => kind);

test('the phone rings while somebody calls, and not for a call that was just declined', () => {
  const callers: unknown[] = [];
  hearCalls(caller => callers.push(caller));
  tell('VIDEO_CALLING');
  jest.advanceTimersByTime(4000);
  tell('VIDEO_CALLING');
  jest.advanceTimersByTime(4000);
  expect(callers.splice(0)).toEqual([mia, mia]);
  jest.advanceTimersByTime(1000);
  expect(callers.splice(0)).toEqual([null]);

  tell('VIDEO_CALLING');
  tell('CALL_ENDED');
  expect(callers.splice(0)).toEqual([mia, null]);

  store.dispatch(declineCall());
  expect(sent()).toEqual(['CALLEE_CANCELLED']);
  tell('VIDEO_CALLING');
  expect(callers).toEqual([]);
  jest.advanceTimersByTime(7000);
  tell('VIDEO_CALLING');
  expect(callers).toEqual([mia]);
});

test('of two chats that lie over each other the one in front rings', () => {
  const rung: string[] = [];
  const [, leave] = ['below', 'above'].map(chat => hearCalls(caller => caller && rung.push(chat)));
  tell('VIDEO_CALLING', 2);
  leave();
  tell('VIDEO_CALLING', 2);
  expect(rung).toEqual(['above', 'below']);
});

test.each<[ChatAlert['msg_type_id'], string[]]>([
  ['CALLEE_ANSWERED', []],
  ['CALLEE_CANCELLED', ['CALLEE_CANCELLED']],
  ['CALL_ENDED', ['CALL_ENDED']],
])('the caller calls until %s', (answer, ends) => {
  const told: string[] = [];
  const leave = store.dispatch(holdCall('r', true, how => told.push(how)));
  jest.advanceTimersByTime(4000);
  expect(sent()).toEqual(['VIDEO_CALLING', 'VIDEO_CALLING']);
  tell(answer);
  jest.advanceTimersByTime(4000);
  expect([sent(), told]).toEqual([[], ends]);
  leave();
});
