import { messages } from '@/i18n/messages';
import { isAlipayPhoneNumber, isEmail, isEmptyOrWhiteSpace } from '@/utils/form/checks';

type Details = {
  /** 1 Alipay, 2 PayPal, 3 bank transfer. */
  paymentMethodTypeId: 1 | 2 | 3 | null;
  bankCountryId: string | null;
  name: string;
  alipayUsername: string;
  paypalEmail: string;
  bankAccNo: string;
  bsb: string;
  bankIban: string;
  bankSwift: string;
  bankName: string;
  bankAddress: string;
};
export type PaymentMethodField = Exclude<keyof Details, 'paymentMethodTypeId' | 'bankCountryId'>;

const isInAustralia = ({ bankCountryId }: Pick<Details, 'bankCountryId'>) => bankCountryId === 'AU';

/** What the form asks for, in its order. A bank's fields follow from its country. */
export function getPaymentMethodFields(
  details: Pick<Details, 'paymentMethodTypeId' | 'bankCountryId'>,
): PaymentMethodField[] {
  switch (details.paymentMethodTypeId) {
    case 1:
      return ['name', 'alipayUsername'];
    case 2:
      return ['name', 'paypalEmail'];
    case 3:
      return isInAustralia(details)
        ? ['name', 'bankAccNo', 'bsb']
        : details.bankCountryId
          ? ['name', 'bankIban', 'bankAccNo', 'bankSwift', 'bankName', 'bankAddress']
          : ['name'];
    default:
      return [];
  }
}

export const isFieldRequired = (field: PaymentMethodField, details: Pick<Details, 'bankCountryId'>) =>
  field === 'bankAccNo' ? isInAustralia(details) : !['bankIban', 'bankName', 'bankAddress'].includes(field);

const isLong = (text: string, min: number, max = Infinity) => text.trim().length >= min && text.trim().length <= max;

const rules: Partial<Record<PaymentMethodField, { holds: (text: string) => boolean; failure: () => string }>> = {
  alipayUsername: {
    holds: text => isEmail(text) || isAlipayPhoneNumber(text),
    failure: () => messages.invalidPhoneOrEmail,
  },
  paypalEmail: { holds: isEmail, failure: () => messages.enterValidEmail },
  bankAccNo: { holds: text => isLong(text, 5), failure: () => messages.enterValidBankAccNo },
  bsb: { holds: text => /^\d{6}$/.test(text), failure: () => messages.pleaseEnterValidBSB },
  bankIban: { holds: text => isLong(text, 15, 39), failure: () => messages.pleaseEnterValidIBAN },
  bankSwift: { holds: text => isLong(text, 8, 11), failure: () => messages.pleaseEnterValidSWIFT },
};

/** What is wrong with a field; nothing as an empty text. */
export function checkPaymentMethodField(field: PaymentMethodField, details: Details) {
  const text = details[field];
  if (isEmptyOrWhiteSpace(text)) {
    if (!isFieldRequired(field, details)) return '';
    return field === 'bankAccNo' ? messages.enterValidBankAccNo : messages.fieldCannotEmpty;
  }
  const rule = rules[field];
  return !rule || rule.holds(text) ? '' : rule.failure();
}

/** A bank abroad needs an IBAN or an account number. */
export const hasAccount = ({ paymentMethodTypeId, bankAccNo, bankIban }: Details) =>
  paymentMethodTypeId !== 3 || ![bankAccNo, bankIban].every(isEmptyOrWhiteSpace);

/** Whether money could be sent there. */
export function isPaymentMethodComplete(details: Details) {
  const fields = getPaymentMethodFields(details);
  return fields.length > 1 && hasAccount(details) && fields.every(field => !checkPaymentMethodField(field, details));
}
