import * as api from '@/api/payment';
import {
  candidateEnrolNewPieceEvaluationAndPay,
  getPieceEvaluationPrice,
  teacherEnrolNewPieceEvaluationAndPay,
} from '@/api/pieceEvaluation';
import { getStudentListForExamEnrolment } from '@/api/user';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { pieceEvaluation } from '@/reducers/pieceEvaluation';
import type { State, Thunk } from '@/store';
import { isUserInChina, isVMXTeacher } from '@/store/selectors';
import { getSelectedOption, getSelectedRadioOption } from '@/utils/lists';
import { back, open } from '@/utils/navigation';
import { form } from '@/actions/form';
import { load } from '@/actions/request';
import { getBraintreeTokenAndSetupBraintree } from '@/actions/wallet/payment';
import { eachWay, waysToPay, type Due, type Purchase } from '@/actions/wallet/purchase';
import { isFor, toBought } from './examLists';
import { getPieceEvaluationList, getPieceEvaluations } from './pieceEvaluations';

const { resetNewPieceEvaluationField, updateNewPieceEvaluationField, updateNewPieceEvaluationStateError } =
  pieceEvaluation.actions;

/** The chosen length of a piece, with its price. */
export const getChosenOption = ({ pieceEvaluation: { newPieceEvaluationField } }: State) =>
  getSelectedRadioOption(newPieceEvaluationField.pieceEvaluationOptionId, newPieceEvaluationField.options);

export const newPieceEvaluationForm = form({
  values: ({ pieceEvaluation }: State) => pieceEvaluation.newPieceEvaluationField,
  errors: ({ pieceEvaluation }: State) => pieceEvaluation.newPieceEvaluationField.error,
  change: updateNewPieceEvaluationField,
  tell: updateNewPieceEvaluationStateError,
  reset: resetNewPieceEvaluationField,
  fields: state => [
    ...(isVMXTeacher(state) ? (['studentId'] as const) : []),
    'instrumentId',
    'pieceEvaluationOptionId',
  ],
  check: (prop, state) => {
    const { studentId, studentList, instrumentId } = state.pieceEvaluation.newPieceEvaluationField;
    return {
      studentId: getSelectedOption(studentId, studentList) ? '' : messages.pleaseSelectACandidate,
      instrumentId: getSelectedOption(instrumentId, state.common.instruments) ? '' : messages.pleaseSelectAnInstrument,
      pieceEvaluationOptionId: getChosenOption(state) ? '' : messages.getLatestPaymentInfoFail,
    }[prop];
  },
});

export const getPieceEvaluationOptions = () =>
  load(async (dispatch, getState) => {
    const { currencyCode, prices } = await getPieceEvaluationPrice();
    dispatch(updateNewPieceEvaluationField({ prop: 'currencyCode', value: currencyCode }));
    dispatch(updateNewPieceEvaluationField({ prop: 'options', value: prices }));
    if (prices[0] && !getChosenOption(getState()))
      dispatch(updateNewPieceEvaluationField({ prop: 'pieceEvaluationOptionId', value: prices[0].value }));
  });

export const getStudentListForNewPieceEvaluation = () =>
  load(async dispatch => {
    const { studentList } = await getStudentListForExamEnrolment();
    dispatch(updateNewPieceEvaluationField({ prop: 'studentList', value: studentList }));
  });

/** The chosen evaluation, to be paid in one of the ways of `actions/wallet/purchase`. */
export function pieceEvaluationPurchase(state: State): Purchase {
  const {
    instrumentId,
    currencyCode,
    studentId: chosenId,
    studentList,
  } = state.pieceEvaluation.newPieceEvaluationField;
  const { value: optionId, price: amount } = getChosenOption(state)!;
  // A teacher enrols the chosen student, whatever other roles the account has.
  const studentId = isVMXTeacher(state) ? chosenId : null;
  const order = { instrumentId, optionId };
  const enrolment = { ...order, amount, paymentCurrency: currencyCode };
  const isChosen = isFor(state, instrumentId, getSelectedOption(studentId, studentList));
  return {
    kind: 'evaluation',
    isEnrolment: true,
    // The list doesn't tell the length.
    which: [studentId, instrumentId].join(),
    exactly: optionId,
    list: async () => (await getPieceEvaluations(state)).pieceEvaluations.filter(isChosen).map(toBought),
    title: labels.requestPieceEvaluation,
    success: messages.requestPerformanceEvaluationSuccess,
    failure: messages.requestPerformanceEvaluationFail,
    pending: messages.requestPerformanceEvaluationNotYetProcessed,
    gatewayFailure: messages.enrolmentPaymentGatewayError,
    payByCard: async paymentMethodNonce => {
      const { pieceEvaluationId: id } = await (studentId
        ? teacherEnrolNewPieceEvaluationAndPay({ ...enrolment, studentId, paymentMethodNonce })
        : candidateEnrolNewPieceEvaluationAndPay({ ...enrolment, paymentMethodNonce }));
      return { id };
    },
    orderAtAlipay: () =>
      studentId
        ? api.getTeacherEnrolPieceEvaluationAlipayOrderString({ ...order, studentId })
        : api.getStudentEnrolPieceEvaluationAlipayOrderString(order),
    orderAtWeChat: () => api.getEnrolPieceEvaluationWechatpay({ ...order, studentId }),
    findOrder: api.getExamOrPEIdByOutTradeNo,
    keep:
      ({ id }) =>
      dispatch => {
        dispatch(updateNewPieceEvaluationField({ prop: 'pieceEvaluationId', value: id ?? '' }));
        void dispatch(getPieceEvaluationList());
      },
  };
}

export const {
  byCard: payPEViaBraintree,
  byAlipay: payPEViaAlipay,
  byWeChat: payPEViaWechatPay,
  check: getNewPieceEvaluationIdByOutTradeNo,
} = eachWay(pieceEvaluationPurchase);

/**
 * Checks the form and calls `pay` with what is due. In the older form, which no screen uses, there is no `pay`: it is paid at
 * once, in China by Alipay.
 */
export const checkNewPieceEvaluationFieldsAndProceedToPayment = (pay?: (due: Due) => void) =>
  newPieceEvaluationForm.submit(async (dispatch, getState) => {
    const state = getState();
    if (!pay) return dispatch(isUserInChina(state) ? payPEViaAlipay() : payPEViaBraintree());
    const { currencyCode } = newPieceEvaluationForm.values(state);
    pay({ amount: getChosenOption(state)!.price, ...waysToPay(pieceEvaluationPurchase(state), currencyCode) });
    return null;
  });

/** Closes the form and leads to the new evaluation, whose piece comes next. */
export const openNewPieceEvaluation = (): Thunk => (_, getState) => {
  const { pieceEvaluationId } = newPieceEvaluationForm.values(getState());
  const isTeacher = isVMXTeacher(getState());
  back();
  open(isTeacher ? 'teacherPieceEvaluationListScreen' : 'candidatePieceEvaluationListScreen');
  if (pieceEvaluationId)
    open(isTeacher ? 'teacherEditPieceEvaluationScreen' : 'candidateEditPieceEvaluationScreen', { pieceEvaluationId });
};

// No screen uses these names: the price comes with the chosen length, and `chooseCard` asks for a fresh token.

export const updatePrice = ({ pieceEvaluationOptionId: value }: { pieceEvaluationOptionId: string }) =>
  updateNewPieceEvaluationField({ prop: 'pieceEvaluationOptionId', value });

export const callBrainTree = (): Thunk<Promise<void>> => async dispatch => {
  const error = (await dispatch(getBraintreeTokenAndSetupBraintree())) ? '' : messages.getLatestPaymentInfoFail;
  dispatch(updateNewPieceEvaluationStateError({ prop: 'pieceEvaluationOptionId', error }));
};
