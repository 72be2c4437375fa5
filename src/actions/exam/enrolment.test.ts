import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { getExamPrice } from '@/utils/exam/examPrice';
import { askForCard } from '@/utils/platform/CardSheet';
import { buyByCard } from '@/actions/wallet/purchase';
import {
  checkAffiliationCode,
  checkNewExamFieldsAndProceedToPaymentV2,
  examPurchase,
  getExamPaymentInfo,
  newExamForm,
} from './enrolment';

jest.mock('@/utils/platform/CardSheet');

const { dispatch, getState } = store;
const form = () => getState().exam.newExam;
const set = (...change: Parameters<typeof newExamForm.change>) => dispatch(newExamForm.change(...change));
const [instrument, grades] = [{ key: 1 }, [{ key: 5 }, { key: 6 }]];
const fee = (amount: number, cnTranslationFee: number | null = 15) => ({
  examPrice: { amount, currencyCode: 'AUD', cnTranslationFee },
});

type Answers = Record<string, (path: string) => unknown>;
/** Answers by the beginning of the path; gives what was sent. */
function serve(answers: Answers) {
  const sent: unknown[] = [];
  connect(async ({ method }, path, body) => {
    const answer = Object.entries(answers).find(([begin]) => path.startsWith(begin));
    if (method === 'POST') sent.push([path, body]);
    return answer?.[1](path) ?? {};
  });
  return sent;
}

const restart = () => {
  dispatch(common.actions.logoutUserSuccess());
  dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: 'Student' }));
  dispatch(common.actions.updateCommonStates({ prop: 'instruments', value: [instrument] as never }));
  dispatch(common.actions.updateCommonStates({ prop: 'gradesAbove', value: grades as never }));
  set({ prop: 'instrumentId', value: 1 });
  set({ prop: 'gradeId', value: 5 });
};
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await AsyncStorage.clear();
  restart();
});
afterEach(() => jest.restoreAllMocks());

test('a price counts for the grade that is chosen now', async () => {
  const answers: Record<string, () => void> = {};
  serve({
    'exam/price': path => new Promise(resolve => (answers[path] = () => resolve(fee(path.includes('=5') ? 90 : 120)))),
  });
  const former = dispatch(getExamPaymentInfo());
  set({ prop: 'gradeId', value: 6 });
  const latter = dispatch(getExamPaymentInfo());
  await new Promise(process.nextTick);
  const [ofFormer, ofLatter] = Object.values(answers);
  ofFormer();
  expect(await former).toBe(false);
  expect(form()).toMatchObject({ isPriceFinalized: false, paymentAmount: 0 });
  ofLatter();
  expect(await latter).toBe(true);
  expect(form()).toMatchObject({ isPriceFinalized: true, paymentAmount: 120 });

  set({ prop: 'isSelectCnTranslation', value: true });
  set({ prop: 'gradeId', value: 5 });
  expect(form()).toMatchObject({ isSelectCnTranslation: false, cnTranslationFee: 0, isPriceFinalized: false });
});

test('what is paid is what the last check of the code gives', async () => {
  let discount = 20;
  serve({
    'exam/price': () => fee(100),
    'v2/affiliate': () => ({ affiliateValidationResult: { isValid: true, discount, type: 0 } }),
  });
  await dispatch(getExamPaymentInfo());
  set({ prop: 'affiliationCode', value: 'TERM/20' });
  await dispatch(checkAffiliationCode());
  expect(getExamPrice(form())).toBe(80);
  discount = 5;
  const pay = jest.fn();
  expect(await dispatch(checkNewExamFieldsAndProceedToPaymentV2(pay))).toBeNull();
  expect(pay).toHaveBeenCalledWith(expect.objectContaining({ amount: 95, currencyCode: 'AUD' }));
});

test('an exam that a coupon makes free is enrolled in at once, with its translation', async () => {
  const sent = serve({
    'exam/price': () => fee(100),
    'v2/affiliate': () => ({ affiliateValidationResult: { isValid: true, discount: 500, type: 0 } }),
    'student/exam': () => ({ examId: 7 }),
  });
  set({ prop: 'affiliationCode', value: 'GIFT' });
  await dispatch(getExamPaymentInfo());
  set({ prop: 'isSelectCnTranslation', value: true });
  const pay = jest.fn();
  expect(await dispatch(checkNewExamFieldsAndProceedToPaymentV2(pay))).toMatchObject({ mode: 'success' });
  expect(pay).not.toHaveBeenCalled();
  expect(sent).toEqual([
    ['student/exam', expect.objectContaining({ isSelectCnTranslation: true, cnTranslationFee: 15, amount: 100 })],
  ]);
  expect(form().examId).toBe(7);
});

test('a teacher enrols the chosen student, whatever else the teacher is', async () => {
  dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: ['Student', 'Teacher'] }));
  const sent = serve({ 'exam/price': () => fee(0), 'teacher/exam': () => ({ examId: 7 }) });
  set({ prop: 'studentList', value: [{ key: 4, label: 'Noah' }] });
  set({ prop: 'studentId', value: 4 });
  set({ prop: 'instrumentId', value: 1 });
  set({ prop: 'gradeId', value: 5 });
  expect(await dispatch(checkNewExamFieldsAndProceedToPaymentV2(jest.fn()))).toMatchObject({ mode: 'success' });
  expect(sent).toEqual([['teacher/exam', expect.objectContaining({ studentId: 4 })]]);
});

describe('a payment by card whose answer is lost', () => {
  const start = async (isListed: () => boolean) => {
    jest.mocked(askForCard).mockResolvedValue('nonce');
    const payments = [{ id: 1, examId: 3 }];
    const sent = serve({
      'exam/price': () => fee(100),
      'payment/token': () => ({ token: 'token' }),
      paymenthistories: () => {
        if (!isListed()) throw new NoAnswer();
        return { paymentHistory: payments };
      },
      'student/exams': () => ({}),
      'student/exam': () => {
        payments.unshift({ id: 2, examId: 8 });
        throw new NoAnswer();
      },
    });
    await dispatch(getExamPaymentInfo());
    return sent;
  };
  const buy = () => dispatch(buyByCard(examPurchase(getState())));

  test('is found among the payments', async () => {
    const sent = await start(() => true);
    expect(await buy()).toMatchObject({ mode: 'success', content: messages.enrolExamSuccess });
    expect([sent.length, form().examId]).toEqual([1, 8]);
  });

  test.each([
    ['the app stays open', () => {}],
    ['the app is started anew', restart],
  ])('is not paid again while nobody knows: %s', async (_, happen) => {
    let asked = 0;
    const sent = await start(() => ++asked !== 2);
    expect(await buy()).toMatchObject({ mode: 'alert', content: messages.notConfirmed, canRepeat: true });
    happen();
    expect(await buy()).toMatchObject({ mode: 'success' });
    expect([sent.length, form().examId]).toEqual([1, 8]);
  });

  test('is not taken for paid by the exam that was paid next', async () => {
    jest.mocked(askForCard).mockResolvedValue('nonce');
    const paymentHistory: object[] = [];
    const answers = [
      () => Promise.reject(new NoAnswer()),
      async () => {
        paymentHistory.push({ id: 2, examId: 8 });
        return { examId: 8 };
      },
      async () => ({ examId: 9 }),
    ];
    serve({
      'payment/token': () => ({ token: 'token' }),
      paymenthistories: () => ({ paymentHistory }),
      'student/exams': () => ({}),
      'student/exam': () => answers.shift()!(),
    });
    await buy();
    set({ prop: 'gradeId', value: 6 });
    await buy();
    set({ prop: 'gradeId', value: 5 });
    expect(await buy()).toMatchObject({ mode: 'success' });
    expect(form().examId).toBe(9);
  });
});
