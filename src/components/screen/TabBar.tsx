import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

export type Tab = {
  name: string;
  /** Tells pages apart when names can repeat. */
  key?: string | number;
  icon?: IconName;
  /** In place of an icon, 24 points high. */
  image?: ReactNode;
  /** Something new waits on this page. */
  hasDot?: boolean;
};

export type TabBarProps = {
  kind?: 'top' | 'footer';
  tabs: readonly Tab[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The page's position: 0 at the first page, 1 at the second, fractions in between. */
  scrollValue: Animated.AnimatedInterpolation<number>;
  containerWidth: number;
};

export function TabBar({ kind = 'top', tabs, activeTab, goToPage, scrollValue, containerWidth }: TabBarProps) {
  const insets = useSafeAreaInsets();
  const isFooter = kind === 'footer';
  const width = containerWidth / tabs.length;

  return (
    <View role="tablist" style={[styles.bar, isFooter && [styles.footer, { paddingBottom: insets.bottom }]]}>
      {tabs.map(({ name, key = name, icon, image, hasDot }, index) => {
        const isActive = index === activeTab;
        const color = isActive ? COLOR.BLACK : COLOR.QUIET_TEXT;
        return (
          <Touchable
            key={key}
            role="tab"
            aria-label={hasDot ? `${name}, ${labels.unread}` : name}
            aria-selected={isActive}
            onPress={() => goToPage(index)}
            style={styles.tab}
          >
            {icon || image ? (
              <View style={[styles.picture, isFooter && isActive && styles.active]}>
                {image ? (
                  <View style={!isActive && styles.faint}>{image}</View>
                ) : icon ? (
                  <Icon name={icon} color={color} />
                ) : null}
                {hasDot ? <View style={styles.dot} /> : null}
              </View>
            ) : null}
            <Text
              kind={icon || image ? 'caption' : 'small'}
              maxFontSizeMultiplier={1.3}
              style={[styles.name, { color }, isActive && styles.activeName]}
            >
              {name}
            </Text>
          </Touchable>
        );
      })}
      {isFooter ? null : (
        <Animated.View
          style={[styles.underline, { width, transform: [{ translateX: Animated.multiply(scrollValue, width) }] }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    minHeight: 48,
    backgroundColor: COLOR.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  footer: { minHeight: 56, borderBottomWidth: 0, borderTopWidth: StyleSheet.hairlineWidth },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: space.s - 2,
    paddingHorizontal: 2,
  },
  picture: { paddingHorizontal: space.m, paddingVertical: 2, borderRadius: radius.round },
  active: { backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
  faint: { opacity: 0.6 },
  name: { textAlign: 'center' },
  activeName: { fontWeight: '600' },
  dot: {
    position: 'absolute',
    right: space.s + 2,
    bottom: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.BLUE,
  },
  underline: { position: 'absolute', left: 0, bottom: 0, height: 3, backgroundColor: COLOR.BLACK },
});
