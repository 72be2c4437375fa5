import { StyleSheet } from 'react-native';
import type { FundTxnDetailRow } from '@/api/fund';
import { LinkGroups } from '@/components/list/LinkGroups';
import type { ListRowProps } from '@/components/list/ListRow';
import { Picture } from '@/components/media/Picture';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { moneyColor } from './TransactionRow';
import { pictureSize, radius, space } from '@/constants/theme';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { formatSignedAmount } from '@/utils/money/money';
import { wayToBooked } from '@/utils/lesson/booked';
import { open, type SceneProps } from '@/utils/navigation';
import { formatStringWithISODateSubstring } from '@/utils/notifications';
import { TransactionScreen } from './TransactionScreen';

export const FundTransactionDetailScreen = ({ route: { params } }: SceneProps<'fundTransactionDetailScreen'>) => (
  <TransactionScreen {...params}>
    <Details />
  </TransactionScreen>
);

function Details() {
  const { fundTxn: txn, detailRows } = useAppSelector(state => state.fund.fundTxnDetails);
  const isTeacher = useAppSelector(isVMXTeacher);
  const rows = Array.isArray(detailRows) ? detailRows.filter(Boolean) : [];
  return (
    <>
      <SolidItemContainer style={styles.amount}>
        <Text kind="display" style={{ color: moneyColor(txn.txn_amount) }}>
          {formatSignedAmount(txn.txn_amount, txn.currency_code, '+')}
          <Text kind="note"> {txn.currency_code}</Text>
        </Text>
        <Text kind="strong">{txn.txn_type_name}</Text>
        <Text kind="note">{formatUTCToLocalNaturalDateTime(txn.txn_date)}</Text>
      </SolidItemContainer>
      {rows.length ? <LinkGroups groups={[rows.map(row => toListRow(row, isTeacher))]} /> : null}
    </>
  );
}

function toListRow(row: FundTxnDetailRow, isTeacher: boolean): ListRowProps {
  const { key, value, header: isHeading, imageUrl } = row;
  return {
    picture: imageUrl ? <Picture uri={imageUrl} style={styles.picture} /> : null,
    title: <Text kind={isHeading ? 'strong' : 'note'}>{key}</Text>,
    notes: isHeading ? [] : [<Text key="value">{formatStringWithISODateSubstring(value)}</Text>],
    onPress: wayOn(row, isTeacher),
  };
}

/** Opens what the row is about: a lesson, a meet or a person. */
function wayOn({ bookingSlotId, meetId, teachId, learnId }: FundTxnDetailRow, isTeacher: boolean) {
  if (bookingSlotId || meetId) return wayToBooked({ booking_slot_id: bookingSlotId, meet_id: meetId }, isTeacher);
  if (teachId) return () => open('profilePreviewScreen', { teachId });
  if (learnId) return () => open('profilePreviewScreen', { learnId });
}

const styles = StyleSheet.create({
  amount: { alignItems: 'center', gap: space.xs },
  picture: { width: pictureSize.m, height: pictureSize.m, borderRadius: radius.round },
});
