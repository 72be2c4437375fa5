import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/media/Picture';
import { Page } from '@/components/screen/Page';
import { Screen } from '@/components/screen/Screen';
import type { SceneProps } from '@/utils/navigation';
import { openURL } from '@/utils/platform/links';

/** The pages about an event. */
export const EventSecondaryLinksScreen = ({
  route: {
    params: { headerText, links, backgroundUri },
  },
}: SceneProps<'eventSecondaryLinksScreen'>) => (
  <Screen title={headerText} canScroll={false}>
    <View style={styles.ground}>
      {backgroundUri ? <Picture uri={backgroundUri} fallback={null} style={styles.behind} /> : null}
      <Page>
        {links.map(({ id, resourceName, link }) => (
          <Button key={id} kind="outline" title={resourceName} onPress={() => openURL(link)} />
        ))}
      </Page>
    </View>
  </Screen>
);

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: 'black' },
  behind: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent' },
});
