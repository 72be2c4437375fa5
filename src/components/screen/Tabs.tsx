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

/** Where a page stands, or stood before it went. */
type Place = { index: number; key?: string; heir?: string };
const placeAt = (tabs: readonly Page[], index: number): Place => ({
  index,
  key: tabs[index] && keyOf(tabs[index]),
  heir: tabs[index]?.heir,
});

/** Pages come, go and change places: the one that was in view stays there, or else its heir or what has taken its place. */
function follow({ index, key, heir }: Place, tabs: readonly Page[]) {
  const found = [key, heir].map(one => tabs.findIndex(tab => keyOf(tab) === one)).find(place => place >= 0);
  return placeAt(tabs, found ?? Math.max(0, Math.min(index, tabs.length - 1)));
}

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
  const [last, setLast] = useState<Place>({ index: initialPage });
  const { width } = useWindowDimensions();
  const freshStarts = useAppSelector(state => state.common.freshStarts);
  const room = use(RoomBelow);
  const shown = follow(last, tabs);
  const activeTab = shown.index;
  // The next change begins from here.
  if (shown.index !== last.index || shown.key !== last.key) setLast(shown);

  const goToPage = (index: number) => {
    if (index === activeTab || !tabs[index]) return;
    setLast(placeAt(tabs, index));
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
