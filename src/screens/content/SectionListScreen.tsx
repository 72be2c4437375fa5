import { StyleSheet } from 'react-native';
import { LinkGroups } from '@/components/list/LinkGroups';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import type { SceneProps } from '@/utils/navigation';

/** Whatever leads on from here, in groups. */
export const SectionListScreen = ({ route: { params } }: SceneProps<'sectionListScreen'>) => (
  <Screen title={params.centerLabel}>
    <LinkGroups groups={params.list} />
    {params.footer ? (
      <Text kind="note" style={styles.footer}>
        {params.footer}
      </Text>
    ) : null}
  </Screen>
);

const styles = StyleSheet.create({ footer: { marginTop: 'auto', textAlign: 'center', padding: space.m } });
