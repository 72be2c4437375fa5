import { StyleSheet, View } from 'react-native';
import { FullPhoto } from '@/components/media/FullPhoto';
import { labels } from '@/i18n/labels';
import { back, type SceneProps } from '@/utils/navigation';
import { StatusBar } from '@/utils/platform/StatusBar';

/** Shows one picture on all of the screen until it is touched. */
export const PhotoViewerScreen = ({ route: { params } }: SceneProps<'photoViewerScreen'>) => (
  <View style={styles.screen}>
    <StatusBar barStyle="light-content" />
    <FullPhoto uri={params.source.uri} label={labels.close} onPress={back} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'black' } });
