import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { ListRow, type ListRowProps } from './ListRow';

type LinkGroupsProps = { groups: readonly (readonly ListRowProps[])[] };

/** A few rows in groups, on a page with other things. */
export const LinkGroups = ({ groups }: LinkGroupsProps) => (
  <View style={styles.groups}>
    {groups.map((rows, group) => (
      <View key={group} style={styles.group}>
        {rows.map((row, place) => (
          <ListRow key={place} {...row} style={place === rows.length - 1 && styles.last} />
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  groups: { alignSelf: 'stretch', gap: space.m },
  group: { borderWidth: 1, borderColor: COLOR.SYSTEM_LIGHT_GRAY, borderRadius: radius.m, overflow: 'hidden' },
  // Its rule falls outside.
  last: { marginBottom: -2 },
});
