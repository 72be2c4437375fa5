import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { formatDayInLine, formatLocalNaturalDate, formatTimeSpan } from '@/utils/time/dates';
import type { DateValue } from '@/utils/time/day';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';

type LessonTimesProps = {
  start_date_time: DateValue;
  end_date_time: DateValue;
  hasWeekday?: boolean;
};

/** The day of a lesson or meet, and below it from when to when. */
export const LessonTimes = ({ start_date_time: start, end_date_time: end, hasWeekday }: LessonTimesProps) => (
  <View style={styles.times}>
    <IconLine icon="event" text={(hasWeekday ? formatDayInLine : formatLocalNaturalDate)(start)} />
    <IconLine icon="schedule" text={formatTimeSpan(start, end)} />
  </View>
);

/** A line of a record, told by its glyph. Without a text there is none. */
export const IconLine = ({ icon, text }: { icon: IconName; text: string }) =>
  text ? (
    <View style={styles.line}>
      <Icon name={icon} size={18} color={COLOR.QUIET_TEXT} />
      <Text kind="small" style={styles.text}>
        {text}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  times: { gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { flex: 1 },
});
