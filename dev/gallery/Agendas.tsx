import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Agenda } from '@/components/list/Agenda';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';

const lessonsOf = (date: string) =>
  Array.from({ length: [0, 2, 0, 1, 5, 0, 0][day(date).date() % 7] }, (_, place) => `${date} ${9 + place}:00`);

/** Every week takes a moment to load. */
export function Agendas() {
  const [items, setItems] = useState<Record<string, string[]>>({});
  const load = (from: string) => {
    const week = Array.from({ length: 8 }, (_, place) => getLocalDateOnlyForCalendar(day(from).add(place, 'day')));
    setTimeout(
      () => setItems(known => ({ ...known, ...Object.fromEntries(week.map(date => [date, lessonsOf(date)])) })),
      500,
    );
  };
  return (
    <Screen title={labels.myTimeTable} canScroll={false}>
      <Agenda
        items={items}
        load={load}
        renderItem={lesson => (
          <View style={styles.lesson}>
            <Text kind="strong">{labels.practiceLesson}</Text>
            <Text kind="note">{lesson}</Text>
          </View>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ lesson: { padding: 12, borderRadius: 8, backgroundColor: 'white' } });
