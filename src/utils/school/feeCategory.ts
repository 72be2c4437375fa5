import type { EditedFeeCategory } from '@/api/organisation';
import { feeOff } from '@/utils/money/fees';
import { finishedPrice } from '@/utils/money/priceEntry';

/** What the school's commission, in percent, leaves to the teacher. */
const shareOf = (price: number | string, commission: number) => feeOff(price, commission / 100).withoutFee;

/** "33.3333%": typed prices give more decimals than anybody reads. */
export const formatCommission = (commission: number) => `${Number(Number(commission).toFixed(4))}%`;

/** The category with another price, of which the teacher gets the usual share. */
export function changePrice(category: EditedFeeCategory, price: string): EditedFeeCategory {
  const changed = { ...category, price };
  // Leaving the field writes the same price with two decimals.
  if (Number(price) === Number(category.price)) return changed;
  return split(changed, shareOf(price, category.params.defaultProfitPercentage));
}

export const changeTeacherPrice = (category: EditedFeeCategory, teacherPrice: string): EditedFeeCategory =>
  Number(teacherPrice) === Number(category.teacherPrice)
    ? { ...category, teacherPrice }
    : split(category, teacherPrice);

function split(category: EditedFeeCategory, teacherPrice: string) {
  const price = Number(category.price);
  const profitPercentage = price ? ((price - Number(teacherPrice)) / price) * 100 : 0;
  return { ...category, teacherPrice, profitPercentage };
}

export const limitsOf = ({ price, params }: EditedFeeCategory) => ({
  price: { min: params.min_fee, max: params.max_fee },
  teacherPrice: {
    min: Number(shareOf(price, params.max_profit_percentage)),
    max: Number(shareOf(price, params.min_profit_percentage)),
  },
});

/** The category with both prices written out and within their limits. */
export function inLimits(category: EditedFeeCategory) {
  const priced = changePrice(category, finishedPrice(category.price, limitsOf(category).price));
  return changeTeacherPrice(priced, finishedPrice(priced.teacherPrice, limitsOf(priced).teacherPrice));
}
