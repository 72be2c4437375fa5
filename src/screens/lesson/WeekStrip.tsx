import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR, INPUT, MAX_CONTENT_WIDTH, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatLocalNaturalDateWithDay, formatMonth, getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type WeekStripProps = {
  /** All days that it shows as "2025-11-03", whole weeks. */
  days: readonly string[];
  chosen: string;
  onChoose: (day: string) => void;
  /** How much there is on a day. Days with something have a mark. */
  countOf: (day: string) => number;
};

/** The days of a week side by side; the other weeks are beside it. */
export function WeekStrip({ days, chosen, onChoose, countOf }: WeekStripProps) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const [width, setWidth] = useState(0);
  const weeks = Array.from({ length: days.length / 7 }, (_, week) => days.slice(week * 7, week * 7 + 7));
  const weekOfChosen = Math.floor(days.indexOf(chosen) / 7);
  const [shown, setShown] = useState(weekOfChosen);

  const turnTo = (week: number, animated = true) => strip.current?.scrollTo({ x: week * width, animated });
  const place = useEffectEvent(() => turnTo(weekOfChosen, false));
  useEffect(() => {
    place();
  }, [width]);
  // It may still be moving to another week, which only a move ends, and no jump.
  const follow = useEffectEvent(() => turnTo(weekOfChosen));
  useEffect(() => {
    follow();
  }, [weekOfChosen]);

  const arrow = (by: 1 | -1) => (
    <Touchable
      aria-label={by > 0 ? labels.next : labels.previous}
      disabled={!weeks[shown + by]}
      onPress={() => turnTo(shown + by)}
      style={styles.arrow}
    >
      <Icon name={by > 0 ? 'chevron-right' : 'chevron-left'} />
    </Touchable>
  );

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.strip}>
      <View style={styles.head}>
        {arrow(-1)}
        <Text kind="strong" role="heading">
          {formatMonth(shown === weekOfChosen ? chosen : weeks[shown][3])}
        </Text>
        {arrow(1)}
      </View>
      {width ? (
        <ScrollView
          ref={strip}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentOffset={{ x: weekOfChosen * width, y: 0 }}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {weeks.map((week, place) => (
            // Browsers stop only where there is something: each week has its place, those in sight have their days.
            <View key={week[0]} style={[styles.week, { width }]}>
              {Math.abs(place - shown) < 2 &&
                week.map(each => (
                  <Day
                    key={each}
                    date={each}
                    isChosen={each === chosen}
                    count={countOf(each)}
                    onPress={() => onChoose(each)}
                  />
                ))}
            </View>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

function Day({
  date,
  isChosen,
  count,
  onPress,
}: {
  date: string;
  isChosen: boolean;
  count: number;
  onPress: () => void;
}) {
  const isToday = date === getLocalDateOnlyForCalendar(new Date());
  const color = isChosen ? COLOR.WHITE : isToday ? INPUT.EDIT_BLUE : undefined;
  return (
    <Touchable
      aria-label={[formatLocalNaturalDateWithDay(date), count].filter(Boolean).join(', ')}
      aria-selected={isChosen}
      onPress={onPress}
      style={styles.day}
    >
      <Text kind="caption" maxFontSizeMultiplier={1.2}>
        {day(date).format('dd')}
      </Text>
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
  strip: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingBottom: space.s,
    backgroundColor: COLOR.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  week: { flexDirection: 'row', paddingHorizontal: space.xs },
  day: { flex: 1, alignItems: 'center', gap: 2 },
  number: { width: NUMBER, height: NUMBER, alignItems: 'center', justifyContent: 'center', borderRadius: radius.round },
  chosen: { backgroundColor: INPUT.EDIT_BLUE },
  mark: { width: 5, height: 5, borderRadius: radius.round },
  marked: { backgroundColor: COLOR.ORANGE },
});
