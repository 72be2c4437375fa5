/*
 * Answers requests about the user's wallet: its balance and transactions, money coming in, money
 * going out, and the payment methods. Every top-up passes through topUpOf; a card payment is then
 * booked at once, while an order for a wallet app hands its booking to placeOrder for later.
 * Clients send the fees that they worked out, and these are compared with the ones reckoned here.
 * Checks stand before the first change to the wallet, because nothing here is rolled back.
 */
import * as api from '@/api';
import type { Amount, PaymentMethodDetail, TopUpParams, WithdrawalParams } from '@/api/fund';
import { STRING } from '@/constants/values';
import { isABN, isEmail } from '@/utils/form/checks';
import { feeOff } from '@/utils/money/fees';
import { holdsRole } from '@/utils/people/roles';
import { answer, refuse, type Request } from '../answer';
import { newestFirst } from '../world/notices';
import { placeOrder } from '../world/orders';
import { pageOf } from '../world/pages';
import type { Person } from '../world/people';
import { countryName } from '../world/places';
import { inLang, type Texts } from '../world/texts';
import { timestamp } from '../world/times';
import { balanceOf, book, exchangeRate, isGoodCard, toAmount, toCents, txnDetailsOf, txnOf } from '../world/wallets';
import { hasPassword } from './auth';

/**
 * Sent to the client and used for the checks here, so both go by the same limits. Amounts are in
 * whole units and are multiplied by 100 to compare with cents; rates are fractions, so 0.03 on 100
 * is 3.
 */
const topUpParams = {
  minTopUpAmt: 10,
  maxTopUpAmt: 5000,
  defaultTopUpAmt: 100,
  walletBalanceCap: 10000,
  paypalSurchargeRate: 0.03,
  defaultSurchargeRate: 0.01,
} satisfies TopUpParams;
/**
 * The keys of the rates have to match the values in channels, through which withdraw looks them
 * up.
 */
const withdrawalParams = {
  minWithdrawAmt: 100,
  maxWithdrawAmt: 5000,
  maxPaymentMethod: 5,
  allowedPaymentMethodTypes: [],
  banks: [],
  withdrawalSurchargeRate: { alipay: 0.01, paypal: 0.02, bank_xfer: 0 },
} satisfies WithdrawalParams;
/** Sums that were worked out on both sides agree to the cent or so. */
const isAbout = (amount: Amount, expected: number) => Math.abs(Number(amount) - expected) < 0.02;

answer(api.getFundPrices, () => ({ fundPrices: [50, 100, 200, 500].map(amount => ({ amount })) }));
answer(api.getFundBalanceDetails, ({ user: { wallet } }) => ({
  fund: { id: wallet.id, balance: toAmount(balanceOf(wallet)), currency_code: wallet.currency },
  topUpParams,
}));
answer(api.getLumarisExchangeRate, ({ world, args }) => {
  const rate = exchangeRate(world, args.from, args.to);
  return rate ? { rate } : refuse(404);
});

/**
 * Six transactions give five entries and a true more; exactly five give a false one.
 */
const recent = 5;
const txnsOf = ({ world, user, lang }: Pick<Request, 'world' | 'user' | 'lang'>) =>
  newestFirst(user.wallet.txns).map(txn => txnOf(world, user, txn, lang));
answer(api.getRecentFundTxnList, request => ({
  fundTxns: txnsOf(request).slice(0, recent),
  more: request.user.wallet.txns.length > recent,
}));
answer(api.getFundTxnListByPage, request => ({ fundTxns: pageOf(txnsOf(request), request.args.page) }));
answer(api.getFundTxnDetail, ({ world, user, args, lang }) => {
  // Searches the user's own wallet, so the id of somebody else's transaction is simply not found.
  const txn = user.wallet.txns.find(({ id }) => id === Number(args.fundTxnId)) ?? refuse(404);
  return txnDetailsOf(world, user, txn, lang);
});

/** The cents of a top-up that the wallet can take. The highest amount holds for what people type, not for what is proposed to them. */
function topUpOf({ wallet }: Person, currency: string, amount: Amount) {
  const cents = toCents(amount);
  // Written as a negation so that NaN is refused too: it fails every comparison and would slip
  // past a plain "less than".
  if (currency !== wallet.currency || !(cents >= topUpParams.minTopUpAmt * 100)) refuse(422);
  // The cap holds for the balance after the top-up: with 9950 in the wallet, 50 still fits and 51
  // does not.
  if (balanceOf(wallet) + cents > topUpParams.walletBalanceCap * 100) refuse(409);
  return cents;
}

const paidWith: Texts = ['Paid with', '付款方式', '付款方式'];

function payByCard(
  { world, user, lang }: Pick<Request, 'world' | 'user' | 'lang'>,
  { currencyCode, amount, nonce }: { currencyCode: string; amount: Amount; nonce: string },
) {
  const cents = topUpOf(user, currencyCode, amount);
  if (!isGoodCard(nonce ?? '')) refuse(402);
  // Comes after both checks, since the money is in the wallet from here on. The row merely tells
  // the user how it was paid, judged by the text of the nonce.
  book(world, user, 'deposit', cents, {
    rows: [[paidWith, nonce.includes('paypal') ? 'PayPal' : inLang(lang, ['Card', '银行卡', '銀行卡'])]],
  });
  return {};
}
answer(api.topUpFundByBraintree, request => payByCard(request, request.body));
answer(api.topUpFundByBraintreeV2, request => {
  const { amount, surchargeAmount, totalAmount } = request.body;
  // The fee is paid on top: for 100 the client has to send a surcharge of 3 and a total of 103,
  // and the wallet receives 100.
  const fee = Number(amount) * topUpParams.paypalSurchargeRate;
  if (!isAbout(surchargeAmount, fee) || !isAbout(totalAmount, Number(amount) + fee)) refuse(422);
  return payByCard(request, request.body);
});

type Order = {
  wid: number | string;
  amount: Amount;
  currency: string;
  cnyAmt: Amount;
  totalCnyAmt?: Amount;
  surchargeAmount?: Amount;
};

/** An order whose money reaches the wallet once the wallet app says that it is paid. */
function orderTopUp(
  { world, user }: Pick<Request, 'world' | 'user'>,
  { wid, amount, currency, cnyAmt, totalCnyAmt, surchargeAmount = 0 }: Order,
  app: string,
) {
  const cents = topUpOf(user, currency, amount);
  if (Number(wid) !== user.wallet.id) refuse(403);
  const yuan = Number(amount) * exchangeRate(world, currency, 'CNY');
  // A totalCnyAmt in the request is what makes a fee due. At a rate of 5, an amount of 100 is 500
  // yuan, the fee 5 and the total 505. Without it the fee and the surcharge are both 0, and cnyAmt
  // stands in for the total.
  const fee = totalCnyAmt === undefined ? 0 : yuan * topUpParams.defaultSurchargeRate;
  if (!isAbout(cnyAmt, yuan) || !isAbout(surchargeAmount, fee) || !isAbout(totalCnyAmt ?? cnyAmt, yuan + fee))
    refuse(422);
  // The booking is wrapped in a function, so the wallet stays as it is until placeOrder runs it.
  // Cents, yuan and fee are fixed now, and a later change of the rate does not touch them.
  return placeOrder(world, user, () =>
    book(world, user, 'deposit', cents, {
      rows: [
        [paidWith, app],
        [['Amount paid', '支付金额', '支付金額'], `CNY ${(yuan + fee).toFixed(2)}`],
      ],
    }),
  );
}
for (const row of [api.getAlipayCNOrderInfo, api.getAlipayCNOrderInfoV2] as const) {
  answer(row as typeof api.getAlipayCNOrderInfo, request => orderTopUp(request, request.body, 'Alipay').forAlipay());
}
for (const row of [api.getWechatPayCNPrepayInfo, api.getWechatPayCNPrepayInfoV2] as const) {
  answer(row as typeof api.getWechatPayCNPrepayInfo, request => ({
    signed: orderTopUp(request, request.body, 'WeChat Pay').forWeChat(),
    isSandbox: false,
  }));
}
answer(api.checkAlipayCNPayment, ({ world, user, args }) => {
  // An unknown order, an unpaid one and one of another user all give false instead of a refusal.
  const order = world.orders.get(args.outTradeNo);
  return { isPaymentExist: Boolean(order?.isPaid && order.userId === user.record.id) };
});
answer(api.getBraintreeToken, () => ({ token: 'stand-in' }));

answer(api.getWithdrawFundParams, () => withdrawalParams);
answer(api.getWithdrawFundParamsV2, () => ({ withdrawalParams }));
answer(api.getWithdrawals, ({ user, lang }) => ({
  withdrawals: user.wallet.withdrawals
    .toSorted((one, other) => other.created_at.localeCompare(one.created_at))
    .map(({ status, ...withdrawal }) => ({ ...withdrawal, status_name: inLang(lang, status) })),
}));

/**
 * Leads from the type id of a payment method to its rate. The same ids are keys in addMethod, so a
 * new kind needs an entry in each of these tables.
 */
const channels = { 1: 'alipay', 2: 'paypal', 3: 'bank_xfer' } as const;

type NewWithdrawal = {
  p: string;
  amount: Amount;
  pmdid: number | string;
  serviceFee?: Amount;
  abn?: string | null;
  gst?: boolean | null;
};
function withdraw(
  { world, user }: Pick<Request, 'world' | 'user'>,
  { p, amount, pmdid, serviceFee, abn, gst }: NewWithdrawal,
) {
  // The password comes first, so that without it the answer tells nothing about methods or
  // balance.
  if (!hasPassword(user, p)) refuse(403);
  const { wallet, record } = user;
  const method = wallet.paymentMethods.find(({ id }) => id === Number(pmdid)) ?? refuse(404);
  const cents = toCents(amount);
  // Again a negation over what must hold, which refuses NaN as well. In cents the limits are 10000
  // and 500000.
  if (!(
    cents >= withdrawalParams.minWithdrawAmt * 100 &&
    cents <= withdrawalParams.maxWithdrawAmt * 100 &&
    cents <= balanceOf(wallet)
  ))
    refuse(422);
  const { fee, shownFee } = feeOff(
    amount,
    withdrawalParams.withdrawalSurchargeRate[channels[method.payment_method_type_id]],
  );
  if (serviceFee !== undefined && !isAbout(serviceFee, fee)) refuse(422);
  // An undefined abn leaves the record alone, while null or an empty text clears it. A gst that is
  // set needs an abn beside it.
  if (holdsRole(record.vmxRole, STRING.ROLE.TEACHER) && abn !== undefined) {
    if ((abn && !isABN(abn)) || (gst && !abn)) refuse(422);
    Object.assign(record, { abn, gst });
  }
  // Taken once, so that the withdrawal and its transaction carry the same time.
  const date = timestamp();
  // The details of the method are copied in, so the entry keeps them when the method is deleted
  // later. The new id has to follow the spread, or the id of the method would win.
  wallet.withdrawals.push({
    ...method,
    id: world.newId(),
    created_at: date,
    withdrawal_date: date,
    status: ['Processing', '处理中', '處理中'],
    amount: toAmount(cents),
    currency_code: wallet.currency,
  });
  // Negative, as the money leaves the wallet. The balance falls by the amount asked for; the fee
  // appears as a row and is not booked on top.
  book(world, user, 'withdrawal', -cents, {
    date,
    rows: [
      [['To', '收款人', '收款人'], method.beneficiary_name],
      [['Fee', '手续费', '手續費'], `${wallet.currency} ${shownFee}`],
    ],
  });
  return {};
}
answer(api.makeNewWithdrawal, request => withdraw(request, request.body));
answer(api.makeNewWithdrawalV2, request => withdraw(request, request.body));
answer(api.makeStudentNewWithdrawal, request => withdraw(request, request.body));

answer(api.getPaymentMethodDetails, ({ user }) => ({ paymentMethodDetails: user.wallet.paymentMethods }));

type NewMethod = {
  pmtid: PaymentMethodDetail['payment_method_type_id'] | null;
  name: string;
  aemail?: string;
  amobile?: string;
  pemail: string;
  ban: string;
  bsb: string;
  bankCountryId?: string | null;
  bankName?: string;
  bankIban?: string;
  bankSwift?: string;
};
function addMethod(
  { world, user: { wallet }, lang }: Pick<Request, 'world' | 'user' | 'lang'>,
  { pmtid, name, aemail, amobile, pemail, ban, bsb, bankCountryId = 'AU', bankName, bankIban, bankSwift }: NewMethod,
) {
  if (wallet.paymentMethods.length >= withdrawalParams.maxPaymentMethod) refuse(409);
  // Functions, so that only the check of the chosen kind runs and fields of the other kinds are
  // not looked at. A bank in AU needs a bsb of six digits; elsewhere bankSwift is required
  // together with ban or bankIban.
  const isGood = {
    1: () => Boolean(aemail || /^\d{6,15}$/.test(amobile ?? '')),
    2: () => isEmail(pemail),
    3: () =>
      bankCountryId === 'AU'
        ? ban.length >= 5 && /^\d{6}$/.test(bsb)
        : Boolean(bankCountryId && bankSwift && (ban || bankIban)),
  };
  // The test for a missing pmtid has to come first, because the last one uses it as a key.
  if (!pmtid || !name.trim() || !isGood[pmtid]()) refuse(422);
  const id = world.newId();
  const details = {
    1: { alipay_email: aemail, alipay_mobile: amobile },
    2: { paypal_email: pemail },
    3: {
      bank_acc_no: ban,
      bsb,
      bank_name: bankName,
      bank_iban: bankIban,
      bank_swift: bankSwift,
      bank_country: countryName(bankCountryId ?? 'AU', lang),
    },
  };
  // Only the details of the chosen kind are spread in, so fields sent for another kind are not
  // stored.
  wallet.paymentMethods.push({ id, payment_method_type_id: pmtid, beneficiary_name: name, ...details[pmtid] });
  return {};
}
answer(api.createNewPaymentMethodDetail, request => addMethod(request, request.body));
answer(api.createNewPaymentMethodDetailV2, request => addMethod(request, request.body));
answer(api.deletePaymentMethodDetail, ({ user: { wallet }, args }) => {
  const place = wallet.paymentMethods.findIndex(({ id }) => id === Number(args.paymentMethodDetailId));
  // Has to come before the splice, which would take -1 as the last place and remove the wrong
  // method.
  if (place < 0) refuse(404);
  wallet.paymentMethods.splice(place, 1);
  return {};
});
