import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { Logo } from '@/img/Logo';
import { StatusBar } from '@/utils/platform/StatusBar';

/** The first thing that the app shows. Texts and all else come a moment later, so that it is there at once. */
export function SplashLogo({ children }: { children?: ReactNode }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <View role="heading" aria-level={1}>
        <Logo size={Math.min(width * 0.45, 300)} withName />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.WHITE },
});
