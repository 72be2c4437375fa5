import { StyleSheet } from 'react-native';
import type { FeeCategoryTeacher } from '@/api/organisation';
import { Choice } from '@/components/form/Choice';
import { ListRow } from '@/components/list/ListRow';
import { Avatar } from '@/components/people/Avatar';
import { LevelBadge } from '@/img/LevelBadge';
import { formatName } from '@/utils/people/names';
import { wayToTeacher } from './wayToTeacher';

type TeacherPickerItemProps = { teacherItem: FeeCategoryTeacher; isChosen: boolean; onCheckPress: () => void };

/** A school's teacher who can be chosen. The row leads to the profile. */
export function TeacherPickerItem({ teacherItem, isChosen, onCheckPress }: TeacherPickerItemProps) {
  const { firstName, lastName, avatarUrl, userLevelId } = teacherItem;
  const name = formatName(firstName, lastName);
  return (
    <ListRow
      picture={<Avatar uri={avatarUrl} name={name} />}
      title={name}
      value={userLevelId ? <LevelBadge level={userLevelId} size={24} /> : null}
      onPress={wayToTeacher(teacherItem)}
      leadsOn={false}
      controls={
        <Choice kind="person" label={name} isChosen={isChosen} onPress={onCheckPress} style={styles.mark}>
          <></>
        </Choice>
      }
    />
  );
}

const styles = StyleSheet.create({ mark: { justifyContent: 'flex-end' } });
