import { StyleSheet, View } from 'react-native';
import type { Contact } from '@/api/profile';
import type { Person } from '@/api/lesson';
import { EditButton } from '@/components/basics/EditButton';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Avatar } from '@/components/people/Avatar';
import { AvatarGroup } from '@/components/people/AvatarGroup';
import { HeaderButton } from '@/components/screen/Header';
import { space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';

type StudentsProps = {
  title: string;
  students: readonly Partial<Contact>[];
  /** Says whom the lesson is open to. */
  text?: string;
  /** On the button that chooses them. */
  button?: string;
  choose: () => void;
  clear?: () => void;
};

/** Whom a lesson is for. */
export const Students = ({ title, students, text, button, choose, clear }: StudentsProps) => (
  <View>
    <SectionHeader title={title} right={<EditButton title={button} onPress={choose} />} />
    <View style={styles.row}>
      <Touchable onPress={choose} style={[styles.row, styles.text, styles.people]}>
        {students.length ? (
          <AvatarGroup
            people={students.map(({ FirstName, LastName, avatarUrl }) => ({
              name: formatName(FirstName, LastName),
              uri: avatarUrl,
            }))}
          />
        ) : null}
        {text ? (
          <Text kind="small" style={styles.note}>
            {text}
          </Text>
        ) : null}
      </Touchable>
      {students.length && clear ? <HeaderButton icon="close" title={labels.clear} onPress={clear} canRepeat /> : null}
    </View>
  </View>
);

/** The one student whom a lesson is made for. */
export function ForStudent({ firstName, lastName, avatarUrl }: Person) {
  const name = formatName(firstName, lastName);
  return (
    <View>
      <SectionHeader title={labels.lessonCreatedFor} />
      <View style={styles.row}>
        <Avatar uri={avatarUrl} name={name} />
        <Text style={styles.text}>{name}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: TOUCH_SIZE },
  text: { flex: 1 },
  people: { flexWrap: 'wrap', rowGap: space.xs },
  // Beside many people it would be squeezed, and stands below them instead.
  note: { flexGrow: 1, flexShrink: 1, flexBasis: 170 },
});
