/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import { totalOf } from '@/utils/money/fees';
import { freeTimes, toChosen } from '@/utils/lesson/freeTimes';
import { notificationTypeId } from '@/utils/notifications';
import { device, startServer } from './testServer';

const server = startServer();
const { signIn } = server;
const balance = async () => Number((await api.getFundBalanceDetails()).fund.balance);
const latestNotice = async () => (await api.getNotificationListByPage({ page: 1 })).notificationList.data[0];
const report = (tool: string) => fetch(`${server.origin}/stand-in/${tool}`, { method: 'POST' });

const card = (amount: number, more = {}) =>
  api.topUpFundByBraintreeV2({
    currencyCode: 'AUD',
    amount,
    surchargeAmount: amount * 0.03,
    totalAmount: amount * 1.03,
    paymentMethodNonce: 'fake-valid-visa-nonce',
    ...more,
  });
const withdraw = async (amount: number, more = {}) => {
  const {
    paymentMethodDetails: [{ id }],
  } = await api.getPaymentMethodDetails();
  return api.makeNewWithdrawalV2({
    pw: 'music123',
    amount,
    paymentMethodDetailId: id,
    serviceFee: amount * 0.02,
    ...more,
  });
};

test.each<[string, () => Promise<unknown>, number]>([
  ['a wrong password', () => signIn('student@example.com', 'music124'), 401],
  [
    'an account without a password',
    async () => {
      await api.getTokenByGoogle({ googleToken: 'google-token', ...device });
      await signIn('olivia@example.com', '');
    },
    401,
  ],
  [
    'a token after its sign-out',
    async () => {
      await api.revokeToken(device);
      await balance();
    },
    401,
  ],
  ['a student who asks for a list of students', () => api.getStudentList(), 403],
  ['a student who looks for users', () => api.searchUserByName({ name: 'a', page: 1 }), 403],
  ['a student who acts as another', () => api.adminLoginAs({ uid: 2, ...device }), 403],
  [
    'staff that act as staff',
    async () => {
      await signIn('support@example.com');
      await api.adminLoginAs({ uid: 3, ...device });
    },
    401,
  ],
  [
    'a registered address',
    () =>
      api.registerBasicAccount({
        email: 'Teacher@example.com',
        password: 'music123',
        firstName: 'A',
        lastName: 'B',
        mobile: '1234567',
      }),
    409,
  ],
  [
    'a wrong password for a new address',
    () => api.changeUserEmail({ newEmail: 'mia@example.com', oldEmail: 'student@example.com', password: 'no' }),
    401,
  ],
  [
    "somebody else's transaction",
    async () => {
      const { fundTxns } = await api.getRecentFundTxnList();
      await signIn('teacher@example.com');
      await api.getFundTxnDetail({ fundTxnId: fundTxns[0].id });
    },
    404,
  ],
  ['a deposit below the least', () => card(9), 422],
  ['a deposit in another currency', () => card(50, { currencyCode: 'USD' }), 422],
  ['a deposit with a smaller fee', () => card(50, { surchargeAmount: 0, totalAmount: 50 }), 422],
  ['a card that is declined', () => card(50, { paymentMethodNonce: 'fake-processor-declined-visa-nonce' }), 402],
  ['a withdrawal with a wrong password', () => withdraw(100, { pw: 'no' }), 403],
  ['a withdrawal beyond the balance', () => withdraw(400), 422],
  ['a withdrawal without its fee', () => withdraw(100, { serviceFee: 0 }), 422],
])('refuses %s', async (_, ask, status) => {
  await signIn('student@example.com');
  await expect(ask()).rejects.toBe(status);
});

test('money moves, and its owner is told', async () => {
  await signIn('student@example.com');
  const before = await balance();
  await card(50);
  expect((await latestNotice()).parsed_message).toBe('Deposit: AUD 50.00 arrived in your wallet.');
  await withdraw(100);
  expect(await balance()).toBeCloseTo(before - 50);
  expect((await api.getWithdrawals()).withdrawals).toMatchObject([
    { amount: 100, status_name: 'Processing', paypal_email: 'student@example.com' },
  ]);
});

const tomorrow = new Date(Date.now() + 86_400_000);
const freeWithDaniel = async (type: 's' | 'ms') => {
  const { slots, unavailableSlots } = await api.getMeetSchedulesForBooking({ hostUserId: 2 });
  const free = freeTimes(
    slots.filter(({ slot_type }) => slot_type === type),
    unavailableSlots,
    tomorrow,
  );
  // Their numbers change with each booking.
  return free.map(({ start, end, slot }) => ({ start, end, slot }));
};

test('a booking shows on both sides, in lists, wallets and notifications', async () => {
  await signIn('student@example.com');
  const before = await balance();
  const [first, ...others] = await freeWithDaniel('s');
  const chosen = toChosen(first);
  const { bookingSlotId: id } = await api.bookLessonV3({ slots: [chosen], lessonGoals: '' });
  expect([await balance(), await freeWithDaniel('s')]).toEqual([expect.closeTo(before - totalOf([chosen])), others]);
  await expect(api.bookLessonV3({ slots: [chosen], lessonGoals: '' })).rejects.toBe(409);
  await expect(api.teacherApproveLessonBookingSlot({ id: id! })).rejects.toBe(422);

  await signIn('teacher@example.com');
  expect(await latestNotice()).toMatchObject({
    notification_type_id: notificationTypeId('teacherBooking'),
    booking_slot_id: id,
  });
  await api.teacherApproveLessonBookingSlot({ id: id! });
  const { meets } = await api.getHostUpcomingMeet();
  expect(meets.find(entry => entry.booking_slot_id === id)).toMatchObject({
    booking_slot_status_id: 'CF',
    studentFirstName: 'Mia',
  });

  await signIn('student@example.com');
  expect(await latestNotice()).toMatchObject({
    notification_type_id: notificationTypeId('studentBooking'),
    booking_slot_id: id,
  });
  await api.studentEarlyCancelLessonBookingSlot({ id: id! });
  expect([await balance(), await freeWithDaniel('s')]).toEqual([expect.closeTo(before), [first, ...others]]);
});

test('students share a meet, and get their money back when its host cancels it', async () => {
  const book = async (email: string) => {
    await signIn(email);
    const before = await balance();
    const slot = toChosen((await freeWithDaniel('ms'))[0]);
    return { before, meetId: (await api.createMeetBooking({ slot })).meetId! };
  };
  const [noah, mia] = [await book('noah@example.com'), await book('student@example.com')];
  expect(mia.meetId).toBe(noah.meetId);
  await expect(api.cancelMeet(mia)).rejects.toBe(422);
  await signIn('teacher@example.com');
  await api.cancelMeet(mia);
  await signIn('student@example.com');
  expect(await balance()).toBeCloseTo(mia.before);
});

test('a completed lesson pays its teacher', async () => {
  await signIn('teacher@example.com');
  const before = await balance();
  await api.teacherCompleteLessonBookingSlot({ id: 72 });
  expect(await balance()).toBeCloseTo(before + 40.5);
  await expect(api.teacherCompleteLessonBookingSlot({ id: 72 })).rejects.toBe(422);
});

test('gifts cost their sender, in a lesson as in a meet', async () => {
  await signIn('student@example.com');
  const before = await balance();
  await api.giftSend({ data: { data: { gift: { id: 3 } }, session_id: 'lesson-71' } });
  expect((await api.giftReceived({ bookingSlotId: 71 })).gifts).toEqual([]);
  expect(await balance()).toBe(before - 2);
  await signIn('teacher@example.com');
  expect((await api.giftReceived({ bookingSlotId: 71 })).gifts).toMatchObject([{ id: 3, count: 1 }]);
  const { recipients } = await api.getGiftRecipients({ meetId: 702 });
  await api.recordSentGifts({
    mid: 702,
    sentGifts: recipients.map(({ user_id }) => ({ gid: 1, hid: 'gift1', recipient_user_id: user_id })),
  });
  await signIn('noah@example.com');
  expect((await api.giftReceived({ meetId: 702 })).gifts).toMatchObject([{ id: 1, count: 1 }]);
});

test('an Alipay order counts once it is paid, and once only', async () => {
  await signIn('student@example.com');
  const before = await balance();
  const { id } = (await api.getFundBalanceDetails()).fund;
  const { result } = await api.getAlipayCNOrderInfoV2({
    wid: id,
    amount: 100,
    currencyCode: 'AUD',
    cnyAmount: '470.00',
    surchargeAmount: 4.7,
    totalCnyAmount: '474.70',
  });
  const outTradeNo = JSON.parse(result).out_trade_no;
  expect([await api.checkAlipayCNPayment({ outTradeNo }), await balance()]).toEqual([
    { isPaymentExist: false },
    before,
  ]);
  await report(`paid/${outTradeNo}`);
  await report(`paid/${outTradeNo}`);
  expect([await api.checkAlipayCNPayment({ outTradeNo }), await balance()]).toEqual([
    { isPaymentExist: true },
    before + 100,
  ]);
});

test('the link of a mail resets a password once and ends the sessions', async () => {
  await signIn('student@example.com');
  await api.sendResetPasswordEmail({ email: 'student@example.com' });
  const reset = {
    email: 'student@example.com',
    password: 'newpass1',
    token: server.standIn.world.mails[0].link!.split('/').pop()!,
  };
  const { token: renewed } = await api.resetPassword(reset);
  await expect(balance()).rejects.toBe(401);
  server.token = renewed;
  expect(await balance()).toBeGreaterThan(0);
  await expect(api.resetPassword(reset)).rejects.toBe(403);
});

test('a fresh world knows who is signed in, but no strangers', async () => {
  await signIn('grace@example.com');
  ({ token: server.token } = await api.getAdminToken(device));
  server.standIn.restart();
  ({ token: server.token } = await api.getPreviousToken(device));
  expect((await api.getUserProfile()).data.email).toBe('grace@example.com');

  ({ token: server.token } = await api.getTokenByGoogle({ googleToken: 'google-token', ...device }));
  server.standIn.restart();
  await expect(balance()).rejects.toBe(401);
});

test('a Facebook account without an address joins an account by its password', async () => {
  const facebook = { fbToken: 'facebook-token-without-email', ...device };
  expect(await api.getTokenByFB(facebook)).toMatchObject({ noEmail: true });
  expect(await api.registerAccountWithFBAndEmail({ ...facebook, email: 'student@example.com' })).toMatchObject({
    emailExists: true,
  });
  await expect(
    api.linkFBAccountWithCredentials({ ...facebook, email: 'student@example.com', password: 'no' }),
  ).rejects.toBe(401);
  await api.linkFBAccountWithCredentials({ ...facebook, email: 'student@example.com', password: 'music123' });
  ({ token: server.token } = (await api.getTokenByFB(facebook)) as { token: string });
  expect((await api.getUserProfile()).data.email).toBe('student@example.com');
});

test('staff with an ordinary account switch to the staff account and back', async () => {
  await signIn('grace@example.com');
  const roleAfter = async (change: Promise<{ token: string }>) => {
    ({ token: server.token } = await change);
    return (await api.getUserProfile()).data.vmxRole;
  };
  expect(await roleAfter(api.getAdminToken(device))).toEqual(['Admin']);
  expect(await roleAfter(api.getPreviousToken(device))).toEqual(['Teacher', 'Admin']);
});

test('what staff and teachers do shows for the student', async () => {
  await signIn('admin@example.com');
  const { users } = await api.searchUserByName({ name: 'mia ch', page: 1 });
  ({ token: server.token } = await api.adminLoginAs({ uid: users.data[0].ID, ...device }));
  const { data: student } = await api.getUserProfile();
  await signIn('teacher@example.com');
  await api.saveStudentProfile({ studentId: student.id, profile: { ...student, mobile: '0491 570 156' } });
  await signIn('student@example.com');
  expect((await api.getUserProfile()).data).toEqual({ ...student, mobile: '0491 570 156' });
});

const post = (tool: string, body: unknown) =>
  fetch(`${server.origin}/stand-in/${tool}`, { method: 'POST', body: JSON.stringify(body) });

test('trials make requests fail as often as asked', async () => {
  await signIn('student@example.com');
  await post('trials', [
    { path: 'fund', status: 500 },
    { path: 'notifications', drop: true },
  ]);
  await expect(balance()).rejects.toBe(500);
  await expect(latestNotice()).rejects.toThrow();
  expect(await balance()).toBeGreaterThan(0);
  expect(await latestNotice()).toBeDefined();
});

test('an answer can get lost after the money has moved', async () => {
  await signIn('student@example.com');
  const before = await balance();
  await post('trials', [
    { path: 'topup', status: 500, isDone: true },
    { path: 'topup', drop: true, isDone: true },
    { path: 'topup', hang: true, isDone: true },
  ]);
  await expect(card(50)).rejects.toBe(500);
  await expect(card(50)).rejects.toThrow();
  const third = card(50).catch(() => 'never answered');
  expect(await Promise.race([third, new Promise(resolve => setTimeout(resolve, 200, 'waits'))])).toBe('waits');
  expect(await balance()).toBe(before + 150);
});

test('an exchange rate can change', async () => {
  await signIn('student@example.com');
  const pay = (cnyAmount: string) =>
    api.getAlipayCNOrderInfo({ wid: 301, amount: 100, currencyCode: 'AUD', cnyAmount });
  await pay('470.00');
  await post('settings', { rates: { 'AUD-CNY': 5 } });
  expect(await api.getLumarisExchangeRate({ fromCurrency: 'CNY', toCurrency: 'AUD' })).toEqual({ rate: 0.2 });
  await expect(pay('470.00')).rejects.toBe(422);
  await pay('500.00');
});
