import { StyleSheet, View } from 'react-native';
import type { Acquaintance, MyStudent, MyTeacher } from '@/api/lesson';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { open, type SceneKey } from '@/utils/navigation';
import { ActionCell } from '@/components/list/GridCell';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { PersonCell } from './PersonCell';

type StudentCellProps = {
  /** The card at the end of a list asks to add another student. */
  item: MyStudent | { id: 'ADD_STUDENT' };
  /** In place of showing the profile. */
  onPress?: () => void;
  /** The profile offers to add the student, and then goes back to `popToScene`. */
  shouldPromptAddRelation?: boolean;
  popToScene?: SceneKey;
  hasLessonCount?: boolean;
};

/** A student in a grid. */
export function StudentCell({
  item,
  onPress,
  shouldPromptAddRelation,
  popToScene,
  hasLessonCount = true,
}: StudentCellProps) {
  if (item.id === 'ADD_STUDENT')
    return <ActionCell picture={<Icon name="person-add" size={60} />} text={labels.addStudent} onPress={onPress} />;
  const way = () =>
    open('profilePreviewScreen', {
      learnId: item.id,
      known: knownOf(item),
      shouldPromptAddRelation,
      popToScene,
    });
  return <AcquaintanceCell person={item} onPress={onPress ?? way} hasLessonCount={hasLessonCount} />;
}

/** A teacher of the viewer in a grid. */
export const MyLessonProfileItem = ({ profileItem }: { profileItem: MyTeacher }) => (
  <AcquaintanceCell
    person={profileItem}
    onPress={() => open('profilePreviewScreen', { teachId: profileItem.teach_profile_id, known: knownOf(profileItem) })}
    hasLessonCount={profileItem.lessonCount > 0}
  />
);

const knownOf = ({ profileFirstName, profileLastName, profileAvatarUrl, userLevel }: Acquaintance) => ({
  firstName: profileFirstName,
  lastName: profileLastName,
  avatarUrl: profileAvatarUrl,
  level: userLevel,
});

type AcquaintanceCellProps = { person: Acquaintance; onPress?: () => void; hasLessonCount: boolean };

const AcquaintanceCell = ({ person, onPress, hasLessonCount }: AcquaintanceCellProps) => (
  <PersonCell person={knownOf(person)} onPress={onPress}>
    {hasLessonCount ? (
      <View style={styles.line}>
        <Icon name="menu-book" size={18} color={COLOR.QUIET_TEXT} />
        <View style={styles.text}>
          <Text kind="note">{fillIn(labels.nLessonsBooked, person.lessonCount)}</Text>
        </View>
      </View>
    ) : null}
  </PersonCell>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
