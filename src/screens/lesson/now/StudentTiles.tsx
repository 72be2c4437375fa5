import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Avatar } from '@/components/people/Avatar';
import type { Invited } from '@/screens/lesson/ContactsPage';
import { COLOR, INPUT, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { createAnyone } from '@/utils/lesson/createAnyone';
import { formatName, formatShortName } from '@/utils/people/names';

type StudentTilesProps = {
  students: readonly Invited[];
  value: Invited;
  onChange: (student: Invited) => void;
  /** Leads to all of them. */
  showMore: () => void;
};

const SHOWN = 2;

/** Anyone, the latest students, or the one who was chosen among the others, and a way to more of them. */
export function StudentTiles({ students, value, onChange, showMore }: StudentTilesProps) {
  const first = students.slice(0, SHOWN);
  const isShown = value.id < 0 || first.some(({ id }) => id === value.id);
  const shown = [createAnyone(), ...(isShown ? first : [...first.slice(0, SHOWN - 1), value])];
  return (
    <View>
      <SectionHeader title={labels.selectStudent} />
      {students.length ? null : <Text kind="note">{messages.noStudentAdded}</Text>}
      <View role="radiogroup" aria-label={labels.selectStudent} style={styles.tiles}>
        {shown.map(student => {
          const { id, FirstName, LastName, avatarUrl } = student;
          const isChosen = id === value.id;
          const name = formatName(FirstName, LastName);
          return (
            <Touchable
              key={id}
              role="radio"
              aria-checked={isChosen}
              aria-label={name}
              onPress={() => onChange(student)}
              style={[styles.tile, isChosen && styles.chosen]}
            >
              {id < 0 ? <Logo size={pictureSize.m} /> : <Avatar uri={avatarUrl} name={name} />}
              <Text kind="caption" numberOfLines={2} style={[styles.name, isChosen && styles.chosenName]}>
                {formatShortName(FirstName, LastName)}
              </Text>
            </Touchable>
          );
        })}
        <Touchable onPress={showMore} style={styles.tile}>
          <View style={styles.more}>
            <Icon name={students.length > SHOWN ? 'more-horiz' : 'add'} />
          </View>
          <Text kind="caption" style={styles.name}>
            {students.length > SHOWN ? labels.more : labels.add}
          </Text>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: space.s },
  tile: { flex: 1, alignItems: 'center', gap: space.xs, padding: space.s, borderRadius: radius.m },
  chosen: { backgroundColor: INPUT.EDIT_BLUE },
  name: { textAlign: 'center', color: COLOR.BLACK },
  chosenName: { color: COLOR.WHITE },
  more: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
});
