import { StyleSheet, View } from 'react-native';
import { COLOR, INPUT, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { formatLocalNaturalDateWithDay } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

export type WeekStripProps = {
  /** Seven days such as "2025-11-03"; the place of an empty one stays free. */
  days: readonly string[];
  today: string;
  chosen: string;
  onChoose: (day: string) => void;
  /** How much there is on a day. Days with something have a mark. */
  countOf: (day: string) => number;
  /** The keyboard passes over weeks beside the one in sight, or it would never come to an end of them. */
  isInSight: boolean;
};

/** The days of a week side by side. */
export const WeekStrip = ({ days, today, chosen, onChoose, countOf, isInSight }: WeekStripProps) => (
  <View style={styles.week}>
    {days.map((date, place) =>
      date ? (
        <Day
          key={date}
          date={date}
          isToday={date === today}
          isChosen={date === chosen}
          count={countOf(date)}
          tabIndex={isInSight ? 0 : -1}
          onPress={() => onChoose(date)}
        />
      ) : (
        <View key={place} style={styles.day} />
      ),
    )}
  </View>
);

type DayProps = {
  date: string;
  isToday: boolean;
  isChosen: boolean;
  count: number;
  tabIndex: 0 | -1;
  onPress: () => void;
};

function Day({ date, isToday, isChosen, count, tabIndex, onPress }: DayProps) {
  const color = isChosen ? COLOR.WHITE : isToday ? INPUT.EDIT_BLUE : undefined;
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      aria-label={[formatLocalNaturalDateWithDay(date), count].filter(Boolean).join(', ')}
      tabIndex={tabIndex}
      onPress={onPress}
      style={styles.day}
    >
      <View style={[styles.number, isChosen && styles.chosen]}>
        <Text kind="strong" maxFontSizeMultiplier={1.2} style={color && { color }}>
          {day(date).date()}
        </Text>
      </View>
      <View style={[styles.mark, count > 0 && styles.marked]} />
    </Touchable>
  );
}

const NUMBER = 34;

const styles = StyleSheet.create({
  week: { flexDirection: 'row', paddingHorizontal: space.xs },
  day: { flex: 1, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center', gap: 2 },
  number: { width: NUMBER, height: NUMBER, alignItems: 'center', justifyContent: 'center', borderRadius: radius.round },
  chosen: { backgroundColor: INPUT.EDIT_BLUE },
  mark: { width: 5, height: 5, borderRadius: radius.round },
  marked: { backgroundColor: COLOR.ORANGE },
});
