import type { BookingStatus, Person } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { Screen } from '@/components/screen/Screen';
import { LessonRow } from '@/components/lesson/LessonRow';
import { labels } from '@/i18n/labels';
import { picture } from './picture';

const nothing = () => undefined;
const person = (firstName: string, lastName: string, seed?: string): Person => ({
  firstName,
  lastName,
  avatarUrl: seed ? picture(`portrait-female-${seed}`) : null,
});
const mia = person('Mia', 'Chen', 'mia');
const rows: [Person[], BookingStatus | null][] = [
  [[mia], 'CF'],
  [[person('Maximiliana', 'Konstantinopolou-Featherstonehaugh')], 'CSL'],
  [[mia, person('小雨', '王'), person('Hugo', 'Martin', 'hugo')], 'RQ'],
  [[mia, mia, mia, mia, mia, mia], 'IP'],
  [[], null],
];

export const Lessons = () => (
  <Screen title={labels.myClasses}>
    {rows.map(([people, status], place) => (
      <LessonRow
        key={place}
        people={people}
        status={status}
        start_date_time="2027-01-12T05:00:00.000Z"
        end_date_time="2027-01-12T05:45:00.000Z"
        hidesDay={place === 2}
        onPress={place ? nothing : undefined}
        controls={place === 3 ? <Button kind="outline" title={labels.send} onPress={nothing} /> : null}
      />
    ))}
  </Screen>
);
