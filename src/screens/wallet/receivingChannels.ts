import type { PaymentMethodDetail, PaymentMethodTypeId, WithdrawalParams } from '@/api/fund';
import { labels } from '@/i18n/labels';
import type { PaymentMarkName } from '@/img/PaymentMark';
import { labelled, listed } from '@/utils/punctuation';

type Channel = {
  key: PaymentMethodTypeId;
  label: string;
  marks: PaymentMarkName[];
  rate: keyof WithdrawalParams['withdrawalSurchargeRate'];
  feeLabel: string;
  /** What tells one account from another. */
  linesOf: (method: PaymentMethodDetail) => (string | null | undefined)[];
};

/** The ways on which withdrawals reach people. */
export const receivingChannels: readonly Channel[] = [
  {
    key: 1,
    label: labels.alipay,
    marks: ['alipay'],
    rate: 'alipay',
    feeLabel: labels.alipayProcessingFee,
    linesOf: ({ alipay_email, alipay_mobile }) => [alipay_email || alipay_mobile],
  },
  {
    key: 2,
    label: labels.paypal,
    marks: ['paypal'],
    rate: 'paypal',
    feeLabel: labels.thirdPartyProcessingFee,
    linesOf: ({ paypal_email }) => [paypal_email],
  },
  {
    key: 3,
    label: labels.bankTransfer,
    marks: ['bank'],
    rate: 'bank_xfer',
    feeLabel: labels.thirdPartyProcessingFee,
    linesOf: ({ bsb, bank_acc_no, bank_iban, bank_swift, bank_country }) => [
      bsb && labelled(labels.bsb, bsb),
      bank_acc_no,
      bank_iban && labelled(labels.iban, bank_iban),
      bank_swift && labelled(labels.bankSwiftCode, bank_swift),
      bank_country,
    ],
  },
];

/** Tells the accounts apart: most are in the same person's name. */
export function describeMethod(method: PaymentMethodDetail) {
  const channel = getReceivingChannel(method);
  return channel ? listed(channel.label, ...channel.linesOf(method)) : method.beneficiary_name;
}

/** Nothing for a way that the server has and this version of the app doesn't know. */
export const getReceivingChannel = ({ payment_method_type_id }: PaymentMethodDetail) =>
  receivingChannels.find(({ key }) => key === payment_method_type_id);
