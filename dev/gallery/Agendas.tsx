import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Agenda } from '@/screens/lesson/Agenda';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';

const items = Object.fromEntries(
  Array.from({ length: 60 }, (_, place) => {
    const date = getLocalDateOnlyForCalendar(day(new Date()).add(place - 20, 'day'));
    const count = [0, 2, 0, 1, 5, 0, 0][place % 7];
    return [date, Array.from({ length: count }, (_, hour) => `${date} ${9 + hour}:00`)];
  }),
);

export function Agendas() {
  return (
    <Screen title={labels.myTimeTable} canScroll={false}>
      <Agenda
        items={items}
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
