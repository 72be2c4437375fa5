import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Avatar } from '@/components/people/Avatar';
import type { Contact } from '@/api/profile';
import { COLOR, INPUT, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { formatName, formatShortName } from '@/utils/people/names';

type StudentTilesProps = {
  /** Anyone first. */
  students: readonly Contact[];
  selectedUid: number | null;
  onSelect: (student: Contact) => void;
  /** Leads to all of them. */
  showMore: () => void;
  /** Leads to further ones. */
  add: () => void;
};

const SHOWN = 3;

/** The first of the students, and a way to more of them. */
export function StudentTiles({ students, selectedUid, onSelect, showMore, add }: StudentTilesProps) {
  const hasMore = students.length >= SHOWN;
  return (
    <View>
      <SectionHeader title={labels.selectStudent} />
      {students.length ? null : <Text style={styles.nobody}>{messages.noStudentAdded}</Text>}
      <View role="radiogroup" aria-label={labels.selectStudent} style={styles.tiles}>
        {students.slice(0, SHOWN).map(student => {
          const { id, FirstName, LastName, avatarUrl } = student;
          const isChosen = id === selectedUid;
          const name = formatName(FirstName, LastName);
          return (
            <Touchable
              key={id}
              role="radio"
              aria-checked={isChosen}
              aria-label={name}
              onPress={() => onSelect(student)}
              style={[styles.tile, isChosen && styles.chosen]}
            >
              {id < 0 ? <Logo size={pictureSize.m} /> : <Avatar uri={avatarUrl} name={name} />}
              <Text kind="caption" numberOfLines={2} style={[styles.name, isChosen && styles.chosenName]}>
                {formatShortName(FirstName, LastName)}
              </Text>
            </Touchable>
          );
        })}
        <Touchable onPress={hasMore ? showMore : add} style={styles.tile}>
          <View style={styles.more}>
            <Icon name={hasMore ? 'more-horiz' : 'add'} />
          </View>
          <Text kind="caption" style={styles.name}>
            {hasMore ? labels.more : labels.add}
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
  nobody: { color: COLOR.ERROR_TEXT },
  more: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
});
