import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { inLine } from '@/utils/punctuation';

const signs: Record<string, string> = { GBP: '£', CNY: '¥', JPY: '¥', EUR: '€', MYR: 'RM', VND: '₫', KRW: '₩' };

export const getCurrencySignByCurrencyCode = (code?: string | null) => signs[code ?? ''] ?? '$';

/** "AUD $120.5": the amount as it is given, with its currency. Nothing where no amount is known. */
export const formatPrice = (currencyCode: string, amount?: number | string | null) =>
  isNaN(parseFloat(String(amount))) ? '' : `${currencyCode} ${getCurrencySignByCurrencyCode(currencyCode)}${amount}`;

/** The same to the cent: "AUD $120.50" */
export const formatFee = (currencyCode: string, amount?: number | null) =>
  formatPrice(currencyCode, amount?.toFixed(2));

/** Money that came in or went out, in its shortest form: "+$25", "-¥12.5", "$0" */
export function formatSignedAmount(amount: number | string, currencyCode: string, zeroSign = '') {
  const value = Number(amount) || 0;
  return `${value > 0 ? '+' : value < 0 ? '-' : zeroSign}${getCurrencySignByCurrencyCode(currencyCode)}${Math.abs(value)}`;
}

/** An hourly fee as one for half an hour: "$25 / 30mins"; until the currency is known "…" */
export function getFeeIndication(amountPerHour: number, currencyCode: string) {
  if (!amountPerHour) return labels.na;
  if (!currencyCode) return '…';
  return `${getCurrencySignByCurrencyCode(currencyCode)}${Math.floor(amountPerHour / 2)} / 30${labels.minShort.toLowerCase()}`;
}

/** A limit of the search's hourly rates: "Up to $40"; the last one is open: "$100 and above" */
export function formatRateLimit(limit: string | number, currencyCode: string) {
  const sign = currencyCode && getCurrencySignByCurrencyCode(currencyCode);
  return String(limit).endsWith('+')
    ? inLine(`${sign}${parseFloat(String(limit))}`, labels.andAbove)
    : fillIn(labels.upTo, sign, limit);
}

/** The step of the search's hourly rates that the amount falls into: "Up to $40", "$100 and above". No screen shows it: prices stand there as they are. */
export function getFeeIndicationCategory(
  amount: number,
  currencyCode: string,
  hourlyRates: (string | number)[] | null | undefined,
) {
  if (!currencyCode || !hourlyRates?.length) return '';
  if (!amount) return labels.na;
  const rates = hourlyRates.map(rate => parseFloat(String(rate)));
  const next = rates.find(rate => rate > amount);
  return formatRateLimit(next ?? `${rates.at(-1)}+`, currencyCode);
}

/** The order number in the answer of the Alipay app; empty when it has none. */
export function getOutTradeNoV2(resultText: string): string {
  try {
    return JSON.parse(resultText).alipay_trade_app_pay_response?.out_trade_no ?? '';
  } catch {
    return '';
  }
}

/** The same from an answer in the older form, `key="value"&key="value"`, which the app no longer gets. */
export const getOutTradeNo = (resultText: string) =>
  resultText
    .split('&')
    .find(pair => pair.includes('out_trade_no'))
    ?.split('"')[1];
