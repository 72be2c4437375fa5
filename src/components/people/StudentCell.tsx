import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Acquaintance, MyStudent, MyTeacher } from '@/api/lesson';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { LevelBadge } from '@/img/LevelBadge';
import { open, type SceneKey } from '@/utils/navigation';
import { inLine } from '@/utils/punctuation';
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
  /** The level stands below the name, in words. */
  hasLevelLine?: boolean;
};

/** A student in a grid. */
export function StudentCell({
  item,
  onPress,
  shouldPromptAddRelation,
  popToScene,
  hasLessonCount = true,
  hasLevelLine,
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
  return (
    <AcquaintanceCell
      person={item}
      onPress={onPress ?? way}
      hasLessonCount={hasLessonCount}
      hasLevelLine={hasLevelLine}
    />
  );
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

type AcquaintanceCellProps = Pick<StudentCellProps, 'onPress' | 'hasLessonCount' | 'hasLevelLine'> & {
  person: Acquaintance;
};

function AcquaintanceCell({ person, onPress, hasLessonCount, hasLevelLine }: AcquaintanceCellProps) {
  const { level, ...known } = knownOf(person);
  return (
    <PersonCell person={hasLevelLine ? known : { ...known, level }} onPress={onPress}>
      {hasLevelLine && level ? (
        <Line picture={<LevelBadge level={level} size={24} />} text={inLine(labels.level, level)} />
      ) : null}
      {hasLessonCount ? (
        <Line
          picture={<Icon name="menu-book" size={18} color={COLOR.QUIET_TEXT} />}
          text={fillIn(labels.nLessonsBooked, person.lessonCount)}
        />
      ) : null}
    </PersonCell>
  );
}

const Line = ({ picture, text }: { picture: ReactNode; text: string }) => (
  <View style={styles.line}>
    <View aria-hidden>{picture}</View>
    <View style={styles.text}>
      <Text kind="note">{text}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
