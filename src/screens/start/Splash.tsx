import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/basics/Spinner';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { getLanguage } from '@/i18n/language';
import { labels } from '@/i18n/labels';
import { SplashLogo } from './SplashLogo';

/** What the app shows while it starts up. */
export const Splash = () => (
  <SplashLogo>
    <View style={styles.foot}>
      <Spinner size="large" color={COLOR.SYSTEM_GRAY} />
      {getLanguage() === 'en' ? (
        <View style={styles.tagline}>
          <View style={styles.line} />
          <View style={styles.text}>
            <Text kind="note" style={styles.centred}>
              {labels.theComprehensiveOnlineTeachingTool}
            </Text>
          </View>
          <View style={styles.line} />
        </View>
      ) : null}
    </View>
  </SplashLogo>
);

const styles = StyleSheet.create({
  foot: { position: 'absolute', bottom: 30, left: space.m, right: space.m, gap: space.m },
  tagline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  line: { flex: 1, maxWidth: 60, height: StyleSheet.hairlineWidth, backgroundColor: COLOR.SYSTEM_GRAY },
  text: { flexShrink: 1 },
  centred: { textAlign: 'center' },
});
