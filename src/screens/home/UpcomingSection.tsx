import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getHostUpcomingMeetList, getParticipantUpcomingMeetList } from '@/actions/lesson/meetLists';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Entry } from '@/components/list/Entry';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector, type State } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { isOpenLessonNotice } from '@/utils/notifications';
import { useNow } from '@/utils/useNow';
import { LoadedSection } from './HomeSection';
import { Tile, UpcomingTile } from './UpcomingTile';
import { useLastTime } from './useLastTime';

const SHOWN = 6;
const PATIENCE = 3000;

/** News about requests for lessons. */
const hasLessonNews = (state: State) =>
  state.notification.notificationList.notifList.some(notice => isOpenLessonNotice(notice, isVMXTeacher(state)));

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
  const hasNews = useAppSelector(hasLessonNews);
  const now = useNow();

  // The news stand first. Lessons wait a moment for them, or they would move aside under a finger.
  const areNewsKnown = useAppSelector(state => state.notification.notificationList.page > 0);
  const [isPatient, setPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setPatient(false), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const isWaiting = isPatient && !areNewsKnown;

  const [isLoaded, setLoaded] = useState(false);
  const isThere = meets.length > 0 || hasNews || Boolean(onAddStudent) || isPersistent;
  const height = HEIGHT * useLastTime('upcoming', isThere || (isLoaded && !isWaiting) ? Number(isThere) : undefined, 1);
  const load = async () => {
    const isDone = await dispatch(isTeacher ? getHostUpcomingMeetList() : getParticipantUpcomingMeetList());
    if (isDone) setLoaded(true);
    return isDone;
  };
  const seeAll = () => open(isTeacher ? 'teacherLessonBookingListScreen' : 'studentLessonBookingListScreen');
  return (
    <LoadedSection
      title={labels.upcomingLessons}
      right={<Button kind="plain" title={labels.more} onPress={seeAll} />}
      load={load}
      isKnown={meets.length > 0}
      mayBeEmpty={isThere}
      isWaiting={isWaiting}
      height={height}
    >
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
        {meets.slice(0, SHOWN).map(lesson => (
          <Entry key={lesson._id} of={lesson} draw={() => <UpcomingTile lesson={lesson} now={now} />} />
        ))}
        {meets.length ? null : (
          <Touchable onPress={load} style={styles.none}>
            <Text kind="note">{messages.youHaveNoUpcomingLessons}</Text>
          </Touchable>
        )}
      </ScrollView>
    </LoadedSection>
  );
}

const HEIGHT = 104;

const styles = StyleSheet.create({
  whole: { marginHorizontal: -space.m },
  strip: { minHeight: HEIGHT, gap: space.xs, paddingTop: space.xs, paddingHorizontal: space.m },
  none: { width: 176, minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
