import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isGiftTipNew } from '@/actions/room/gift';
import { BasicAccountOverlay } from '@/components/account/BasicAccountOverlay';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { TabBarProps } from '@/components/screen/TabBar';
import { Tabs } from '@/components/screen/Tabs';
import { WalletOverview } from './WalletOverview';
import { Popover } from '@/components/window/Popover';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { isIncompleteProfileAccount } from '@/store/selectors';
import { ReceivedGifts } from './ReceivedGifts';

/** The home's page about the wallet and the gifts from lessons. */
export const WalletGiftTab = () =>
  useAppSelector(isIncompleteProfileAccount) ? (
    <BasicAccountOverlay />
  ) : (
    <Tabs
      tabs={[
        { name: labels.wallet, page: <WalletOverview /> },
        { name: labels.gift, page: <ReceivedGifts /> },
      ]}
      renderTabBar={bar => <WalletGiftTabBar {...bar} />}
    />
  );

/** Introduces the gifts once. */
function WalletGiftTabBar({ tabs, activeTab, goToPage, scrollValue }: TabBarProps) {
  const tip = useRef<Opening>(null);
  useEffect(() => {
    void isGiftTipNew().then(isNew => isNew && tip.current?.open());
  }, []);

  const [wallet, gifts] = tabs.map(({ name }, index) => (
    <Touchable
      key={name}
      role="tab"
      aria-label={name}
      aria-selected={index === activeTab}
      onPress={() => goToPage(index)}
      style={styles.tab}
    >
      <Text kind="small" maxFontSizeMultiplier={1.3} style={[styles.name, index === activeTab && styles.activeName]}>
        {name}
      </Text>
    </Touchable>
  ));
  return (
    <View role="tablist" style={styles.bar}>
      <View style={styles.pill}>
        <Animated.View
          style={[styles.highlight, { transform: [{ translateX: Animated.multiply(scrollValue, WIDTH) }] }]}
        />
        {wallet}
        <Popover ref={tip} trigger={gifts}>
          <View style={styles.tip}>
            <Text kind="strong">{labels.newFeature}</Text>
            <Text kind="note">{messages.giftDescription}</Text>
          </View>
        </Popover>
      </View>
    </View>
  );
}

const WIDTH = 80;

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    padding: space.s,
    backgroundColor: COLOR.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  pill: {
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    borderRadius: radius.round,
    backgroundColor: COLOR.WHITE,
  },
  highlight: {
    position: 'absolute',
    width: WIDTH,
    height: '100%',
    borderRadius: radius.round,
    backgroundColor: COLOR.LIGHT_BLACK,
  },
  tab: { width: WIDTH, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  name: { color: COLOR.QUIET_TEXT },
  activeName: { fontWeight: '600', color: COLOR.WHITE },
  tip: { padding: space.m, gap: space.xs },
});
