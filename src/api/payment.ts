import type { WeChatOrder as SignedOrder } from '@/utils/platform/weChatOrder';
import { examBoard, platform, returns } from './endpoint';

const { get, post } = examBoard;

/** Alipay and WeChat Pay, as the server names them. */
export type WalletApp = 'APCN' | 'WXCN';

/** A payment of the exam portal. What it was for is told by the id that is set. */
export type Payment = {
  id: number;
  paymentDateTime: string;
  paymentCurrency: string;
  /** Shown as it is sent. */
  paymentAmount: number | string;
  paymentType: string;
  paymentTypeName?: string | null;
  /** "BT", "AP", "OP", "APCN", "WXCN" or "DD". */
  paymentGateway: string;
  examId?: number | null;
  instrumentName?: string | null;
  grade?: string | null;
  pieceEvaId?: number | null;
  pieceEvaluationInstrumentName?: string | null;
  eventEnrolmentId?: number | null;
  eventName?: string | null;
  subEventName?: string | null;
};

/** The fee is there where the report can be translated into Chinese. */
export type ExamPrice = { amount?: number; currencyCode: string; cnTranslationFee?: number | null };

export const getPaymentHistories = get('paymenthistories', returns<{ paymentHistory: Payment[] }>);
export const getExamPrice = get('exam/price?gradeid={gradeId}&country={country}', returns<{ examPrice: ExamPrice }>);
export const getBraintreeToken = get('payment/token/braintree', returns<{ token: string }>);

/** `result` is the signed order that the Alipay app takes. */
export type AlipayOrder = { result: string; isSandbox: boolean };
/** `result` is what the WeChat app takes; a sandbox needs none. */
export type WeChatOrder = { result?: SignedOrder | null; outTradeNo: string; isSandbox: boolean };

const alipay = <Args>(order: (args: Args) => object) =>
  post('payment/alipay-cn/orderinfo', order, returns<AlipayOrder>);
const weChatPay = <Args>(order: (args: Args) => object) =>
  post('payment/wechatpay-cn/prepayinfo', order, returns<WeChatOrder>);

type ExamOrder = {
  instrumentId: number;
  gradeId: number;
  affiliateCode: string | null;
  isSelectCnTranslation: boolean;
  cnTranslationFee: number | null;
};
type PieceEvaluationOrder = { instrumentId: number | string; optionId: number | string };
type SheetMusicOrder = { sheetMusicId: number | string; currencyCode: string; price: number | string };
/** The student for whom a teacher pays. */
type ForStudent = { studentId: number };
type ForAnyone = Partial<Record<keyof ForStudent, number | null>>;

const exam = ({
  instrumentId,
  gradeId,
  affiliateCode,
  studentId,
  isSelectCnTranslation,
  cnTranslationFee,
}: ExamOrder & ForAnyone) => ({
  instrumentId,
  gradeId,
  affiliateCode: affiliateCode || '',
  studentId: studentId ?? undefined,
  txnType: 'EXEN',
  isSelectCnTranslation,
  cnTranslationFee: isSelectCnTranslation ? cnTranslationFee : null,
});
const pieceEvaluation = ({ instrumentId, studentId, optionId }: PieceEvaluationOrder & ForAnyone) => ({
  instrumentId,
  studentId: studentId ?? undefined,
  optionId,
  txnType: 'PEEN',
});
const sheetMusic = ({ sheetMusicId, currencyCode, price }: SheetMusicOrder) => ({
  sheetMusicId,
  currencyCode,
  price,
  txnType: 'SMPU',
});

export const getStudentEnrolExamAlipayOrderString = alipay<ExamOrder>(exam);
export const getTeacherEnrolExamAlipayOrderString = alipay<ExamOrder & ForStudent>(exam);
export const getEnrolExamWechatPrepay = weChatPay(exam);
export const getStudentEnrolPieceEvaluationAlipayOrderString = alipay<PieceEvaluationOrder>(pieceEvaluation);
export const getTeacherEnrolPieceEvaluationAlipayOrderString = alipay<PieceEvaluationOrder & ForStudent>(
  pieceEvaluation,
);
export const getEnrolPieceEvaluationWechatpay = weChatPay(pieceEvaluation);
export const getSheetMusicPurchaseAlipayOrderString = alipay(sheetMusic);
export const getSheetMusicPurchaseWechatPrepay = weChatPay(sheetMusic);
export const getAppealExamAlipayOrderString = alipay(
  ({
    examId,
    instrumentId,
    gradeId,
    amount,
  }: {
    examId: number;
    instrumentId: number;
    gradeId: number;
    amount: number;
  }) => ({ examId, instrumentId, gradeId, amount, txnType: 'EXAP' }),
);

/** What was paid for, once the payment has gone through. */
type Paid = { paymentProcessed: boolean; examId?: number; pieceEvaluationId?: number };

export const getIdPaidByAlipay = get('payment/alipay-cn/paid/id?outTradeNo={outTradeNo}', returns<Paid>);
export const getIdPaidByWeChatPay = get('payment/wechatpay-cn/paid/id?outTradeNo={outTradeNo}', returns<Paid>);
export const getExamOrPEIdByOutTradeNo = ({ outTradeNo, payMethod }: { outTradeNo: string; payMethod?: WalletApp }) =>
  (payMethod === 'WXCN' ? getIdPaidByWeChatPay : getIdPaidByAlipay)({ outTradeNo });

export const getPaymentStatusForAsyncPaymentPlatform = get(
  'payment/paid?otn={outTradeNo}&plt={wallet}',
  returns<{ paymentProcessed: boolean }>,
);

const receipt = ({ paymentId }: { paymentId: number }) => ({ paymentId });
export const sendPaymentReceiptToEmail = post('email/payment/receipt', receipt, returns<{ success: boolean }>);
/** For payments of event enrolments. */
export const sendLumarisPaymentReceiptToEmail = platform.post(
  'email/payment/receipt',
  receipt,
  returns<{ success: boolean }>,
);
