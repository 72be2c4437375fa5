import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect } from '@/api/endpoint';
import { common } from '@/reducers/common';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { confirm } from '@/utils/confirm';
import { getExamPrice } from '@/utils/exam/examPrice';
import {
  checkAffiliationCode,
  checkNewExamFieldsAndProceedToPaymentV2,
  getExamPaymentInfo,
  newExamForm,
} from './enrolment';

jest.mock('@/utils/confirm');

const { dispatch, getState } = store;
const form = () => getState().exam.newExam;
const set = (...change: Parameters<typeof newExamForm.change>) => dispatch(newExamForm.change(...change));
const [instrument, grades] = [{ key: 1, label: 'Piano' }, [{ key: 5 }, { key: 6 }]];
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
});

test('the translation stays ordered for another grade that has it, too, and for no other', async () => {
  serve({ 'exam/price': path => (path.includes('=0') ? fee(60, null) : fee(90)) });
  await dispatch(getExamPaymentInfo());
  set({ prop: 'isSelectCnTranslation', value: true });
  set({ prop: 'gradeId', value: 6 });
  expect(getExamPrice(form())).toBe(0);
  await dispatch(getExamPaymentInfo());
  expect(getExamPrice(form())).toBe(105);
  set({ prop: 'gradeId', value: 0 });
  await dispatch(getExamPaymentInfo());
  expect(form()).toMatchObject({ isSelectCnTranslation: false, paymentAmount: 60 });
});

test.each([
  ['a translation', 15, [0, 1]],
  ['no translation', null, [1, 2]],
])('a price that comes as somebody proceeds to the payment, with %s to choose', async (_, translation, paid) => {
  serve({ 'exam/price': () => fee(90, translation) });
  const pay = jest.fn();
  for (const times of paid) {
    expect(await dispatch(checkNewExamFieldsAndProceedToPaymentV2(pay))).toBeNull();
    expect(pay).toHaveBeenCalledTimes(times);
  }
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

test('a good code that takes nothing off leaves the price', async () => {
  const sent = serve({
    'exam/price': () => fee(100, null),
    'v2/affiliate': () => ({ affiliateValidationResult: { isValid: true } }),
  });
  set({ prop: 'affiliationCode', value: 'PARTNER' });
  const pay = jest.fn();
  await dispatch(checkNewExamFieldsAndProceedToPaymentV2(pay));
  expect(pay).toHaveBeenCalledWith(expect.objectContaining({ amount: 100 }));
  expect(sent).toEqual([]);
});

test.each([null, undefined])('an exam whose price comes as %s is not enrolled in for nothing', async amount => {
  const sent = serve({ 'exam/price': () => fee(amount as never, null) });
  const pay = jest.fn();
  await dispatch(checkNewExamFieldsAndProceedToPaymentV2(pay));
  expect(pay).not.toHaveBeenCalled();
  expect(sent).toEqual([]);
  expect(form().error.paymentAmount).toBeTruthy();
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
  const sent = serve({ 'exam/price': () => fee(0, null), 'teacher/exam': () => ({ examId: 7 }) });
  set({ prop: 'studentList', value: [{ key: 4, label: 'Noah' }] });
  set({ prop: 'studentId', value: 4 });
  set({ prop: 'instrumentId', value: 1 });
  set({ prop: 'gradeId', value: 5 });
  expect(await dispatch(checkNewExamFieldsAndProceedToPaymentV2(jest.fn()))).toMatchObject({ mode: 'success' });
  expect(sent).toEqual([['teacher/exam', expect.objectContaining({ studentId: 4 })]]);
});

test.each([
  ['open', 'SI', 'asked: no', 0],
  ['open', 'SI', 'asked: yes', 1],
  ['sent back', 'RW', 'asked: no', 0],
  ['handed in', 'SC', 'not asked', 1],
  ['not to be looked up', null, 'not asked', 1],
])('who enrols in an exam while the same one is %s (%s) is %s', async (_, examStatus, question, times) => {
  const asked = jest.mocked(confirm).mockReset();
  asked.mockImplementation((_, text, onYes, { onNo } = {}) => {
    expect(text).toContain('Piano - Grade 5');
    (question === 'asked: yes' ? onYes : onNo!)();
  });
  const sent = serve({
    'exam/price': () => fee(0, null),
    'student/exams': () => {
      if (!examStatus) throw 500;
      return { openExams: [{ id: 3, gradeId: 5, instrumentName: 'Piano', grade: 'Grade 5', examStatus }] };
    },
  });
  await dispatch(checkNewExamFieldsAndProceedToPaymentV2(jest.fn()));
  expect(asked).toHaveBeenCalledTimes(question === 'not asked' ? 0 : 1);
  expect(sent).toHaveLength(times);
});
