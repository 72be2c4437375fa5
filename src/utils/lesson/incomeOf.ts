import type { TeacherBookingDetail } from '@/api/lesson';
import { feeOff } from '@/utils/money/fees';
import { formatPrice } from '@/utils/money/money';

type Priced = Pick<
  TeacherBookingDetail,
  | 'price'
  | 'currencyCode'
  | 'snapshot_price'
  | 'snapshot_currency_code'
  | 'referralOrgId'
  | 'referralRecordId'
  | 'referralProfitPercentage'
>;

/** What a lesson brings its teacher: the fee of when it was booked, less the share of who has sent the student. */
export function incomeOf(booking: Priced) {
  const isReferred = booking.referralOrgId || booking.referralRecordId;
  const share = isReferred ? (booking.referralProfitPercentage ?? 0) / 100 : 0;
  const fee = booking.snapshot_price ?? booking.price;
  return formatPrice(booking.snapshot_currency_code || booking.currencyCode, fee && feeOff(fee, share).withoutFee);
}
