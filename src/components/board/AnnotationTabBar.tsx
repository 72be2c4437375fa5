import { useEffect, useRef, type ComponentRef } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { alert } from '@/utils/platform/alert';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Popover } from '@/components/window/Popover';
import type { TabBarProps } from '@/components/screen/TabBar';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { Opening } from '@/components/window/useOpening';
import { useIsSideways } from '@/components/media/useIsSideways';
import { ROW_HEIGHT, TOOLS_WIDTH } from './ToolBar';

type AnnotationTabBarProps = TabBarProps & {
  /** The kinds of boards that can be added. */
  menuItems: readonly { label: string; icon?: IconName; onPress: () => void }[];
  /** So many boards there may be. */
  maxTab?: number;
  hideAddTabButton?: boolean;
  onArrangeTabButtonPress?: () => void;
};

/** The boards of a smartboard as numbered tabs. It scrolls to the board in view by itself. */
export function AnnotationTabBar({
  tabs,
  activeTab,
  goToPage,
  scrollValue,
  containerWidth,
  menuItems,
  maxTab = Infinity,
  hideAddTabButton = false,
  onArrangeTabButtonPress,
}: AnnotationTabBarProps) {
  const insets = useSafeAreaInsets();
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const menu = useRef<Opening>(null);
  const canArrange = tabs.length > 1;

  const isSideways = useIsSideways();
  const end = insets.right + (isSideways ? TOOLS_WIDTH : 0);
  const buttons = Number(canArrange) + Number(!hideAddTabButton);
  const room = containerWidth - insets.left - buttons * BUTTON_WIDTH - end;
  useEffect(
    () => strip.current?.scrollTo({ x: Math.max(0, activeTab * TAB_WIDTH - (room - TAB_WIDTH) / 2) }),
    [activeTab, tabs.length, room],
  );

  const add = () => {
    if (tabs.length >= maxTab) alert('', fillIn(messages.youHaveReachedMaxTab, maxTab));
    else menu.current?.open();
  };

  return (
    <View
      style={[
        styles.bar,
        { paddingBottom: insets.bottom, paddingLeft: insets.left },
        isSideways ? [styles.besideTools, { right: end }] : { paddingRight: end },
      ]}
    >
      {canArrange ? (
        <Touchable
          aria-label={labels.arrangePages}
          onPress={onArrangeTabButtonPress}
          style={[styles.button, styles.arrange]}
        >
          <Icon name="playlist-edit" color={COLOR.WHITE} />
        </Touchable>
      ) : null}
      {hideAddTabButton ? null : (
        <Popover
          ref={menu}
          trigger={
            <Touchable aria-label={labels.add} aria-haspopup="menu" onPress={add} style={styles.button}>
              <Icon name="shape-square-plus" color={COLOR.WHITE} />
            </Touchable>
          }
          options={menuItems.map((item, key) => ({ ...item, key }))}
          onSelect={item => item.onPress()}
        />
      )}
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false}>
        <View role="tablist" style={styles.tabs}>
          {tabs.map(({ name, key = name }, index) => {
            const isActive = index === activeTab;
            return (
              <Touchable
                key={key}
                role="tab"
                aria-label={fillIn(labels.pageN, name)}
                aria-selected={isActive}
                onPress={() => goToPage(index)}
                style={styles.tab}
              >
                <Text maxFontSizeMultiplier={1.5} style={[styles.name, isActive && styles.activeName]}>
                  {name}
                </Text>
              </Touchable>
            );
          })}
        </View>
        <Animated.View
          style={[styles.underline, { transform: [{ translateX: Animated.multiply(scrollValue, TAB_WIDTH) }] }]}
        />
      </ScrollView>
    </View>
  );
}

const TAB_WIDTH = 100;
const BUTTON_WIDTH = 50;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: COLOR.WHITE,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  // In the row below the boards, which leaves it this place.
  besideTools: { position: 'absolute', left: 0, bottom: 0 },
  button: {
    width: BUTTON_WIDTH,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#777',
  },
  arrange: { backgroundColor: '#555' },
  tabs: { flexDirection: 'row' },
  tab: {
    width: TAB_WIDTH,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderColor: '#eee',
  },
  name: { color: COLOR.QUIET_TEXT },
  activeName: { color: COLOR.BLACK, fontWeight: '600' },
  underline: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: TAB_WIDTH,
    height: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.33)',
  },
});
