import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getHostUpcomingMeetList, getParticipantUpcomingMeetList } from '@/actions/lesson/meetLists';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Entry } from '@/components/list/Entry';
import { usePages } from '@/components/list/usePages';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector, type State } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { isOpenLessonNotice } from '@/utils/notifications';
import { useNow } from '@/utils/useNow';
import { HomeSection, Pending } from './HomeSection';
import { Tile, UpcomingTile } from './UpcomingTile';
import { useLastTime } from './useLastTime';

const SHOWN = 6;
const PATIENCE = 3000;

/** News about requests for lessons. */
const hasLessonNews = (state: State, now: Date) =>
  state.notification.notificationList.notifList.some(notice => isOpenLessonNotice(notice, isVMXTeacher(state), now));

/** Whether the news are known. They stand first: lessons wait a moment for them, or they would move aside under a finger. */
function useNewsKnown() {
  const areThere = useAppSelector(state => state.notification.notificationList.page > 0);
  const [areLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return areThere || areLate;
}

type UpcomingSectionProps = {
  onAddStudent?: () => void;
  /** Stays when there is nothing to come. */
  isPersistent?: boolean;
};

/** The lessons and meets that come next, with what leads to new ones. */
export function UpcomingSection({ onAddStudent, isPersistent = false }: UpcomingSectionProps) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const { meets } = useAppSelector(state => state.meet.upcomingMeets);
  const now = useNow();
  const hasNews = useAppSelector(state => hasLessonNews(state, now));

  const load = () => dispatch(isTeacher ? getHostUpcomingMeetList() : getParticipantUpcomingMeetList());
  const { state } = usePages(load, 1);

  const areNewsKnown = useNewsKnown();
  const isReady = areNewsKnown && (meets.length > 0 || state === 'ready');
  const isThere = meets.length > 0 || hasNews || Boolean(onAddStudent) || isPersistent;
  const isShown = useLastTime('upcoming', isThere || isReady ? Number(isThere) : undefined, 1) > 0;
  if (!isShown) return null;
  const seeAll = () => open(isTeacher ? 'teacherLessonBookingListScreen' : 'studentLessonBookingListScreen');
  return (
    <HomeSection title={labels.upcomingLessons} right={<Button kind="plain" title={labels.more} onPress={seeAll} />}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.whole}
        contentContainerStyle={styles.strip}
      >
        {onAddStudent ? (
          <Tile picture={<Icon name="group-add" size={30} />} name={labels.addStudent} onPress={onAddStudent} />
        ) : null}
        {hasNews ? (
          <Tile
            isRinging
            picture={<Icon name="calendar" size={30} />}
            mark={{ icon: 'notifications', color: COLOR.LUMARIS_RED }}
            name={isTeacher ? labels.lRequest : labels.tapToBook}
            onPress={() => open('lessonNotificationListScreen')}
          />
        ) : null}
        {!isReady ? (
          <View style={styles.pending}>
            <Pending hasFailed={state === 'failed'} height={HEIGHT - space.xs} />
          </View>
        ) : meets.length ? (
          meets
            .slice(0, SHOWN)
            .map(lesson => (
              <Entry key={lesson._id} of={lesson} draw={() => <UpcomingTile lesson={lesson} now={now} />} />
            ))
        ) : (
          <Touchable onPress={load} style={styles.none}>
            <Text kind="note">{messages.youHaveNoUpcomingLessons}</Text>
          </Touchable>
        )}
      </ScrollView>
    </HomeSection>
  );
}

const HEIGHT = 104;

const styles = StyleSheet.create({
  whole: { marginHorizontal: -space.m },
  strip: { flexGrow: 1, minHeight: HEIGHT, gap: space.xs, paddingTop: space.xs, paddingHorizontal: space.m },
  pending: { width: 176, flexGrow: 1 },
  none: { width: 176, minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
