import { StyleSheet, View } from 'react-native';
import type { LessonTime } from '@/api/lesson';
import { Text } from '@/components/basics/Text';
import { IconLine } from '@/components/lesson/LessonTimes';
import { ListRow } from '@/components/list/ListRow';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppSelector } from '@/store';
import { endOf, toPlan } from '@/utils/lesson/lessonPlan';
import { formatFee } from '@/utils/money/money';
import { formatName } from '@/utils/people/names';
import { formatDaySpan, formatTimeSpan } from '@/utils/time/dates';

export type Offered = LessonTime & {
  currencyCode: string;
  fee: number;
  /** The minutes that the fee pays for. */
  perMinutes: number;
  isListed: boolean;
  studentUserId?: number | null;
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

/** What a teacher offers: when, for whom, and what it costs. */
export function OfferRow({ offer, onPress }: { offer: Offered; onPress?: () => void }) {
  const { currencyCode, fee, perMinutes, isListed, studentUserId, studentFirstName, studentLastName } = offer;
  const plan = toPlan(offer);
  const price = formatFee(currencyCode, fee);
  const repeat = useAppSelector(state => state.common.recurringDaysInWeek.find(({ key }) => key === plan.repeat));
  return (
    <ListRow
      title={
        <View style={styles.texts}>
          <Text kind="strong">{formatTimeSpan(plan.start, endOf(plan))}</Text>
          <IconLine
            icon="event"
            text={plan.until ? formatDaySpan(plan.start, plan.until) : formatDaySpan(plan.start)}
          />
          {plan.repeat !== 0 && repeat ? <IconLine icon="repeat" text={repeat.label} /> : null}
          {studentUserId ? <IconLine icon="person" text={formatName(studentFirstName, studentLastName)} /> : null}
        </View>
      }
      value={
        <View style={styles.price}>
          <Text kind="strong">{price}</Text>
          {price && perMinutes ? <Text kind="note">/ {fillIn(labels.nMinutes, perMinutes)}</Text> : null}
        </View>
      }
      onPress={onPress}
      style={[styles.row, { borderColor: isListed ? COLOR.SUCCESS : COLOR.WARNING }]}
    />
  );
}

const styles = StyleSheet.create({
  row: { borderLeftWidth: 4 },
  texts: { gap: space.xs },
  price: { alignItems: 'flex-end' },
});
