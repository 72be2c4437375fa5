import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR, MAX_CONTENT_WIDTH, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatMonth } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { WeekStrip, type WeekStripProps } from './WeekStrip';

type CalendarProps = Omit<WeekStripProps, 'isInSight'> & {
  /** Begins with the whole month in sight, where there is room for it. */
  beginsWithMonth?: boolean;
};

/** A week of `days`, which are whole weeks, or a month of them. The others are beside it, and its heading turns one into the other. */
export function Calendar({ beginsWithMonth = false, ...strip }: CalendarProps) {
  const hasRoom = useWindowDimensions().height >= ROOM_FOR_MONTH;
  // It begins anew when a phone is turned.
  return <Strip key={Number(hasRoom)} {...strip} beginsWithMonth={beginsWithMonth && hasRoom} />;
}

function Strip({ days, chosen, beginsWithMonth, ...rest }: CalendarProps & { beginsWithMonth: boolean }) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const [width, setWidth] = useState(0);
  const [isMonth, setIsMonth] = useState(beginsWithMonth);
  const weeks = Array.from({ length: days.length / 7 }, (_, week) => days.slice(week * 7, week * 7 + 7));
  const pages = pagesOf(weeks, isMonth);
  const pageOfChosen = pageWith(chosen, pages);
  const [shown, setShown] = useState(pageOfChosen);
  const turnInto = (isMonth: boolean) => {
    setIsMonth(isMonth);
    setShown(pageWith(chosen, pagesOf(weeks, isMonth)));
  };

  const turnTo = (page: number, animated = true) => strip.current?.scrollTo({ x: page * width, animated });
  const place = useEffectEvent(() => turnTo(pageOfChosen, false));
  useEffect(() => {
    place();
  }, [width, isMonth]);
  // It may still be moving to another page, which only a move ends, and no jump.
  const follow = useEffectEvent(() => turnTo(pageOfChosen));
  useEffect(() => {
    follow();
  }, [pageOfChosen]);

  const arrow = (by: 1 | -1) => (
    <Touchable
      aria-label={by > 0 ? labels.next : labels.previous}
      disabled={!pages[shown + by]}
      onPress={() => turnTo(shown + by)}
      style={styles.arrow}
    >
      <Icon name={by > 0 ? 'chevron-right' : 'chevron-left'} />
    </Touchable>
  );

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.calendar}>
      <View style={styles.head}>
        {arrow(-1)}
        <Touchable aria-expanded={isMonth} onPress={() => turnInto(!isMonth)} style={styles.month}>
          <Text kind="strong">{formatMonth(shown === pageOfChosen ? chosen : middleOf(pages[shown]))}</Text>
          <Icon name={isMonth ? 'expand-less' : 'expand-more'} size={20} color={COLOR.QUIET_TEXT} />
        </Touchable>
        {arrow(1)}
      </View>
      <View aria-hidden style={styles.weekdays}>
        {weeks[0].map(date => (
          <Text key={date} kind="caption" maxFontSizeMultiplier={1.2} style={styles.weekday}>
            {day(date).format('dd')}
          </Text>
        ))}
      </View>
      {width ? (
        <ScrollView
          key={String(isMonth)}
          ref={strip}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentOffset={{ x: pageOfChosen * width, y: 0 }}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {pages.map((page, place) => (
            // Browsers stop only where there is something: each page has its place, those in sight have their days.
            <View key={place} style={{ width, height: TOUCH_SIZE * (isMonth ? MOST_WEEKS : 1) }}>
              {Math.abs(place - shown) < 2 &&
                page.map(week => (
                  <WeekStrip key={week.join()} {...rest} days={week} chosen={chosen} isInSight={place === shown} />
                ))}
            </View>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

type Weeks = (readonly string[])[];
const monthOf = (date: string) => date.slice(0, 7);

/** Each week by itself, or the weeks of each month without the days of others. */
const pagesOf = (weeks: Weeks, isMonth: boolean): Weeks[] =>
  isMonth
    ? [...new Set(weeks.flat().map(monthOf))].map(month =>
        weeks
          .filter(week => week.some(date => monthOf(date) === month))
          .map(week => week.map(date => (monthOf(date) === month ? date : ''))),
      )
    : weeks.map(week => [week]);

const pageWith = (date: string, pages: Weeks[]) => pages.findIndex(page => page.some(week => week.includes(date)));

function middleOf(page: Weeks) {
  const dates = page.flat().filter(Boolean);
  return dates[Math.floor(dates.length / 2)];
}

const MOST_WEEKS = 6;
/** In lower windows too little would be left for what is on the days. */
const ROOM_FOR_MONTH = 700;

const styles = StyleSheet.create({
  calendar: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingBottom: space.s,
    backgroundColor: COLOR.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  month: {
    minHeight: TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
  },
  weekdays: { flexDirection: 'row', paddingHorizontal: space.xs },
  weekday: { flex: 1, textAlign: 'center' },
});
