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
const tell = (msg_type_id: ChatAlert['msg_type_id'], { listeners = 1, isOwn = false } = {}) =>
  jest
    .mocked(hearAlerts)
    .mock.calls.slice(-listeners)
    .forEach(([hear]) => hear({ room_id: 'r', user: mia, msg_type_id, message: msg_type_id }, isOwn));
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
  expect(callers.splice(0)).toEqual([null]);
  jest.advanceTimersByTime(7000);
  tell('VIDEO_CALLING');
  expect(callers).toEqual([mia]);
});

test('a call that the account has answered on another phone stops ringing here', () => {
  jest.advanceTimersByTime(7000);
  const callers: unknown[] = [];
  hearCalls(caller => callers.push(caller));
  tell('VIDEO_CALLING');
  tell('VIDEO_CALLING', { isOwn: true });
  expect(callers.splice(0)).toEqual([mia]);
  tell('CALLEE_ANSWERED', { isOwn: true });
  tell('VIDEO_CALLING');
  expect([callers, sent()]).toEqual([[null], []]);
  jest.advanceTimersByTime(7000);
});

test('of two chats that lie over each other the one in front rings', () => {
  const rung: string[] = [];
  const [, leave] = ['below', 'above'].map(chat => hearCalls(caller => caller && rung.push(chat)));
  tell('VIDEO_CALLING', { listeners: 2 });
  leave();
  tell('VIDEO_CALLING', { listeners: 2 });
  expect(rung).toEqual(['above', 'below']);
});

test.each<[string, ChatAlert['msg_type_id'][], string[]]>([
  ['the answer', ['CALLEE_ANSWERED'], []],
  ['a refusal', ['CALLEE_CANCELLED'], ['CALLEE_CANCELLED']],
  ['the end', ['CALL_ENDED'], ['CALL_ENDED']],
  ['the answer of one of two phones', ['CALLEE_ANSWERED', 'CALLEE_CANCELLED'], []],
])('the caller calls until %s', (_, answers, ends) => {
  const told: string[] = [];
  const leave = store.dispatch(holdCall('r', true, how => told.push(how)));
  jest.advanceTimersByTime(4000);
  expect(sent()).toEqual(['VIDEO_CALLING', 'VIDEO_CALLING']);
  answers.forEach(answer => tell(answer));
  jest.advanceTimersByTime(4000);
  expect([sent(), told]).toEqual([[], ends]);
  leave();
});
