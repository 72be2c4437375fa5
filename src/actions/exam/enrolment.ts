import { validateAffiliationCodeV2 } from '@/api/startUp';
import { candidateEnrolNewExamAndPay, teacherEnrolNewExamAndPay } from '@/api/exam';
import * as api from '@/api/payment';
import { getStudentListForExamEnrolment } from '@/api/user';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { exam } from '@/reducers/exam';
import type { State, Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { getExamPrice } from '@/utils/exam/examPrice';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { getSelectedOption } from '@/utils/lists';
import { back, open } from '@/utils/navigation';
import { getGradeAboveList, updateCommonStates } from '@/actions/common';
import { form } from '@/actions/form';
import { load, loader, tellIfLost } from '@/actions/request';
import type { Task } from '@/actions/results';
import { buyForFree, eachWay, waysToPay, type Due, type Purchase } from '@/actions/wallet/purchase';
import { getExamLists, getExams, isFor, toBought } from './examLists';

const { resetNewExamState, updateNewExamState, updateNewExamStateError } = exam.actions;

/** The enrolment in an exam. Whoever chooses an instrument or a grade also loads what depends on it, by the actions below. */
export const newExamForm = form({
  values: ({ exam }: State) => exam.newExam,
  errors: ({ exam }: State) => exam.newExam.error,
  change: updateNewExamState,
  tell: updateNewExamStateError,
  reset: resetNewExamState,
  fields: state => [...(isVMXTeacher(state) ? (['studentId'] as const) : []), 'instrumentId', 'gradeId'],
  check: (prop, { common, exam: { newExam } }) => {
    const isOneOf = (options: { key: unknown }[], text: string) =>
      getSelectedOption(newExam[prop], options) ? '' : text;
    return {
      studentId: () => isOneOf(newExam.studentList, messages.pleaseSelectACandidate),
      instrumentId: () => isOneOf(common.instruments, messages.pleaseSelectAnInstrument),
      gradeId: () => isOneOf(common.gradesAbove, messages.pleaseSelectAGrade),
      // What the server says of them stands until they change.
      affiliationCode: () => newExam.error.affiliationCode,
      paymentAmount: () => newExam.error.paymentAmount,
    }[prop]();
  },
});

/** The students whom a teacher can enrol, the teacher among them. */
export const getStudentListForNewExam = () =>
  load(async dispatch => {
    const { studentList } = await getStudentListForExamEnrolment();
    dispatch(updateNewExamState({ prop: 'studentList', value: studentList }));
  });

/** The grades that the chosen student can enter on the chosen instrument. */
export const getGradesForNewExam = (): Thunk<Promise<unknown>> => async (dispatch, getState) => {
  const { instrumentId, studentId } = getState().exam.newExam;
  dispatch(updateCommonStates({ prop: 'gradesAbove', value: [] }));
  return instrumentId !== null && dispatch(getGradeAboveList({ instrumentId, studentId }));
};

const price = loader();
/** Asks what the chosen grade costs. Gives whether the price is known. */
export const getExamPaymentInfo = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  const { gradeId } = getState().exam.newExam;
  if (gradeId === null) return false;
  const tell = (error: string) => dispatch(updateNewExamStateError({ prop: 'paymentAmount', error }));
  const isStillWanted = () => getState().exam.newExam.gradeId === gradeId;
  tell('');
  try {
    await dispatch(
      price.orFail(
        () => api.getExamPrice({ gradeId }),
        ({ examPrice }, dispatch) => {
          // Where no amount is told it isn't known, rather than nothing to pay.
          if (!Number.isFinite(examPrice.amount)) throw new Error('The exam has no price.');
          if (isStillWanted()) dispatch(exam.actions.setExamPrice(examPrice));
        },
      ),
    );
  } catch (error) {
    if (isStillWanted()) tell(messages.getUpdatedExaminationPriceFail);
    dispatch(tellIfLost(error));
  }
  return getState().exam.newExam.isPriceFinalized;
};

const coupon = loader();
/** Asks what the typed code takes off the price. Gives whether the code is good; none is, too. */
export const checkAffiliationCode = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  const { affiliationCode } = getState().exam.newExam;
  const tell = (error: string) => dispatch(updateNewExamStateError({ prop: 'affiliationCode', error }));
  const isStillWanted = () => getState().exam.newExam.affiliationCode === affiliationCode;
  if (isEmptyOrWhiteSpace(affiliationCode)) {
    tell('');
    return true;
  }
  let isGood = false;
  try {
    await dispatch(
      coupon.orFail(
        () => validateAffiliationCodeV2({ affiliationCode: affiliationCode! }),
        ({ affiliateValidationResult: { isValid, discount, type } }, dispatch) => {
          if (!isStillWanted()) return;
          isGood = isValid;
          const value = isValid ? { discount, couponType: type } : { discount: 0, couponType: 0 };
          dispatch(updateNewExamState({ prop: 'discount', value: value.discount }));
          dispatch(updateNewExamState({ prop: 'couponType', value: value.couponType }));
          tell(isValid ? '' : messages.affiliationCodeNotValid);
        },
      ),
    );
  } catch {
    if (isStillWanted()) {
      dispatch(updateNewExamState({ prop: 'discount', value: 0 }));
      tell(messages.checkAffiliationCodeFail);
    }
  }
  return isGood;
};

/** A price that isn't there yet is asked for once more. If a translation comes with it, the person chooses first. */
const confirmPrice = (): Thunk<Promise<boolean>> => async (dispatch, getState) =>
  getState().exam.newExam.isPriceFinalized ||
  ((await dispatch(getExamPaymentInfo())) && !getState().exam.newExam.cnTranslationAvailable);

const enrolment = ({ exam: { newExam } }: State) => ({
  instrumentId: newExam.instrumentId!,
  gradeId: newExam.gradeId!,
  amount: newExam.paymentAmount,
  paymentCurrency: newExam.currencyCode,
  affiliateAmount: newExam.discount,
  affiliateCode: newExam.affiliationCode,
  isSelectCnTranslation: newExam.isSelectCnTranslation,
  cnTranslationFee: newExam.cnTranslationFee,
});

/** A teacher enrols the chosen student, whatever other roles the account has. */
async function enrol(state: State, paymentMethodNonce?: string) {
  const order = { ...enrolment(state), paymentMethodNonce };
  const { examId: id } = await (isVMXTeacher(state)
    ? teacherEnrolNewExamAndPay({ ...order, studentId: state.exam.newExam.studentId! })
    : candidateEnrolNewExamAndPay(order));
  return { id };
}

const keepExam =
  ({ id = null }: { id?: number | null }): Thunk =>
  dispatch => {
    dispatch(updateNewExamState({ prop: 'examId', value: id }));
    void dispatch(getExamLists());
  };

/** The chosen exam, to be paid in one of the ways of `actions/wallet/purchase`. */
export function examPurchase(state: State): Purchase {
  const { instrumentId, gradeId, affiliationCode, isSelectCnTranslation, cnTranslationFee, ...newExam } =
    state.exam.newExam;
  const order = {
    instrumentId: instrumentId!,
    gradeId: gradeId!,
    affiliateCode: affiliationCode,
    isSelectCnTranslation,
    cnTranslationFee,
  };
  const studentId = isVMXTeacher(state) ? newExam.studentId : null;
  const isChosen = isFor(state, instrumentId, getSelectedOption(studentId, newExam.studentList));
  return {
    kind: 'exam',
    isEnrolment: true,
    which: [studentId, instrumentId, gradeId].join(),
    list: async () => {
      const exams = Object.values(await getExams(state)()).flat();
      return exams.filter(exam => exam.gradeId === gradeId && isChosen(exam)).map(toBought);
    },
    title: labels.examEnrolment,
    success: messages.enrolExamSuccess,
    failure: messages.enrolExamFail,
    pending: messages.enrolExamNotYetProcessed,
    gatewayFailure: messages.enrolmentPaymentGatewayError,
    payByCard: nonce => enrol(state, nonce),
    orderAtAlipay: () =>
      studentId
        ? api.getTeacherEnrolExamAlipayOrderString({ ...order, studentId })
        : api.getStudentEnrolExamAlipayOrderString(order),
    orderAtWeChat: () => api.getEnrolExamWechatPrepay({ ...order, studentId }),
    findOrder: api.getExamOrPEIdByOutTradeNo,
    keep: keepExam,
  };
}

export const {
  byCard: payExamViaBraintree,
  byAlipay: payExamViaAlipay,
  byWeChat: payExamViaWechatPay,
  check: getNewExamIdByOutTradeNo,
} = eachWay(examPurchase);
export const enrolFreeExam = (): Task => (dispatch, getState) =>
  dispatch(buyForFree(examPurchase(getState()), () => enrol(getState())));

/**
 * Checks the form with its code and price. Then a free exam is enrolled in at once, while for any other `pay` is called
 * with the price that now holds and the ways to pay it.
 */
export const checkNewExamFieldsAndProceedToPaymentV2 = (pay: (due: Due) => void) =>
  newExamForm.submit(
    async (dispatch, getState) => {
      const { newExam } = getState().exam;
      const amount = getExamPrice(newExam);
      if (!amount) return dispatch(enrolFreeExam());
      pay({ amount, ...waysToPay(examPurchase(getState()), newExam.currencyCode) });
      return null;
    },
    checkAffiliationCode(),
    confirmPrice(),
  );

/** The older form pays at once: yuan by Alipay, anything else by card. No screen uses it. */
export const checkNewExamFieldsAndProceedToPayment = (): Task => async dispatch => {
  const ways: Due['paymentCallbacks'][] = [];
  const end = await dispatch(checkNewExamFieldsAndProceedToPaymentV2(due => ways.push(due.paymentCallbacks)));
  const pay = ways[0]?.AP ?? ways[0]?.BT;
  return pay ? dispatch(pay) : end;
};

/** Closes the form and leads to the new exam, whose pieces come next. */
export const openNewExam = (): Thunk => (_, getState) => {
  const { examId } = getState().exam.newExam;
  const isTeacher = isVMXTeacher(getState());
  back();
  open(isTeacher ? 'teacherExamListScreen' : 'candidateExamListScreen', { showPageIndex: 0 });
  if (examId) open(isTeacher ? 'teacherEditExamScreen' : 'candidateEditExamScreen', { examId });
};
