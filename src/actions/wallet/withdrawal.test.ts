import { NoAnswer } from '@/api/failures';
import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import {
  createNewWithdrawalV2,
  deletePaymentMethod,
  saveNewPaymentMethodDetailV2,
  updateNewPaymentMethodState,
} from './withdrawal';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['accepted', async () => ({}), 'success', messages.makeWithdrawalSuccess],
  ['refused for the password', () => Promise.reject(403), 'error', messages.enteredIncorrectPassword],
  ['refused otherwise', () => Promise.reject(422), 'error', messages.makeWithdrawalFailed],
  ['left unanswered by the server', () => Promise.reject(504), 'alert', messages.notConfirmed],
])('a withdrawal that is %s', async (_, answer, mode, content) => {
  connect(async ({ path }) => {
    if (path === 'v2/withdrawal') return answer();
    if (path === 'withdrawals') return { withdrawals: [] };
    throw 500;
  });
  const withdrawal = { pw: 'music123', amount: '150.00', paymentMethodDetailId: 1, serviceFee: 3 };
  expect(await store.dispatch(createNewWithdrawalV2(withdrawal))).toMatchObject({ mode, content });
  expect(JSON.stringify(store.getState())).not.toContain(withdrawal.pw);
});

test('a payment method whose answer is lost is saved once, however often it is sent', async () => {
  const methods = [{ id: 1, beneficiary_name: 'Mia Chen', paypal_email: 'an earlier one' }];
  let isOffline = false;
  connect(async ({ path }) => {
    if (isOffline) throw new NoAnswer();
    if (path === 'payment-method-details') return { paymentMethodDetails: methods };
    methods.push({ id: 2, beneficiary_name: 'Mia Chen', paypal_email: 'mia@example.com' });
    isOffline = true;
    throw new NoAnswer();
  });
  for (const change of [
    { prop: 'paymentMethodTypeId', value: 2 },
    { prop: 'name', value: 'Mia Chen' },
    { prop: 'paypalEmail', value: 'mia@example.com' },
  ] as const)
    store.dispatch(updateNewPaymentMethodState(change));
  expect(await store.dispatch(saveNewPaymentMethodDetailV2())).toMatchObject({
    content: messages.mayBeDone,
    canRepeat: true,
  });
  isOffline = false;
  expect(await store.dispatch(saveNewPaymentMethodDetailV2())).toMatchObject({ mode: 'success' });
  expect(methods).toHaveLength(2);
});

test.each([
  ['is gone all the same', [], true],
  ['is still there', [{ id: 1 }], false],
])('a payment method whose deletion gets no answer and %s', async (_, paymentMethodDetails, isDone) => {
  connect(async ({ method }) => {
    if (method === 'POST') throw new NoAnswer();
    return { paymentMethodDetails };
  });
  expect(Boolean(await store.dispatch(deletePaymentMethod({ paymentMethodDetailId: 1 })))).toBe(isDone);
});
