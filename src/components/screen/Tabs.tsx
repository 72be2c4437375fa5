import { Suspense, use, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useAppSelector } from '@/store';
import { os } from '@/utils/platform/device';
import { FaultBoundary } from './FaultBoundary';
import { PageShown } from './PageShown';
import { RoomBelow } from './RoomBelow';
import { SceneLoading } from './SceneLoading';
import { TabBar, type Tab, type TabBarProps } from './TabBar';

type Page = Tab & {
  page: ReactNode;
  /** The name of the page that is in view once this one has gone. Without it the one that takes its place follows. */
  heir?: string;
};

type TabsProps = {
  ref?: Ref<{ goToPage: (index: number) => void }>;
  tabs: readonly Page[];
  /** `footer`: the bar stands below the pages. */
  kind?: TabBarProps['kind'];
  initialPage?: number;
  /** Only the bar changes the page, at once: no swipe, no sliding. */
  isLocked?: boolean;
  onChange?: (index: number) => void;
  /** Draws the bar in place of the usual one. */
  renderTabBar?: (bar: TabBarProps) => ReactNode;
};

const keyOf = ({ key, name }: Tab) => String(key ?? name);
const renderUsualBar = (bar: TabBarProps) => <TabBar {...bar} />;

/** Pages side by side with a bar to change between them. A page is made when it is first shown. */
export function Tabs({
  ref,
  tabs,
  kind = 'top',
  initialPage = 0,
  isLocked = false,
  onChange,
  renderTabBar = renderUsualBar,
}: TabsProps) {
  const [shown, setShown] = useState<{ index: number; key: string; heir?: string }>({ index: initialPage, key: '' });
  const { width } = useWindowDimensions();
  const freshStarts = useAppSelector(state => state.common.freshStarts);
  const room = use(RoomBelow);
  const placeOf = (key?: string) => tabs.findIndex(tab => keyOf(tab) === key);
  // A page stays in view when others come, go or change places.
  const place = placeOf(shown.key) < 0 ? placeOf(shown.heir) : placeOf(shown.key);
  const activeTab = place < 0 ? Math.max(0, Math.min(shown.index, tabs.length - 1)) : place;
  const key = tabs[activeTab] ? keyOf(tabs[activeTab]) : '';
  if (activeTab !== shown.index || key !== shown.key) setShown({ index: activeTab, key, heir: tabs[activeTab]?.heir });

  const goToPage = (index: number) => {
    if (index === activeTab || !tabs[index]) return;
    setShown({ index, key: keyOf(tabs[index]), heir: tabs[index].heir });
    onChange?.(index);
  };
  useImperativeHandle(ref, () => ({ goToPage }));

  const isInBrowser = os === 'web';
  return (
    <TabView
      lazy
      style={isInBrowser && clipped}
      swipeEnabled={!isLocked && !isInBrowser}
      animationEnabled={!isLocked && !isInBrowser}
      tabBarPosition={kind === 'footer' ? 'bottom' : 'top'}
      initialLayout={{ width }}
      navigationState={{ index: activeTab, routes: tabs.map(tab => ({ key: keyOf(tab) })) }}
      onIndexChange={goToPage}
      renderTabBar={({ position, layout }) =>
        renderTabBar({ kind, tabs, activeTab, goToPage, scrollValue: position, containerWidth: layout.width })
      }
      renderScene={({ route }) => {
        const index = tabs.findIndex(tab => keyOf(tab) === route.key);
        const isShown = index === activeTab;
        return (
          <View style={[styles.page, isInBrowser && !isShown && hidden]}>
            <PageShown value={isShown}>
              <RoomBelow value={kind === 'footer' ? 0 : room}>
                <FaultBoundary key={freshStarts}>
                  <Suspense fallback={<SceneLoading isList={false} />}>{tabs[index]?.page}</Suspense>
                </FaultBoundary>
              </RoomBelow>
            </PageShown>
          </View>
        );
      }}
    />
  );
}

/** Keeps the browser's keyboard out of the pages that are out of sight. */
const hidden = { visibility: 'hidden' } as object;

/** What takes the focus on a page out of sight could otherwise scroll it halfway into view. */
const clipped = { overflow: 'clip' } as object;

const styles = StyleSheet.create({ page: { flex: 1 } });
