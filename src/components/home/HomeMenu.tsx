import { StyleSheet, View } from 'react-native';
import { RoundButtonWithIcon, RoundMenu, type RoundButtonProps } from '@/components/basics/RoundButtonWithIcon';
import { space } from '@/constants/theme';

export type MenuEntry = RoundButtonProps & { color: string };

/** What people come for most. */
export const HomeMenu = ({ entries }: { entries: readonly MenuEntry[] }) => (
  <View style={styles.menu}>
    <RoundMenu>
      {entries.map(entry => (
        <RoundButtonWithIcon key={entry.title} {...entry} />
      ))}
    </RoundMenu>
  </View>
);

const styles = StyleSheet.create({ menu: { paddingTop: space.m } });
