import { getHostedMeetSchedules } from '@/actions/lesson/offers';
import type { HostedMeetSchedule } from '@/api/meet';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { useSeen } from '@/components/screen/useSeen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { OfferRow } from './OfferRow';

/** The lessons and meets that a teacher offers. */
export function HostedMeetScheduleListScreen() {
  const dispatch = useAppDispatch();
  const offers = useAppSelector(state => state.meet.hostedMeetSchedules.list);
  useSeen(
    'offer',
    offers.map(({ _id }) => _id),
  );
  return (
    <Screen title={labels.myLessons} canScroll={false}>
      <PagedList
        data={offers}
        keyExtractor={({ _id }) => _id}
        load={() => dispatch(getHostedMeetSchedules())}
        emptyText={messages.youHaveNotCreatedAnyLesson}
        emptyIcon="event"
        emptyAction={{ title: labels.createLesson, onPress: () => open('createMeetScheduleScreen') }}
        renderItem={({ item }) => (
          <OfferRow offer={{ ...item, fee: item.pricePerDuration, isListed: true }} onPress={wayToEdit(item)} />
        )}
      />
    </Screen>
  );
}

function wayToEdit({ type, lesson_id: lessonId, meet_schedule_id: meetScheduleId }: HostedMeetSchedule) {
  if (type === 'l' && lessonId) return () => open('teacherEditLessonScreen', { lessonId });
  if (type === 'ms' && meetScheduleId) return () => open('editMeetScheduleScreen', { meetScheduleId });
}
