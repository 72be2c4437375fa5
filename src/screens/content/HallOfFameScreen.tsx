import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getExamVideoPreview, getExamVideos } from '@/actions/content/hallOfFame';
import type { ExamVideoFilter } from '@/api/exam';
import type { Instrument } from '@/api/startUp';
import { Button } from '@/components/basics/Button';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { ViewMoreText } from '@/components/basics/ViewMoreText';
import { ExamVideoTile } from '@/components/content/ExamVideoTile';
import { PagedList } from '@/components/list/PagedList';
import { useHeldPages } from '@/components/list/useHeldPages';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { TabBar } from '@/components/screen/TabBar';
import { Tabs } from '@/components/screen/Tabs';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, INPUT, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { useAppDispatch, useAppSelector } from '@/store';
import { open, type SceneProps } from '@/utils/navigation';
import { InstrumentFilter } from './InstrumentFilter';

/** The best exam performances of every level. */
export function HallOfFameScreen({ route: { params } }: SceneProps<'hallOfFameScreen'>) {
  const dispatch = useAppDispatch();
  const known = useAppSelector(state => state.video.hallOfFame.instruments);
  const instruments = params.instruments.length ? params.instruments : known;
  return (
    <Screen
      title={labels.hallOfFame}
      canScroll={false}
      right={<HeaderButton icon="search" title={labels.search} onPress={() => open('searchVideoScreen')} />}
    >
      <Await isThere={instruments.length > 0} load={() => dispatch(getExamVideoPreview())}>
        <Performances instruments={instruments} />
      </Await>
    </Screen>
  );
}

const levels = [labels.beginner, labels.intermediate, labels.advanced];
const orders = [
  { key: 'DEFAULT', label: labels.default },
  { key: 'NAME_AZ', label: labels.nameSortAZ },
  { key: 'NAME_ZA', label: labels.nameSortZA },
] as const;

function Performances({ instruments }: { instruments: readonly Instrument[] }) {
  const [order, setOrder] = useState<(typeof orders)[number]>(orders[0]);
  const [chosen, setChosen] = useState<readonly Instrument[]>(instruments.slice(0, 1));
  const sheet = useRef<Opening>(null);
  const filter = { sort: order.key, instruments: chosen.map(({ id }) => id) };
  const isSorted = order !== orders[0];
  return (
    <>
      <Tabs
        tabs={levels.map((name, place) => ({
          name,
          page: <Level key={JSON.stringify(filter)} filter={{ ...filter, level: [place + 1] }} />,
        }))}
        renderTabBar={bar => (
          <View style={styles.bar}>
            <TabBar {...bar} />
            <View style={styles.filters}>
              <Button
                kind="outline"
                icon="sort"
                title={isSorted ? order.label : labels.sort}
                color={isSorted ? INPUT.EDIT_BLUE : undefined}
                onPress={() => sheet.current?.open()}
                canRepeat
                style={styles.filter}
              />
              <InstrumentFilter instruments={instruments} chosen={chosen} onChange={setChosen} style={styles.filter} />
            </View>
          </View>
        )}
      />
      <OptionSheet ref={sheet} title={labels.sort} options={orders} selectedKey={order.key} onSelect={setOrder} />
    </>
  );
}

function Level({ filter }: { filter: Omit<ExamVideoFilter, 'page'> }) {
  const videos = useHeldPages(page => getExamVideos({ ...filter, page }));
  return (
    <PagedList
      {...videos}
      ListHeaderComponent={<ExamBanner />}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => <ExamVideoTile video={item} />}
      emptyText={messages.noMatchFound}
      footer={
        <Text kind="note" style={styles.end}>
          {labels.endReached}
        </Text>
      }
    />
  );
}

/** Invites to the exams by which one comes here. */
const ExamBanner = () => (
  <View style={styles.exams}>
    <MaybeTouchable onPress={() => open('homeScreen')} style={styles.banner}>
      <Logo color={COLOR.WHITE} />
      <Text kind="subtitle" style={styles.name}>
        {labels.onlineExamination}
      </Text>
    </MaybeTouchable>
    <ViewMoreText text={messages.examDetails} numberOfLines={2} />
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: COLOR.WHITE },
  filters: { flexDirection: 'row', gap: space.s, padding: space.s },
  filter: { flex: 1, paddingHorizontal: space.s },
  list: { paddingHorizontal: space.m },
  exams: { paddingVertical: space.m, gap: space.s },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    minHeight: 100,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: COLOR.LUMARIS_RED,
  },
  name: { flexShrink: 1, color: COLOR.WHITE },
  end: { padding: space.m, textAlign: 'center' },
});
