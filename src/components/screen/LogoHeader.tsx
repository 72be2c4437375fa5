import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import { backTo } from '@/utils/navigation';
import { Header } from './Header';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type LogoHeaderProps = {
  /** Stands below the logo. */
  title?: string;
  /** In place of the back arrow. */
  left?: ReactNode;
  right?: ReactNode;
  /** The logo leads home, except at home. */
  isHome?: boolean;
};

/** A red bar with the logo in the middle. */
export function LogoHeader({ title, left, right, isHome = false }: LogoHeaderProps) {
  const logo = <Logo size={24} withName="beside" color={COLOR.WHITE} />;
  return (
    <Header
      color={COLOR.WHITE}
      style={styles.bar}
      left={left}
      right={right}
      title={
        <View style={styles.middle}>
          {isHome ? (
            logo
          ) : (
            <Touchable
              aria-label={labels.home}
              onPress={() => backTo('landingScreen')}
              style={[styles.home, title ? styles.aboveTitle : null]}
            >
              {logo}
            </Touchable>
          )}
          {title ? (
            <Text kind="small" role="heading" aria-level={1} maxFontSizeMultiplier={1.4} style={styles.title}>
              {title}
            </Text>
          ) : null}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: COLOR.LUMARIS_RED, borderBottomWidth: 0 },
  middle: { alignItems: 'center', paddingVertical: space.xs },
  home: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
  aboveTitle: { marginBottom: -space.s },
  title: { color: COLOR.WHITE, textAlign: 'center' },
});
