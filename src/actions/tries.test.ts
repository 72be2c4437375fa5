import AsyncStorage from '@react-native-async-storage/async-storage';
import { giveUp } from '@/api/client';
import { connect } from '@/api/endpoint';
import type { SubEvent } from '@/api/event';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { payWithAlipay } from '@/utils/platform/alipay';
import { askForCard } from '@/utils/platform/CardSheet';
import { examPurchase, newExamForm } from './exam/enrolment';
import { fetchSheetMusicPrice } from './exam/musicLibrary';
import { newPieceEvaluationForm, pieceEvaluationPurchase } from './exam/newPieceEvaluation';
import { payAndEnrolEvent, updateNewEventEnrolmentState } from './event/enrolment';
import { appealForm, appealPurchase, proceedToPurchaseCertificate } from './exam/results';
import { createNewLessonV3 } from './lesson/ownLesson';
import { makeNewMeetBookingOrLessonBooking } from './lesson/payment';
import { createNewPrivateLessonSlot } from './lesson/privateLessons';
import type { Task } from './results';
import { haveSeen } from './tries';
import { buyByAlipay, buyByCard } from './wallet/purchase';
import { payFundDepositByBraintree } from './wallet/topUp';
import { createNewWithdrawalV2, saveNewPaymentMethodDetailV2, updateNewPaymentMethodState } from './wallet/withdrawal';

jest.mock('@/utils/platform/alert');
jest.mock('@/utils/platform/alipay');
jest.mock('@/utils/platform/CardSheet');

const { dispatch, getState } = store;

/** What becomes of the next request that does something. */
let fate: string;
/** How often it was done, and what the server is still at. */
let done: number;
type Moment = 'next try' | 'question' | 'sending';
let underWay: { until: Moment } | null;
let isOffline: boolean;
let clock: number;

async function act() {
  arrive('sending');
  const what = fate.replace('blind ', '');
  if (what === 'refused later') clock += 40 * 60_000;
  if (what === 'wrong password') throw 403;
  if (what.startsWith('refused')) throw 422;
  if (['done', 'answer lost', 'line lost', 'fault after all'].includes(what)) done++;
  if (what === 'late') underWay = { until: 'next try' };
  if (what === 'very late') underWay = { until: 'question' };
  if (what === 'too late') underWay = { until: 'sending' };
  if (what === 'lost long ago') clock += 2 * 60 * 60_000;
  isOffline = what === 'line lost';
  if (what.startsWith('fault')) throw 500;
  if (what === 'gateway') throw 502;
  if (what !== 'done') throw new NoAnswer();
  return {};
}
function arrive(moment: Moment) {
  if (underWay?.until !== moment) return;
  underWay = null;
  done++;
}

/** What was done, beside something else that is always new. */
const listed = <Item extends object>(it: Item, other: Item) => {
  if (fate.startsWith('blind')) throw 500;
  return [{ ...other, id: Math.random() }, ...Array.from({ length: done }, (_, place) => ({ ...it, id: place + 1 }))];
};

let order: Promise<object>;
const exam = { instrumentName: 'Violin', gradeId: 5, examStatus: 'SI' };
const times = { startTime: '2027-03-01T05:00:00.000Z', endTime: '2027-03-01T06:00:00.000Z' };
/** What is offered then tells the time of day alone, beside its days. */
const offered = {
  startTime: '2026-03-05T05:00:00.000Z',
  endTime: '2026-03-05T06:00:00.000Z',
  startDate: '2027-03-01T00:00:00',
  endDate: '2027-03-01T23:59:59',
};
const booked = {
  start_date_time: times.startTime,
  end_date_time: times.endTime,
  booking_slot_status_id: 'RQ',
  teacherFirstName: 'Daniel',
  teacherLastName: 'Okafor',
};
const answers: Record<string, () => unknown> = {
  'GET student/exams': () => ({
    currentExams: listed(exam, { ...exam, gradeId: 6 }),
    appealExams: listed({}, {}),
  }),
  'GET student/pieceevaluations': () => ({ pieceEvaluations: listed(exam, { ...exam, instrumentName: 'Piano' }) }),
  'GET fund-txns': () => ({
    fundTxns: { data: listed({ txn_amount: 50 }, { txn_amount: 50, completed_booking_slots: [{}] }) },
  }),
  'GET withdrawals': () => ({
    withdrawals: listed({ amount: 150 }, { amount: 200 }).map(({ id, ...one }) => ({
      ...one,
      created_at: id,
    })),
  }),
  'GET host/meet-schedules': () => ({
    meetSchedules: listed(
      { type: 'l', ...offered },
      { type: 'l', ...offered, endTime: '2026-03-05T07:00:00.000Z' },
    ).map(({ id, ...one }) => ({
      ...one,
      _id: id,
    })),
  }),
  'GET v3/teach-profile/lessons': () => ({
    lessons: listed({ studentUserId: 6, ...offered }, { studentUserId: 7, ...offered }),
  }),
  'GET event-enrolments': () => ({
    eventEnrolmentList: listed(
      { eventName: 'Spring', musicGroupName: 'Piano', ageGroupName: 'Junior' },
      { eventName: 'Spring', musicGroupName: 'Violin', ageGroupName: 'Junior' },
    ),
  }),
  'GET participant/bookings-meets/calendar': () => ({
    bookingSlots: listed(booked, { ...booked, teacherFirstName: 'Grace' }).map(({ id, ...one }) => ({
      ...one,
      _id: id,
    })),
  }),
  'GET payment-method-details': () => ({
    paymentMethodDetails: listed(
      { beneficiary_name: 'Mia Chen', paypal_email: 'mia@example.com' },
      { beneficiary_name: 'Mia Chen', paypal_email: 'noah@example.com' },
    ),
  }),
  'GET paymenthistories': () => ({ paymentHistory: listed({}, { examId: 1 }) }),
  'GET payment/token': () => ({ token: 'token' }),
  'POST payment/alipay-cn/orderinfo': () => ({ result: 'order', isSandbox: false }),
  'GET payment/alipay-cn/paid': async () => ({ paymentProcessed: !!(await order) }),
  'POST student/exam': act,
  'POST student/pieceevaluation': act,
  'POST v2/fund/topup': act,
  'POST v2/withdrawal': act,
  'POST v4/lesson': act,
  'POST v2/private/lesson': act,
  'POST student/event-enrolment': act,
  'POST exam/certpurchase': act,
  'POST sheet-music-purchase': act,
  'POST v3/booking': act,
  'POST v2/payment-method-detail': act,
};

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  [done, underWay, clock] = [0, null, 0];
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + clock);
  await AsyncStorage.clear();
  connect(async ({ method }, path) => {
    if (isOffline) throw new NoAnswer();
    const row = Object.keys(answers).find(begin => `${method} ${path}`.startsWith(begin));
    return row ? answers[row]() : {};
  });
  jest.mocked(askForCard).mockResolvedValue('nonce');
  jest.mocked(payWithAlipay).mockImplementation(async () => {
    order = act();
    const failure = await order.then(() => null).catch(error => error);
    const result = JSON.stringify({ alipay_trade_app_pay_response: { out_trade_no: '7' } });
    return { resultStatus: failure === 422 ? '4000' : '9000', result };
  });
  dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: 'Student' }));
  dispatch(common.actions.updateCommonStates({ prop: 'instruments', value: [{ key: 1, label: 'Violin' }] as never }));
  dispatch(newExamForm.change({ prop: 'instrumentId', value: 1 }));
  dispatch(newExamForm.change({ prop: 'gradeId', value: 5 }));
  dispatch(appealForm.change({ prop: 'examId', value: 1 }));
  const groups = { musicGroupName: 'Piano', ageGroupName: 'Junior' };
  const categories = [1, 2].map(key => ({ key, label: 'Junior Piano', price: 35.5, ...groups }) as SubEvent);
  dispatch(updateNewEventEnrolmentState({ prop: 'eventName', value: 'Spring' }));
  dispatch(updateNewEventEnrolmentState({ prop: 'subEvents', value: categories }));
  dispatch(updateNewEventEnrolmentState({ prop: 'subEventId', value: 2 }));
  for (const change of [
    { prop: 'paymentMethodTypeId', value: 2 },
    { prop: 'name', value: 'Mia Chen' },
    { prop: 'paypalEmail', value: 'mia@example.com' },
  ] as const)
    dispatch(updateNewPaymentMethodState(change));
});
afterEach(() => jest.restoreAllMocks());

const topUp = { currencyCode: 'AUD', amount: 50, surchargeAmount: 0, totalAmount: '50.00' };
const withdrawal = { pw: 'music123', amount: '150.00', paymentMethodDetailId: 1, serviceFee: 3 };
const plan = { start: new Date(times.startTime), minutes: 60, repeat: 0, until: null };
const offer = { plan, minutes: 60, fee: 40, currencyCode: 'AUD', requestRequired: true };
const chosen = {
  startDateTime: new Date(times.startTime),
  endDateTime: new Date(times.endTime),
  duration: 60,
  minDuration: 60,
  slotType: 's' as const,
  slotId: 1,
  lessonId: 1,
  price: { fee: 20, platformFee: 0, gst: 0, totalFee: 20, currencyCode: 'AUD', rate: 1 },
};
const onDone = jest.fn();

const deeds: [string, () => Task][] = [
  ['an exam paid by card', () => buyByCard(examPurchase(getState()))],
  ['an exam paid by Alipay', () => buyByAlipay(examPurchase(getState()))],
  ['a top-up', () => payFundDepositByBraintree(topUp)],
  ['a withdrawal', () => createNewWithdrawalV2(withdrawal)],
  ['an event', () => payAndEnrolEvent()],
  ['an offered lesson', () => createNewLessonV3({ ...offer, notifyList: [], fixedTeacherPrice: null })],
];
/** What nobody wants twice. */
const uniqueDeeds: typeof deeds = [
  [
    'a booking',
    () =>
      makeNewMeetBookingOrLessonBooking({ selectedSlots: [chosen], teacherName: 'Daniel Okafor', onBooked: onDone }),
  ],
  ['a payment method', () => saveNewPaymentMethodDetailV2()],
  ['an appeal paid by Alipay', () => buyByAlipay(appealPurchase(getState()))],
];

/** How often it is done in the end, and each try: its fate, what the person is asked and answers, how it ends. */
const histories: [string, number, ...string[]][] = [
  ['wanted twice', 2, 'done > success', 'done > success'],
  ['whose answer is lost', 2, 'answer lost > success', 'done > success'],
  ['that could not be looked up', 1, 'line lost > alert', 'done > worked? no > success'],
  ['that comes late', 1, 'late > alert', 'done > worked? no > success'],
  ['that comes late and is wanted again', 3, 'late > alert', 'done > worked? yes > success', 'done > success'],
  ['that comes during the question', 1, 'very late > alert', 'done > open? yes > worked? no > success'],
  ['that never comes', 1, 'lost > alert', 'done > open? no > nothing', 'done > open? yes > success'],
  ['that was lost long ago', 1, 'lost long ago > alert', 'done > success'],
  ['that is refused', 1, 'refused > error', 'done > success'],
  ['refused after a lost one', 1, 'lost > alert', 'refused > open? yes > error', 'done > open? yes > success'],
  [
    'refused for over an hour after a lost one',
    1,
    'lost > alert',
    'refused later > open? yes > error',
    'refused later > open? yes > error',
    'done > success',
  ],
  ['that a gateway answers', 1, 'gateway > alert', 'done > open? yes > success'],
  ['refused after one that comes then', 1, 'too late > alert', 'refused > open? yes > success'],
  ['without its list', 1, 'blind done > success'],
  ['without its list after a lost one', 1, 'lost > alert', 'blind done > open? yes > success'],
  [
    'after two lost ones, the first without its list',
    0,
    'blind lost > alert',
    'lost long ago > open? yes > alert',
    'done > open? no > nothing',
  ],
];

/** Where the server itself answers, not Alipay. */
const faults: typeof histories = [
  ['refused after one that nobody has seen', 1, 'blind answer lost > alert', 'refused > open? yes > alert'],
  ['that fails there', 1, 'fault > error', 'done > success'],
  ['that works although it reports a fault', 1, 'fault after all > success'],
  ['that fails without its list', 1, 'blind fault > alert', 'done > open? yes > success'],
  [
    'that works although it reports a fault, without its list',
    1,
    'blind fault after all > alert',
    'done > open? no > nothing',
  ],
];

const uniqueHistories: typeof histories = [
  ['whose answer is lost', 1, 'answer lost > success'],
  ['that could not be looked up', 1, 'line lost > alert', 'done > success'],
  ['that comes late', 1, 'late > alert', 'done > success'],
  ['that comes during the question', 1, 'very late > alert', 'done > open? yes > success'],
  ['that comes as it is sent again', 1, 'too late > alert', 'refused > open? yes > success'],
  ['that never comes', 1, 'lost > alert', 'done > open? yes > success'],
  ['that is refused', 1, 'refused > error', 'done > success'],
  ['refused after a lost one', 0, 'lost > alert', 'refused > open? yes > error'],
  ['that works although it reports a fault, without its list', 1, 'blind fault after all > alert', 'done > success'],
];

async function play(deed: () => Task, tries: string[]) {
  for (const expected of tries) {
    const seen = [expected.split(' > ')[0]];
    [fate, isOffline] = [seen[0], false];
    jest.mocked(alert).mockImplementation((_, text, buttons) => {
      // Whoever has the same already wants another one.
      if (text?.startsWith(messages.enrolledAlready.split('{0}')[0])) return buttons?.[1].onPress?.();
      arrive('question');
      const question = text === messages.doneAfterAll || text === messages.paidAfterAll ? 'worked?' : 'open?';
      const isYes = expected.includes(`${question} yes`);
      seen.push(`${question} ${isYes ? 'yes' : 'no'}`);
      buttons?.[isYes ? 1 : 0].onPress?.();
    });
    arrive('next try');
    const end = await dispatch(deed());
    expect([...seen, end?.mode ?? 'nothing'].join(' > ')).toBe(expected);
  }
}

describe.each(deeds)('%s', (_, deed) => {
  test.each(histories)('%s', async (_, times, ...tries) => {
    await play(deed, tries);
    expect(done).toBe(times);
  });

  test('that was seen since is no news', async () => {
    await play(deed, ['late > alert']);
    arrive('next try');
    for (const kind of ['exam', 'transaction', 'withdrawal', 'event', 'offer'] as const)
      await dispatch(haveSeen(kind, [1]));
    await play(deed, ['done > success']);
    expect(done).toBe(2);
  });
});

describe.each(deeds.filter(([name]) => !/Alipay/.test(name)))('on a server in trouble, %s', (_, deed) => {
  test.each(faults)('%s', async (_, times, ...tries) => {
    await play(deed, tries);
    expect(done).toBe(times);
  });
});

describe.each(uniqueDeeds)('%s', (_, deed) => {
  test.each(uniqueHistories)('%s', async (_, times, ...tries) => {
    await play(deed, tries);
    expect(done).toBe(times);
  });
});

test('who gives up while the app looks up what there is pays nothing', async () => {
  const hanging = new Promise<[]>(() => {});
  const lesson = { selectedSlots: [chosen], teacherName: 'Daniel Okafor', onBooked: onDone };
  const tries = [
    play(() => makeNewMeetBookingOrLessonBooking({ ...lesson, before: hanging }), ['done > nothing']),
    play(() => buyByCard({ ...examPurchase(getState()), list: () => hanging }), ['done > nothing']),
  ];
  await new Promise(resolve => setTimeout(resolve, 20));
  giveUp();
  await Promise.all(tries);
  expect(done).toBe(0);
});

test('a lesson in a chat is told there once, also when it comes late', async () => {
  const { minutes: perMinutes, fee, currencyCode } = offer;
  const deed = () =>
    createNewPrivateLessonSlot({ plan, fee, currencyCode, perMinutes, roomId: 'r', studentId: 6, onCreated: onDone });
  onDone.mockClear();
  await play(deed, ['late > alert', 'done > worked? no > nothing']);
  expect([done, onDone.mock.calls]).toEqual([1, [[1]]]);
});

/** What their lists can't tell apart, by numbers. */
const alike: [string, (which: number) => Promise<Task>][] = [
  [
    'sheet music',
    async sheetMusicId => {
      answers['GET sheet-music/price'] = () => ({ sheetMusicPrice: { sheetMusicId, currencyCode: 'AUD', price: 5 } });
      return (await dispatch(fetchSheetMusicPrice(sheetMusicId)))!.paymentCallbacks.BT!;
    },
  ],
  [
    'an evaluation',
    async value => {
      dispatch(newPieceEvaluationForm.change({ prop: 'instrumentId', value: 1 }));
      dispatch(newPieceEvaluationForm.change({ prop: 'options', value: [{ value, price: 5 }] as never }));
      dispatch(newPieceEvaluationForm.change({ prop: 'pieceEvaluationOptionId', value: value as never }));
      return buyByCard(pieceEvaluationPurchase(getState()));
    },
  ],
  [
    'an event',
    async value => {
      dispatch(updateNewEventEnrolmentState({ prop: 'subEventId', value }));
      return payAndEnrolEvent();
    },
  ],
];
describe.each(alike)('another one of %s', (_, choose) => {
  test.each<[string, number, ...[which: number, expected: string][]]>([
    ['is not taken for this one', 2, [1, 'lost > alert'], [2, 'done > open? yes > success'], [1, 'done > success']],
    ['that comes late is no success of this one', 1, [1, 'late > alert'], [2, 'done > worked? no > nothing']],
    [
      'that comes as this one is refused is no success of it',
      1,
      [1, 'too late > alert'],
      [2, 'refused > open? yes > error'],
      [1, 'done > worked? no > success'],
    ],
    ['that comes as this one is lost is no success of it', 1, [1, 'too late > alert'], [2, 'lost > open? yes > alert']],
    [
      'that was lost after it is no success of this one',
      1,
      [1, 'lost > alert'],
      [2, 'late > open? yes > alert'],
      [1, 'done > worked? no > nothing'],
    ],
  ])('%s', async (_, times, ...tries) => {
    for (const [which, expected] of tries) {
      const deed = await choose(which);
      await play(() => deed, [expected]);
    }
    expect(done).toBe(times);
  });
});

test.each(['answer lost', 'fault after all', 'lost long ago'])(
  'a certificate, which no list shows, is not ordered again without a question: %s',
  fate => play(() => proceedToPurchaseCertificate(3), [`${fate} > alert`, 'done > open? no > nothing']),
);

test('a wrong password is told, whatever became of an earlier withdrawal', async () => {
  const withdraw = () => createNewWithdrawalV2(withdrawal);
  await play(withdraw, ['blind answer lost > alert', 'wrong password > open? yes > error']);
  expect(await dispatch(withdraw())).toMatchObject({ content: messages.enteredIncorrectPassword });
});

test('a declined card is no success because of an earlier payment that the person has seen', async () => {
  const pay = () => payFundDepositByBraintree(topUp);
  await play(pay, ['late > alert']);
  arrive('next try');
  await dispatch(haveSeen('transaction', [1]));
  clock += 7 * 24 * 60 * 60_000;
  // The list can't be had at first.
  jest.mocked(askForCard).mockImplementation(async () => {
    fate = 'refused';
    return 'nonce';
  });
  await play(pay, ['blind refused > open? yes > error']);
  expect(done).toBe(1);
});
