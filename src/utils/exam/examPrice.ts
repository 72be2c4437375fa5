import { toCents } from '@/utils/money/fees';

type PricedExam = {
  paymentAmount: number;
  discount: number;
  /** 0: the discount is an amount; 1: it is a percentage. */
  couponType: number;
  isSelectCnTranslation: boolean;
  cnTranslationFee: number;
};

/** What is to be paid for an exam after its coupon and with its translation. */
export function getExamPrice({
  paymentAmount,
  discount,
  couponType,
  isSelectCnTranslation,
  cnTranslationFee,
}: PricedExam) {
  const deduction = couponType === 1 ? (paymentAmount * discount) / 100 : discount;
  return Math.max(0, toCents(paymentAmount - deduction + (isSelectCnTranslation ? cnTranslationFee : 0)));
}
