import * as api from '@/api/exam';
import { NoAnswer } from '@/api/failures';
import { getAppealExamAlipayOrderString, getExamOrPEIdByOutTradeNo } from '@/api/payment';
import { sendPieceEvaluationReportToEmail } from '@/api/pieceEvaluation';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { exam } from '@/reducers/exam';
import type { State, Thunk } from '@/store';
import { isUserInChina, isVMXTeacher } from '@/store/selectors';
import { getTextError } from '@/utils/form/fieldErrors';
import { form } from '@/actions/form';
import { load, loader, wait } from '@/actions/request';
import { endWith, result, task, type Task } from '@/actions/results';
import { findOutIfLost, neverTwice, type Deed } from '@/actions/tries';
import { buyByAlipay, buyByCard, eachWay, waysToPay, type Due, type Purchase } from '@/actions/wallet/purchase';
import { getExamLists, getExams } from './examLists';

/** Asks the server to send something to the user's e-mail address. */
const sendByEmail = (title: string, success: string, failure: string, send: (state: State) => Promise<unknown>) =>
  task(async (dispatch, getState) => {
    const { email } = getState().user.user;
    await dispatch(wait(send(getState()))).catch(endWith(title, fillIn(failure, email)));
    return result('success', title, fillIn(success, email));
  });

const roleIn = (state: State) => (isVMXTeacher(state) ? 'Teacher' : 'Student');

export const requestForReportToEmail = (examId: number) =>
  sendByEmail(labels.examReport, messages.examReportSentEmailSuccess, messages.examReportSentEmailFail, state =>
    api.sendReportToEmail({ examId, vmxRole: roleIn(state) }),
  );
export const requestForCertToEmail = (examId: number) =>
  sendByEmail(labels.examCertificate, messages.examCertSentEmailSuccess, messages.examCertSentEmailFail, state =>
    api.sendCertToEmail({ examId, vmxRole: roleIn(state) }),
  );
export const requestForPieceEvalutionReportToEmail = (pieceEvaluationId: number) =>
  sendByEmail(
    labels.performanceEvaluationReport,
    messages.pieceEvaluationReportSentEmailSuccess,
    messages.pieceEvaluationReportSentEmailFail,
    () => sendPieceEvaluationReportToEmail({ pieceEvaluationId }),
  );

const appealDetails = loader();
export const getAppealExamDetails = (examId: number) =>
  appealDetails(
    () => api.getExamDetailsForAppeal({ examId }),
    ({ appealExamDetails }, dispatch) => {
      dispatch(exam.actions.setAppealDetails({ ...appealExamDetails, examId }));
    },
  );

/** The appeal with remarks, which is free. */
export const appealForm = form({
  values: ({ exam }: State) => exam.appealExamDetails,
  errors: ({ exam }: State) => exam.appealExamDetails.error,
  change: exam.actions.updateAppealDetailsState,
  tell: exam.actions.updateAppealDetailsError,
  reset: exam.actions.resetAppealDetailsState,
  fields: () => ['appealReason'],
  check: (_, { exam }) => getTextError(exam.appealExamDetails.appealReason),
});

export const submitAppeal = () =>
  appealForm.submit(async (dispatch, getState) => {
    const { examId, appealReason } = getState().exam.appealExamDetails;
    const lookUp = async () => (await getExams(getState())()).appealExams?.some(({ id }) => id === examId) || null;
    const appeal = api.submitAppealExam({ examId: examId!, appealReason }).then(() => true);
    await dispatch(findOutIfLost(appeal, labels.examAppeal, { lookUp, canRepeat: true })).catch(
      endWith(labels.examAppeal, messages.appealSubmitFail),
    );
    void dispatch(getExamLists());
    return result('success', labels.examAppeal, messages.appealSubmitSuccess);
  });

/** The appeal that has the exam marked again, to be paid in one of the ways of `actions/wallet/purchase`. */
export function appealPurchase(state: State, amount = state.exam.appealExamDetails.appealPrice): Purchase {
  const { appealExamDetails } = state.exam;
  const [examId, instrumentId, gradeId] = [
    appealExamDetails.examId!,
    appealExamDetails.instrumentId!,
    appealExamDetails.gradeId!,
  ];
  return {
    kind: 'appeal',
    which: examId,
    list: async () => ((await getExams(state)()).appealExams ?? []).filter(({ id }) => id === examId),
    isUnique: true,
    title: labels.examAppeal,
    success: messages.appealSubmitSuccess,
    failure: messages.appealSubmitFail,
    failureTitle: labels.examAppeal,
    pending: messages.enrolExamNotYetProcessed,
    gatewayFailure: messages.appealPaymentGatewayError,
    payByCard: async paymentMethodNonce => {
      await api.payAndSubmitAppealExam({ examId, amount, paymentMethodNonce });
      return { id: examId };
    },
    orderAtAlipay: () => getAppealExamAlipayOrderString({ examId, instrumentId, gradeId, amount }),
    findOrder: getExamOrPEIdByOutTradeNo,
    keep: () => dispatch => void dispatch(getExamLists()),
  };
}

export const {
  byCard: payExamAppealViaBraintree,
  byAlipay: payExamAppealViaAlipay,
  check: getAppealExamIdByOutTradeNo,
} = eachWay(state => appealPurchase(state));

/** The older form, at half the exam's price: yuan in China by Alipay, anything else by card. No screen uses it. */
export const payAndSubmitAppeal = (): Task => (dispatch, getState) => {
  const { originalPrice, paymentCurrency } = getState().exam.appealExamDetails;
  const buy = isUserInChina(getState()) && paymentCurrency === 'CNY' ? buyByAlipay : buyByCard;
  return dispatch(buy(appealPurchase(getState(), Number(originalPrice) / 2)));
};

/** What that appeal costs, and how it can be paid. */
export const getAppealDue = (): Thunk<Due> => (_, getState) => {
  const { appealPrice: amount, paymentCurrency } = getState().exam.appealExamDetails;
  return { amount, ...waysToPay(appealPurchase(getState()), paymentCurrency) };
};

export const getCertPurchaseDetailsForExam = (examId: number) =>
  load(async dispatch => {
    const { certPurchaseDetails } = await api.getCertPurchaseDetails({ examId });
    dispatch(exam.actions.updateExamState({ prop: 'certPurchaseDetails', value: certPurchaseDetails }));
  });

export const proceedToPurchaseCertificate = (examId: number) =>
  task(async dispatch => {
    const title = labels.certPurchase;
    // Nothing lists them, so a lost answer stays open and the next order is asked about.
    const list = () => Promise.reject(new NoAnswer('Nothing lists them.'));
    const certificate: Deed = { title, kind: 'certificate', which: examId, list };
    const order = () => dispatch(wait(api.purchaseCertificate({ examId })));
    await dispatch(neverTwice(certificate, order)).catch(endWith(title, messages.purchaseCertFail));
    return result('success', title, messages.purchaseCertSuccess);
  });
