import { useEffect, useEffectEvent, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { SectionHeader } from '@/components/list/SectionHeader';
import type { LoadPage } from '@/components/list/usePages';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { NetworkTestingModal } from './NetworkTestingModal';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getSetting } from '@/store/selectors';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import { open } from '@/utils/navigation';
import { renewAll } from '@/utils/renewals';
import { splashTime } from '@/utils/splashTime';
import { AdminBanner } from './AdminBanner';
import { HallOfFameSection } from './HallOfFameSection';
import { HomeMenu, type MenuEntry } from '@/components/home/HomeMenu';
import { MoreInfoSection } from './MoreInfoSection';
import { NewsSection } from './NewsSection';
import { QualitySection } from './QualitySection';
import { RequestBanner } from './RequestBanner';
import { UpcomingSection } from './UpcomingSection';

type HomeProps<Person> = {
  /** For teachers. */
  onAddStudent?: () => void;
  /** The first entries of the menu; the others are the same for all. */
  menu: readonly MenuEntry[];
  /** Whom the person learns with: teachers or students. */
  title: string;
  people: readonly Person[];
  page: number;
  maxPage: number;
  load: LoadPage;
  renderPerson: (person: Person | 'add') => ReactElement;
  noPeople: { text: string; action: string; onPress: () => void };
  /** Runs when the person turns out to know nobody yet, unless something else has been begun. */
  onNobody?: () => void;
  request: { title: string; text: string; purpose: 0 | 1 };
};

/** What students and teachers see first each day. */
export function Home<Person extends { id: unknown }>({
  onAddStudent,
  menu,
  title,
  people,
  page,
  maxPage,
  load,
  renderPerson,
  noPeople,
  onNobody,
  request,
}: HomeProps<Person>) {
  const showsQuality = useAppSelector(state => getSetting(state, 'shouldShowQCSection'));
  // What a screen shows comes first, and can be used while the rest is drawn.
  const [isWhole, setWhole] = useState(false);
  useEffect(() => {
    let isHere = true;
    const complete = async () => {
      await splashTime();
      // The second frame begins once the first has been painted.
      requestAnimationFrame(() => requestAnimationFrame(() => isHere && setWhole(true)));
    };
    void complete();
    return () => {
      isHere = false;
    };
  }, []);
  const [isTesting, setTesting] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const isInSight = useIsInSight();
  const isTouched = useRef(false);

  const settle = useEffectEvent(() => {
    if (!people.length && isInSight && !isTouched.current) onNobody?.();
  });
  useEffect(() => {
    if (isLoaded) settle();
  }, [isLoaded]);

  const hasBegun = useRef(false);
  const loadPage = async (wanted: number) => {
    // All else loads itself when it appears. Who pulls the home down or tries again means the whole of it.
    if (wanted === 1 && hasBegun.current) renewAll();
    hasBegun.current = true;
    const isThere = await load(wanted);
    if (isThere) setLoaded(true);
    return isThere;
  };

  const others: MenuEntry[] = [
    { icon: 'list-alt', title: labels.exams, color: COLOR.PURPLE, onPress: () => open('homeScreen') },
    { icon: 'library-music', title: labels.library, color: COLOR.DARK_TEAL, onPress: () => open('musicLibraryScreen') },
    { icon: 'groups', title: labels.referral, color: COLOR.PINK, onPress: () => open('referralIntroScreen') },
    { icon: 'handyman', title: labels.diagnostics, color: COLOR.LIGHT_BLACK, onPress: () => setTesting(true) },
  ];
  return (
    <View
      onStartShouldSetResponderCapture={() => {
        isTouched.current = true;
        return false;
      }}
      style={styles.home}
    >
      <PagedList
        data={people.length ? [...people, 'add' as const] : []}
        keyExtractor={person => (person === 'add' ? person : String(person.id))}
        numColumns={getNumOfColumns()}
        load={loadPage}
        page={page}
        maxPage={maxPage}
        placesHeld={isWhole ? 2 : 0}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <UpcomingSection onAddStudent={onAddStudent} />
            <AdminBanner />
            <HomeMenu entries={[...menu, ...others]} />
            <NewsSection />
            {isWhole ? (
              <>
                <MoreInfoSection />
                <HallOfFameSection />
                {showsQuality ? <QualitySection /> : null}
                <SectionHeader title={title} style={styles.people} />
              </>
            ) : null}
          </>
        }
        renderItem={({ item }) => renderPerson(item)}
        emptyText={noPeople.text}
        emptyAction={{ title: noPeople.action, onPress: noPeople.onPress }}
        end={isWhole ? <RequestBanner {...request} /> : null}
      />
      <NetworkTestingModal isVisible={isTesting} onClose={() => setTesting(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  home: { flex: 1 },
  // With the margin of the people's cells everything is as far from the edge.
  list: { paddingHorizontal: space.m - space.xs },
  people: { paddingHorizontal: space.xs, marginTop: space.m },
});
