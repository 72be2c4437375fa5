import { StyleSheet, View } from 'react-native';
import { shareLesson } from '@/actions/lesson/shareLesson';
import type { BookingStatus, Period, Person } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Avatar } from '@/components/people/Avatar';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { addToCalendar } from '@/utils/lesson/addToCalendar';
import { formatName } from '@/utils/people/names';

export type LessonHeadProps = Period & {
  status: BookingStatus;
  /** The other side of a lesson, the host of a meet. */
  person: Person;
  /** Whether that is the student. */
  isStudent?: boolean;
  /** In place of the person's name. */
  title?: string;
  openProfile?: () => void;
  /** Names its entry in the phone's calendar. */
  reference: string;
  shareUrl?: string | null;
  /** What it brings the viewer. */
  income?: string | null;
};

/** With whom and when a lesson or meet is, for the phone's calendar and for others, too. */
export function LessonHead({
  person,
  isStudent = false,
  title,
  openProfile,
  reference,
  shareUrl,
  income,
  status,
  ...times
}: LessonHeadProps) {
  const hasEntry = status === 'CF' && Boolean(times.start_date_time);
  const name = formatName(person.firstName, person.lastName);
  const addToPhone = () => void addToCalendar({ ...times, ...person, reference_id: reference }, isStudent);
  return (
    <SolidItemContainer>
      <MaybeTouchable onPress={openProfile} style={styles.person}>
        <Avatar uri={person.avatarUrl} name={name} size="l" />
        <View style={styles.texts}>
          <Text kind="subtitle">{title ?? name}</Text>
          <LessonTimes {...times} hasWeekday />
          {income ? <Text kind="small">{income}</Text> : null}
        </View>
      </MaybeTouchable>
      {hasEntry || shareUrl ? (
        <View style={styles.links}>
          {hasEntry ? <Button kind="plain" icon="calendar" title={labels.addToCalendar} onPress={addToPhone} /> : null}
          {shareUrl ? (
            <Button kind="plain" icon="share" title={labels.share} onPress={() => shareLesson(shareUrl)} />
          ) : null}
        </View>
      ) : null}
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xs },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    marginVertical: -space.s,
  },
});
