import { StyleSheet, View } from 'react-native';
import type { FundTxn } from '@/api/fund';
import { COLOR, fontSize, space } from '@/constants/theme';
import { formatUTCToLocalNaturalDateTime, getTimeOnlyFromISODate } from '@/utils/time/dates';
import { utcDay } from '@/utils/time/day';
import { formatSignedAmount } from '@/utils/money/money';
import { formatName } from '@/utils/people/names';
import { canOpen, open } from '@/utils/navigation';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

const GIFT = 15;

/** Money that came into the wallet or left it. Opens its details. */
export function TransactionRow({ txn }: { txn: FundTxn }) {
  const { id, txn_type_id, txn_type_name, txn_date, txn_amount, currency_code } = txn;
  const occasion = occasionOf(txn);

  const openDetails = () =>
    open(
      txn_type_id === GIFT && canOpen('giftTransactionDetailScreen')
        ? 'giftTransactionDetailScreen'
        : 'fundTransactionDetailScreen',
      { fundTxnId: id },
    );

  return (
    <TouchableOpacityDebounce onPress={openDetails} style={styles.row}>
      <SolidItemContainer style={styles.card}>
        <View style={styles.line}>
          <View style={styles.what}>
            <Text kind="strong">{txn_type_name}</Text>
            <Text kind="note">{formatUTCToLocalNaturalDateTime(txn_date)}</Text>
          </View>
          <Text kind="strong" style={[styles.amount, { color: moneyColor(txn_amount) }]}>
            {formatSignedAmount(txn_amount, currency_code)}
            <Text kind="caption"> {currency_code}</Text>
          </Text>
        </View>
        {occasion ? (
          <Text kind="note">
            <Text kind="note" style={styles.who}>
              [{occasion.name}]{' '}
            </Text>
            {occasion.time}
          </Text>
        ) : null}
      </SolidItemContainer>
    </TouchableOpacityDebounce>
  );
}

/** Green for money that came, red for money that went. */
export const moneyColor = (amount: FundTxn['txn_amount']) =>
  Number(amount) > 0 ? COLOR.SUCCESS_TEXT : Number(amount) < 0 ? COLOR.ERROR_TEXT : COLOR.QUIET_TEXT;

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

const styles = StyleSheet.create({
  row: { paddingHorizontal: space.m, paddingBottom: space.s },
  card: { gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  what: { flex: 1 },
  amount: { flexShrink: 0, fontSize: fontSize.subtitle },
  who: { fontWeight: '600' },
});
