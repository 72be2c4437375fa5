import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { getFundTransactionDetail, resetFundTxnDetailState } from '@/actions/wallet/fund';
import type { FundTxnDetailRow } from '@/api/fund';
import { Header } from '@/components/screen/Header';
import { Icon } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Picture } from '@/components/media/Picture';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { moneyColor } from '@/components/wallet/TransactionRow';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { formatSignedAmount } from '@/utils/money/money';
import { wayTo, type SceneProps } from '@/utils/navigation';
import { formatStringWithISODateSubstring } from '@/utils/notifications';

export function FundTransactionDetailScreen({
  route: {
    params: { fundTxnId },
  },
}: SceneProps<'fundTransactionDetailScreen'>) {
  const dispatch = useAppDispatch();
  const { fundTxn: txn, detailRows } = useAppSelector(state => state.fund.fundTxnDetails);

  useEffect(() => {
    void dispatch(getFundTransactionDetail({ fundTxnId }));
    return () => {
      dispatch(resetFundTxnDetailState());
    };
  }, [dispatch, fundTxnId]);

  return (
    <Screen header={null} canScroll={false}>
      <LinearGradient colors={[COLOR.LUMARIS_THEME_PRIMARY_COLOR, COLOR.LUMARIS_RED_DARK]} style={styles.fill}>
        <Header title={labels.txnHistory} color={COLOR.WHITE} isTransparent />
        <ScrollView contentContainerStyle={styles.middle}>
          {txn.id ? (
            <View style={styles.card}>
              <Text kind="display" style={{ color: moneyColor(txn.txn_amount) }}>
                {formatSignedAmount(txn.txn_amount, txn.currency_code, '+')}
                <Text kind="strong" style={{ color: moneyColor(txn.txn_amount) }}>
                  {' '}
                  {txn.currency_code}
                </Text>
              </Text>
              <Text kind="note">{formatUTCToLocalNaturalDateTime(txn.txn_date)}</Text>
              <View style={styles.type}>
                <Text kind="small" style={styles.typeText}>
                  {txn.txn_type_name}
                </Text>
              </View>
              {Array.isArray(detailRows) ? detailRows.map((row, place) => <DetailRow key={place} row={row} />) : null}
            </View>
          ) : null}
        </ScrollView>
      </LinearGradient>
    </Screen>
  );
}

function DetailRow({ row }: { row: FundTxnDetailRow }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { key, value, header: isHeading, imageUrl } = row;
  const follow = wayOn(row, isTeacher);
  const picture = imageUrl ? <Picture uri={imageUrl} style={styles.picture} /> : null;

  return (
    <MaybeTouchable onPress={follow} style={styles.row}>
      {isHeading ? (
        <>
          {picture}
          <Text kind="strong" style={styles.heading}>
            {key}
          </Text>
        </>
      ) : (
        <>
          <Text kind="note" style={styles.key}>
            {key}
          </Text>
          <View style={styles.value}>
            {picture}
            <Text kind="small" style={styles.valueText}>
              {formatStringWithISODateSubstring(value)}
            </Text>
          </View>
        </>
      )}
      {follow ? <Icon name="chevron-right" size={20} color={COLOR.QUIET_TEXT} /> : null}
    </MaybeTouchable>
  );
}

/** Opens what the row is about: a lesson, a meet or a person. */
function wayOn({ bookingSlotId, meetId, teachId, learnId }: FundTxnDetailRow, isTeacher: boolean) {
  if (bookingSlotId)
    return wayTo(isTeacher ? 'teacherLessonBookingDetailScreen' : 'studentLessonBookingDetailScreen', {
      id: bookingSlotId,
    });
  if (meetId) return wayTo('scheduledMeetDetailScreen', { meetId });
  if (teachId) return wayTo('profilePreviewScreen', { teachId });
  if (learnId) return wayTo('profilePreviewScreen', { learnId });
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flexGrow: 1, justifyContent: 'center', padding: space.m },
  card: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: space.l,
    gap: space.s,
    alignItems: 'center',
    borderRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  type: {
    marginVertical: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: COLOR.COBALT_BLUE,
  },
  typeText: { color: COLOR.WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: space.s,
    minHeight: 44,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  picture: { width: 32, height: 32, borderRadius: radius.round },
  heading: { flex: 1 },
  key: { flex: 2 },
  value: { flex: 5, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.s },
  valueText: { flexShrink: 1, textAlign: 'right' },
});
