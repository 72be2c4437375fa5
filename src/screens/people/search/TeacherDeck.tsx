import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  changeSavedSearchCriteriaState,
  endSearch,
  searchByCriteriaMorePage,
  sortTeachers,
  switchToSearch,
} from '@/actions/people/findTeacherByCriteria';
import { Button } from '@/components/basics/Button';
import { Carousel, type CarouselHandle } from '@/components/list/Carousel';
import { Header, HeaderButton } from '@/components/screen/Header';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Notice } from '@/components/screen/Notice';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, MAX_CONTENT_WIDTH, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { SORT } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { profileOf, TeacherCard } from './TeacherCard';

/** How many cards before the last one the next page is asked for. */
const AHEAD = 5;

/** The teachers found, a card each. */
export function TeacherDeck({ onBack }: { onBack?: () => void }) {
  const dispatch = useAppDispatch();
  const { teachers, page, maxPage, foundBy, front } = useAppSelector(state => state.findTeacher.savedSearchCriteria);
  const deck = useRef<CarouselHandle>(null);
  const sortSheet = useRef<Opening>(null);
  const [isFailed, setFailed] = useState(false);

  const askedAfter = useRef(0);
  const askForMore = async () => {
    askedAfter.current = page;
    setFailed(false);
    setFailed(!(await dispatch(searchByCriteriaMorePage())));
  };
  const goOn = useEffectEvent(() => {
    if (askedAfter.current !== page) void askForMore();
  });
  const isNearEnd = page < maxPage && front >= teachers.length - AHEAD;
  useEffect(() => {
    if (isNearEnd) goOn();
  }, [isNearEnd, page]);

  const teacher = teachers.at(front);
  const end = page < maxPage ? 'MORE' : 'END';

  return (
    <>
      <Header
        title={labels.teachersSearch}
        left={
          <>
            {onBack ? <HeaderButton icon="arrow-back" title={labels.back} onPress={onBack} /> : null}
            <HeaderButton icon="tune" title={labels.filter} onPress={() => dispatch(switchToSearch(true))} />
          </>
        }
        right={<HeaderButton icon="sort" title={labels.sort} onPress={() => sortSheet.current?.open()} canRepeat />}
      />
      <Carousel
        ref={deck}
        kind="deck"
        data={[...teachers, end] as const}
        keyExtractor={item => (typeof item === 'string' ? item : String(item.id))}
        initialIndex={front}
        onChange={index => dispatch(changeSavedSearchCriteriaState({ prop: 'front', value: index }))}
        renderItem={item => (
          <View style={styles.card}>
            {item === 'END' ? (
              <LastCard />
            ) : item === 'MORE' ? (
              <MoreCard isFailed={isFailed} onRetry={askForMore} />
            ) : (
              <TeacherCard teacher={item} />
            )}
          </View>
        )}
        style={styles.deck}
      />
      <View style={styles.bar}>
        <Arrow isBack isHidden={!front} onPress={() => deck.current?.previous()} />
        <View style={styles.ways}>
          {teacher ? (
            <Button
              icon="event"
              title={labels.book}
              onPress={() => open('profilePreviewScreen', { ...profileOf(teacher), popToBook: true })}
            />
          ) : null}
          {teacher ? (
            <Button
              kind="outline"
              icon="forum"
              title={labels.chat}
              onPress={() => open('profilePreviewScreen', { ...profileOf(teacher), popToChat: true })}
            />
          ) : null}
        </View>
        <Arrow isHidden={!teacher} onPress={() => deck.current?.next()} />
      </View>
      <OptionSheet
        ref={sortSheet}
        title={labels.sort}
        options={orders}
        selectedKey={foundBy?.sortBy}
        onSelect={({ key }) => dispatch(sortTeachers(key))}
      />
    </>
  );
}

const orders = [
  { key: SORT.RELEVANCE, label: labels.relevance },
  { key: SORT.LAST_ONLINE, label: labels.lastOnline },
  { key: SORT.HIGHEST_RATING, label: labels.highestRating },
  { key: SORT.HIGHEST_LESSON_FEE, label: labels.highestLessonFee },
  { key: SORT.LOWEST_LESSON_FEE, label: labels.lowestLessonFee },
];

const Arrow = ({ isBack = false, isHidden, onPress }: { isBack?: boolean; isHidden: boolean; onPress: () => void }) => (
  <View style={styles.arrow}>
    {isHidden ? null : (
      <HeaderButton
        icon={isBack ? 'chevron-left' : 'chevron-right'}
        title={isBack ? labels.previous : labels.next}
        onPress={onPress}
        canRepeat
      />
    )}
  </View>
);

const MoreCard = ({ isFailed, onRetry }: { isFailed: boolean; onRetry: () => void }) => (
  <View style={styles.inMiddle}>
    {isFailed ? (
      <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={onRetry} />
    ) : (
      <LoadingShapes of="texts" />
    )}
  </View>
);

function LastCard() {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.inMiddle}>
      <Notice icon="person-search" text={messages.couldNotFindASuitableTeacher} />
      <Button title={labels.teacherRequest} onPress={() => open('subjectRequestScreen')} />
      <Button kind="outline" title={labels.searchAgain} onPress={() => dispatch(endSearch())} />
    </View>
  );
}

const styles = StyleSheet.create({
  deck: { flex: 1, width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center', marginVertical: space.m },
  card: {
    flex: 1,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_LIGHT_MID_GRAY,
    borderRadius: radius.l,
    overflow: 'hidden',
    backgroundColor: COLOR.WHITE,
  },
  inMiddle: { flex: 1, justifyContent: 'center', gap: space.m, padding: space.m },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingBottom: space.m,
  },
  ways: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: space.s },
  arrow: { width: TOUCH_SIZE, height: TOUCH_SIZE },
});
