import { ActivityIndicator, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { getLanguage } from '@/i18n/language';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';

/** The first thing that the app shows. */
export function Splash() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <Logo size={Math.min(width * 0.45, 300)} withName />
      <View style={styles.foot}>
        <ActivityIndicator size="large" color={COLOR.SYSTEM_GRAY} role="progressbar" aria-label={labels.loading} />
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
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.WHITE },
  foot: { position: 'absolute', bottom: 30, left: space.m, right: space.m, gap: space.m },
  tagline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  line: { flex: 1, maxWidth: 60, height: StyleSheet.hairlineWidth, backgroundColor: COLOR.SYSTEM_GRAY },
  text: { flexShrink: 1 },
  centred: { textAlign: 'center' },
});
