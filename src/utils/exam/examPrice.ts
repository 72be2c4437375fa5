type PricedExam = {
  paymentAmount: number;
  discount: number;
  /** 0: the discount is an amount; 1: it is a percentage. */
  couponType: number;
  isSelectCnTranslation: boolean;
  cnTranslationFee: number;
};

/** What is to be paid for an exam after its coupon and with its translation, to the last fraction of a cent. */
export function getExamPrice({
  paymentAmount,
  discount,
  couponType,
  isSelectCnTranslation,
  cnTranslationFee,
}: PricedExam) {
  const deduction = couponType === 1 ? (paymentAmount * discount) / 100 : discount;
  const price = paymentAmount - deduction + (isSelectCnTranslation ? cnTranslationFee : 0);
  // Binary fractions would make 0.30000000000000004 of 0.3.
  return Math.max(0, Number(price.toFixed(6)));
}
