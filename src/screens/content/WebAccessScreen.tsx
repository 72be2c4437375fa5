import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { ComputerPicture } from '@/img/ComputerPicture';
import { useAppSelector } from '@/store';
import { getLumarisWebUrl } from '@/store/selectors';
import { siteOf } from '@/utils/links';
import { openURL } from '@/utils/platform/links';

/** How to join the video call of a lesson from a computer. */
export function WebAccessScreen() {
  const site = siteOf(useAppSelector(getLumarisWebUrl));
  return (
    <Screen title={labels.web} style={styles.page}>
      <View style={styles.band}>
        <Text kind="strong" style={styles.title}>
          {messages.webAccess}
        </Text>
      </View>
      <View style={styles.picture}>
        <ComputerPicture />
      </View>
      <View style={styles.texts}>
        <Text kind="subtitle">{messages.stepByStep}</Text>
        <Text>{messages.acOne}</Text>
        <Text>
          {messages.acTwo}{' '}
          <Text kind="link" role="link" onPress={() => openURL(`${site}login`)}>
            {site.replace(/^https?:\/\/|\/$/g, '')}
          </Text>{' '}
          {messages.acTwoRest}
        </Text>
        <Text>{messages.acThree}</Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { padding: 0, maxWidth: '100%', backgroundColor: COLOR.WHITE },
  band: { minHeight: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.DARK_ORANGE },
  title: { color: COLOR.WHITE },
  picture: { alignItems: 'center' },
  texts: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
  },
});
