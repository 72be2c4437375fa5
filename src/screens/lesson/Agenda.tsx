import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { FlashListRef } from '@shopify/flash-list';
import { COLOR, INPUT, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { os } from '@/utils/platform/device';
import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { useNow } from '@/utils/useNow';
import { Text } from '@/components/basics/Text';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Entry } from '@/components/list/Entry';
import { FlashList } from '@/components/list/FlashList';
import { Calendar } from './Calendar';

type AgendaProps<Item> = {
  /** By days such as "2025-11-03", the earliest first. */
  items: Readonly<Record<string, readonly Item[]>>;
  /** Shown at first, and nothing before its week. Without it that is today, with a year back, or all that there is. */
  firstDay?: string;
  /** Shown at first in place of an earlier `firstDay`, which can still be reached. */
  openedDay?: string;
  renderItem: (item: Item) => ReactElement;
  /** What a day without items says. */
  emptyText?: string;
  /** Whether the calendar marks the day of an item. */
  isMarked?: (item: Item) => boolean;
  /** Begins with a whole month in sight, and not with a week. */
  beginsWithMonth?: boolean;
};

type Row<Item> = { date: string; item?: Item; isFirst: boolean; key: string };

/** Days with what is on them, below a calendar of them, for a year ahead. */
export function Agenda<Item>({
  items,
  firstDay,
  openedDay = '',
  renderItem,
  emptyText = labels.noLesson,
  isMarked = () => true,
  beginsWithMonth,
}: AgendaProps<Item>) {
  const list = useRef<FlashListRef<Row<Item>>>(null);
  const room = useRoomBelow();
  const today = getLocalDateOnlyForCalendar(useNow());
  const [begin] = useState(firstDay ?? today);
  const [days] = useState(() => {
    const [earliest = begin] = Object.keys(items);
    const weeksBack = firstDay ? 0 : Math.max(WEEKS, day(begin).diff(earliest, 'week') + 1);
    const first = day(begin).startOf('week').subtract(weeksBack, 'week');
    return Array.from({ length: (weeksBack + 1 + WEEKS) * 7 }, (_, place) =>
      getLocalDateOnlyForCalendar(first.add(place, 'day')),
    );
  });
  const [chosen, setChosen] = useState(() => (openedDay > begin && days.includes(openedDay) ? openedDay : begin));
  const rows = days.flatMap((date): Row<Item>[] =>
    items[date]?.length
      ? items[date].map((item, place) => ({ date, item, isFirst: !place, key: place ? `${date} ${place}` : date }))
      : [{ date, isFirst: true, key: date }],
  );
  const indexOf = (date: string) => rows.findIndex(row => row.date === date);
  // Rows of another width have other heights: the list begins anew, at its day.
  const width = Math.min(useWindowDimensions().width, MAX_CONTENT_WIDTH);
  const [start, setStart] = useState(() => ({ width, index: indexOf(chosen) }));
  if (start.width !== width) setStart({ width, index: indexOf(chosen) });
  // Once the rows above are drawn and have their heights, the place where it opens moves. While the list still goes there,
  // also by timers, it could end where that was before.
  const [placed, setPlaced] = useState<typeof start>();

  // While the list goes to a day by itself, those that it passes aren't meant.
  const sent = useRef<typeof list.current>(null);
  const follow = () => {
    const shown = list.current;
    if (!shown || shown === sent.current) return;
    const top = shown.getAbsoluteLastScrollOffset() + MARGIN;
    const { startIndex, endIndex } = shown.computeVisibleIndices();
    const inSight = rows.slice(startIndex, endIndex + 1).filter((_, place) => {
      const layout = shown.getLayout(startIndex + place);
      return layout && layout.y + layout.height > top;
    });
    if (inSight.length) setChosen(inSight[0].date);
  };
  const choose = async (date: string) => {
    setChosen(date);
    sent.current = list.current;
    await list.current?.scrollToIndex({ index: indexOf(date), animated: false });
    sent.current = null;
  };

  return (
    <View style={styles.agenda}>
      <Calendar
        days={days}
        today={today}
        chosen={chosen}
        onChoose={choose}
        countOf={date => items[date]?.filter(isMarked).length ?? 0}
        beginsWithMonth={beginsWithMonth}
      />
      <FlashList
        key={start.width}
        ref={list}
        // When rows are drawn beyond those in sight, the place of its day moves. The list looks for a day that it doesn't draw
        // only if there are more or fewer rows than before: so the last one comes with them.
        data={placed === start ? rows : rows.slice(0, -1)}
        keyExtractor={({ key }) => key}
        getItemType={({ item }) => (item ? 'item' : 'day')}
        initialScrollIndex={Math.min(start.index, rows.length - 2)}
        // Rounded down, a trace of the row above would be the first in sight, which the list holds on to.
        initialScrollIndexParams={{ viewOffset: 1 }}
        onLoad={() => setTimeout(() => setTimeout(setPlaced, 0, start), PLACING_TIME)}
        drawDistance={placed === start ? DRAWN_BEYOND : 0}
        onScroll={follow}
        contentContainerStyle={[styles.days, { paddingBottom: room }]}
        renderItem={({ item: { date, item, isFirst } }) => (
          <View style={[styles.row, isFirst && styles.first]}>
            <View style={styles.date}>{isFirst ? <DayColumn date={date} isToday={date === today} /> : null}</View>
            <View style={styles.item}>
              {item ? <Entry of={item} draw={() => renderItem(item)} /> : <Text kind="caption">{emptyText}</Text>}
            </View>
          </View>
        )}
      />
    </View>
  );
}

function DayColumn({ date, isToday }: { date: string; isToday: boolean }) {
  const look = isToday && styles.today;
  return (
    <>
      <Text kind="title" allowFontScaling={false} style={[styles.number, look]}>
        {day(date).date()}
      </Text>
      <View>
        <Text kind="caption" allowFontScaling={false} style={look}>
          {day(date).format('MMM').toUpperCase()}
        </Text>
        <Text kind="caption" allowFontScaling={false} style={look}>
          {day(date).format('ddd')}
        </Text>
      </View>
    </>
  );
}

const WEEKS = 52;
/** A row of which less than this is left at the top has gone. */
const MARGIN = 8;
/** For so many milliseconds the list goes to its place with each change, and each time once more by a timer. */
const PLACING_TIME = 100;
/** Rows are drawn before they come into sight. Browsers tell of a scroll only at its beginning and its end. */
const DRAWN_BEYOND = os === 'web' ? 500 : 250;

const styles = StyleSheet.create({
  agenda: { flex: 1 },
  days: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
  row: { flexDirection: 'row', paddingRight: space.m, paddingBottom: space.xs },
  first: {
    paddingTop: space.xs,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  // Days without anything stay low, so that the others are seen.
  date: { width: 80, height: 36, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  number: { width: 38, textAlign: 'right' },
  item: { flex: 1, justifyContent: 'center' },
  today: { color: INPUT.EDIT_BLUE, fontWeight: '700' },
});
