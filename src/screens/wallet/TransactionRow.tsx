import { StyleSheet, View } from 'react-native';
import type { FundTxn } from '@/api/fund';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { IconLine } from '@/components/lesson/LessonTimes';
import { ListRow } from '@/components/list/ListRow';
import { COLOR, pictureSize, radius } from '@/constants/theme';
import { GIFT_TXN } from '@/constants/values';
import { formatSignedAmount } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { formatTimeSpan, formatUTCToLocalNaturalDate, formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { utcDay } from '@/utils/time/day';

/** Money that came into the wallet or left it. Opens its details. */
export function TransactionRow({ txn }: { txn: FundTxn }) {
  const { id, txn_type_id, txn_type_name, txn_date, txn_amount, currency_code } = txn;
  const occasion = occasionOf(txn);
  const isGift = txn_type_id === GIFT_TXN;

  return (
    <ListRow
      picture={<TransactionSign icon={isGift ? 'card-giftcard' : (occasion?.icon ?? signOf(txn_amount))} />}
      title={txn_type_name}
      notes={[
        formatUTCToLocalNaturalDateTime(txn_date),
        occasion?.name && <Text kind="small">{occasion.name}</Text>,
        occasion?.time && <IconLine icon="event" text={occasion.time} />,
      ]}
      value={
        <Text kind="strong" style={{ color: moneyColor(txn_amount) }}>
          {formatSignedAmount(txn_amount, currency_code)}
          <Text kind="caption"> {currency_code}</Text>
        </Text>
      }
      onPress={() => open(isGift ? 'giftTransactionDetailScreen' : 'fundTransactionDetailScreen', { fundTxnId: id })}
    />
  );
}

/** Tells at a glance what money was for. */
export const TransactionSign = ({ icon }: { icon: IconName }) => (
  <View style={styles.sign}>
    <Icon name={icon} color={COLOR.COBALT_BLUE} />
  </View>
);

/** Deposits and withdrawals, by the signs that the wallet's menu has for them. */
const signOf = (amount: FundTxn['txn_amount']) => (amount < 0 ? 'payments' : 'add');

/** Green for money that came, red for money that left. */
export const moneyColor = (amount: FundTxn['txn_amount']) =>
  amount > 0 ? COLOR.SUCCESS_TEXT : amount < 0 ? COLOR.ERROR_TEXT : COLOR.QUIET_TEXT;

/** The lesson or meet that the money was for, and the person on the other side. */
function occasionOf({ booked_booking_slots, refunded_booking_slots, completed_booking_slots, meet_bookings }: FundTxn) {
  const booked = booked_booking_slots?.at(0);
  const withTeacher = booked ?? refunded_booking_slots?.at(0);
  if (withTeacher)
    return {
      icon: booked ? 'music-note' : 'undo',
      name: formatName(withTeacher.booking.teacherFirstName, withTeacher.booking.teacherLastName),
      time: timeOf(withTeacher),
    } as const;
  const withStudent = completed_booking_slots?.at(0);
  if (withStudent)
    return {
      icon: 'music-note',
      name: formatName(withStudent.booking.studentFirstName, withStudent.booking.studentLastName),
      time: timeOf(withStudent),
    } as const;
  const meet = meet_bookings?.at(0);
  if (meet)
    return { icon: 'groups', name: formatName(meet.hostFirstName, meet.hostLastName), time: timeOf(meet) } as const;
}

const timeOf = ({ start_date_time: start, end_date_time: end }: { start_date_time?: string; end_date_time?: string }) =>
  start && end && `${formatUTCToLocalNaturalDate(start)} ${formatTimeSpan(utcDay(start), utcDay(end))}`;

const styles = StyleSheet.create({
  sign: {
    width: pictureSize.m,
    height: pictureSize.m,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.LIGHT_BLUE,
  },
});
