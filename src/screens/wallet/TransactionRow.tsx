import type { FundTxn } from '@/api/fund';
import { COLOR } from '@/constants/theme';
import { GIFT_TXN } from '@/constants/values';
import { formatUTCToLocalNaturalDateTime, getTimeOnlyFromISODate } from '@/utils/time/dates';
import { utcDay } from '@/utils/time/day';
import { formatSignedAmount } from '@/utils/money/money';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';
import { ListRow } from '@/components/list/ListRow';
import { Text } from '@/components/basics/Text';

/** Money that came into the wallet or left it. Opens its details. */
export function TransactionRow({ txn }: { txn: FundTxn }) {
  const { id, txn_type_id, txn_type_name, txn_date, txn_amount, currency_code } = txn;
  const occasion = occasionOf(txn);

  return (
    <ListRow
      title={txn_type_name}
      notes={[formatUTCToLocalNaturalDateTime(txn_date), occasion?.name, occasion?.time]}
      value={
        <Text kind="strong" style={{ color: moneyColor(txn_amount) }}>
          {formatSignedAmount(txn_amount, currency_code)}
          <Text kind="caption"> {currency_code}</Text>
        </Text>
      }
      onPress={() =>
        open(txn_type_id === GIFT_TXN ? 'giftTransactionDetailScreen' : 'fundTransactionDetailScreen', {
          fundTxnId: id,
        })
      }
    />
  );
}

/** Green for money that came. */
export const moneyColor = (amount: FundTxn['txn_amount']) =>
  Number(amount) > 0 ? COLOR.SUCCESS_TEXT : Number(amount) < 0 ? COLOR.BLACK : COLOR.QUIET_TEXT;

/** The lesson or meet that the money was for, and the person on the other side. */
function occasionOf({ booked_booking_slots, refunded_booking_slots, completed_booking_slots, meet_bookings }: FundTxn) {
  const [withTeacher] = [...(booked_booking_slots ?? []), ...(refunded_booking_slots ?? [])];
  if (withTeacher)
    return {
      name: formatName(withTeacher.booking.teacherFirstName, withTeacher.booking.teacherLastName),
      time: timeOf(withTeacher),
    };
  const [withStudent] = completed_booking_slots ?? [];
  if (withStudent)
    return {
      name: formatName(withStudent.booking.studentFirstName, withStudent.booking.studentLastName),
      time: timeOf(withStudent),
    };
  const [meet] = meet_bookings ?? [];
  return meet && { name: formatName(meet.hostFirstName, meet.hostLastName), time: timeOf(meet) };
}

const timeOf = ({ start_date_time, end_date_time }: { start_date_time: string; end_date_time: string }) =>
  `${formatUTCToLocalNaturalDateTime(start_date_time)} - ${getTimeOnlyFromISODate(utcDay(end_date_time))}`;
