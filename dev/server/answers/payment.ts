/*
 * Lists a user's payments, mails receipts and sells through the two Chinese payment apps or by
 * card. A purchase runs in two steps: a first function checks the wish and fixes the price, then
 * returns a second one that carries out the sale. App purchases hand that second function to
 * placeOrder, and the app later asks by order number whether the payment has arrived. Card
 * purchases call it at once, after the card has been checked.
 */
import * as api from '@/api';
import type { Payment } from '@/api/payment';
import { answer, refuse, type Request } from '../answer';
import { eventOf } from '../world/events';
import { pay, paymentsOf, type Charge } from '../world/exams';
import { placeOrder } from '../world/orders';
import { pieceBy, titleOf } from '../world/syllabus';
import { inLang } from '../world/texts';
import { zoned } from '../world/times';
import { isGoodCard } from '../world/wallets';
import { appealFor, candidateIn, enrolStudent, examCharge } from './exam';
import { sheetMusicPrice } from './musicLibrary';
import { buyEvaluation } from './pieceEvaluation';

type Asker = Pick<Request, 'world' | 'user' | 'lang'>;

const eventPayments = ({ world, user, lang }: Asker): Payment[] =>
  world.enrolments.flatMap(({ id, byId, date, categoryId, payment }) => {
    // Enrolments made by others, without a payment or with a category that eventOf doesn't find
    // give an empty list, which flatMap drops.
    const found = eventOf(categoryId);
    if (byId !== user.record.id || !payment || !found) return [];
    return {
      id: payment.id,
      paymentDateTime: zoned(date),
      paymentCurrency: payment.currency,
      paymentAmount: payment.amount.toFixed(2),
      paymentType: 'EVEN',
      paymentTypeName: inLang(lang, ['Event enrolment', '活动报名', '活動報名']),
      paymentGateway: 'BT',
      eventEnrolmentId: id,
      eventName: inLang(lang, found.event.name),
      subEventName: inLang(lang, found.category.name),
    };
  });

/**
 * Newest first: the dates are compared as text with the operands swapped, so both sources must
 * write them in the same sortable format.
 */
const payments = (asker: Asker) =>
  [...paymentsOf(asker.world, asker.user, asker.lang), ...eventPayments(asker)].sort((one, other) =>
    other.paymentDateTime.localeCompare(one.paymentDateTime),
  );

answer(api.getPaymentHistories, request => ({ paymentHistory: payments(request) }));

function sendReceipt(request: Request<unknown, { paymentId: number }>) {
  const {
    world,
    user,
    lang,
    body: { paymentId },
  } = request;
  // The search covers the asker's own payments alone, so the id of somebody else's payment ends in
  // 404 and mails nothing.
  const { paymentTypeName, paymentCurrency, paymentAmount } =
    payments(request).find(({ id }) => id === paymentId) ?? refuse(404);
  world.mails.push({
    to: user.record.email,
    subject: inLang(lang, ['Your receipt', '您的收据', '您的收據']),
    text: `${paymentTypeName}: ${paymentCurrency} ${paymentAmount}`,
  });
  return { success: true };
}
answer(api.sendPaymentReceiptToEmail, sendReceipt);
answer(api.sendLumarisPaymentReceiptToEmail, sendReceipt);

const CURRENCY = 'CNY';

/** What the two Chinese payment apps are asked to charge, by the type that the app names. */
type Wanted = {
  txnType: string;
  instrumentId?: number;
  gradeId?: number;
  affiliateCode?: string;
  isSelectCnTranslation?: boolean;
  cnTranslationFee?: number | null;
  studentId?: number;
  optionId?: number | string;
  examId?: number;
  amount?: number;
  sheetMusicId?: number | string;
  currencyCode?: string;
  price?: number | string;
};

/** Puts a sale of sheet music through when called: it is paid, and comes by mail. */
function sellSheetMusic(
  { world, user, lang }: Asker,
  id: Wanted['sheetMusicId'],
  paid: Wanted['price'],
  gateway: Charge['gateway'],
) {
  // The price charged is the library's. The one sent by the app must merely agree with it, as a
  // number, so '30' matches 30, while a stale price is refused with 409 before any order or
  // payment exists.
  const { price, currencyCode: currency } = sheetMusicPrice(world, id);
  if (price !== Number(paid)) refuse(409);
  return () => {
    pay(world, user, 'SMPU', { amount: price, currency, gateway });
    world.mails.push({
      to: user.record.email,
      subject: inLang(lang, ['Your sheet music', '您的曲谱', '您的曲譜']),
      text: titleOf(pieceBy(Number(id)) ?? refuse(404), lang),
    });
  };
}

function order(request: Asker & Pick<Request, 'args'>, wanted: Wanted, gateway: Charge['gateway']) {
  const { world, user } = request;
  const {
    txnType,
    instrumentId = 0,
    gradeId = 0,
    affiliateCode = '',
    studentId,
    examId,
    amount = 0,
    optionId,
  } = wanted;
  // Each entry is a function, so that the checks of the chosen type run and those of the others
  // don't. Calling it does the checks and gives back the function that completes the sale.
  const settle = {
    EXEN: () => {
      const exam = { ...wanted, instrumentId, gradeId, affiliateCode };
      // Charge and candidate are worked out now and kept by the returned function, so what is
      // enrolled later is what was priced here.
      const charge = { amount: examCharge(world, exam, CURRENCY), currency: CURRENCY, gateway };
      const candidate = candidateIn(request, studentId);
      return () => enrolStudent(world, user, candidate, exam, charge);
    },
    PEEN: () => buyEvaluation(request, { instrumentId, optionId, studentId, paymentCurrency: CURRENCY }, gateway),
    EXAP: () => {
      // appealFor reads the exam id from args, where values are text, hence the copied request and
      // String().
      const settleAppeal = appealFor({ ...request, args: { examId: String(examId) } }, amount);
      return () => settleAppeal(gateway);
    },
    SMPU: () => sellSheetMusic(request, wanted.sheetMusicId, wanted.price, gateway),
  }[txnType];
  // A txnType without an entry, such as 'ABC', leaves settle undefined and is refused with 422
  // before an order is placed.
  return placeOrder(world, user, (settle ?? refuse(422))());
}

answer(api.getEnrolExamWechatPrepay, request => {
  const { number, forWeChat } = order(request, request.body as Wanted, 'WXCN');
  return { result: forWeChat(), outTradeNo: number, isSandbox: false };
});
answer(api.getStudentEnrolExamAlipayOrderString, request => order(request, request.body as Wanted, 'APCN').forAlipay());

for (const row of [api.getIdPaidByAlipay, api.getIdPaidByWeChatPay] as const)
  answer(row as typeof api.getIdPaidByAlipay, ({ world, user, args }) => {
    const placed = world.orders.get(args.outTradeNo);
    return { paymentProcessed: Boolean(placed?.isPaid && placed.userId === user.record.id), ...placed?.bought };
  });
answer(api.getPaymentStatusForAsyncPaymentPlatform, ({ world, user, args }) => {
  const placed = world.orders.get(args.otn);
  // An unknown number, an unpaid order and another user's order all answer false instead of
  // refusing.
  return { paymentProcessed: Boolean(placed?.isPaid && placed.userId === user.record.id) };
});

answer(api.purchaseSheetMusicViaBraintree, request => {
  const { smid, price, nonce } = request.body;
  // The order matters: the price is checked first, then the card, and sell() comes last, so a
  // refusal at either check leaves no payment and no mail behind.
  const sell = sellSheetMusic(request, smid, price, 'BT');
  if (!isGoodCard(nonce)) refuse(402);
  sell();
  return {};
});
