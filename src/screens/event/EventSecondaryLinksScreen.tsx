import { StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';
import { Button } from '@/components/basics/Button';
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
      {backgroundUri ? <Image source={backgroundUri} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
      <Page>
        {links.map(({ id, resourceName, link }) => (
          <Button key={id} kind="outline" title={resourceName} onPress={() => openURL(link)} />
        ))}
      </Page>
    </View>
  </Screen>
);

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: '#000' } });
