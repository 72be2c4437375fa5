import { NoAnswer } from '@/api/failures';
import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { createNewWithdrawalV2 } from './withdrawal';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['accepted', async () => ({}), 'success', messages.makeWithdrawalSuccess],
  ['refused for the password', () => Promise.reject(403), 'error', messages.enteredIncorrectPassword],
  ['refused otherwise', () => Promise.reject(422), 'error', messages.makeWithdrawalFailed],
  ['left unanswered by the server', () => Promise.reject(504), 'alert', messages.notConfirmed],
  ['cut off', () => Promise.reject(new NoAnswer()), 'alert', messages.notConfirmed],
])('a withdrawal that is %s', async (_, answer, mode, content) => {
  connect(({ path }) => (path === 'v2/withdrawal' ? answer() : Promise.reject(500)));
  const withdrawal = { pw: 'music123', amount: '150.00', paymentMethodDetailId: 1, serviceFee: 3 };
  expect(await store.dispatch(createNewWithdrawalV2(withdrawal))).toMatchObject({ mode, content });
  expect(JSON.stringify(store.getState())).not.toContain(withdrawal.pw);
});
