import { teacherGetOwnLessonList } from '@/actions/lesson/offers';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { OfferRow } from './OfferRow';

/** The lessons that a teacher has offered, also those that nobody sees now. */
export function TeacherEditLessonListScreen() {
  const dispatch = useAppDispatch();
  return (
    <Screen title={labels.myLessons} canScroll={false}>
      <PagedList
        data={useAppSelector(state => state.lesson.teacherOwnLessonList)}
        load={() => dispatch(teacherGetOwnLessonList())}
        emptyText={messages.youHaveNotCreatedAnyLesson}
        emptyIcon="event"
        renderItem={({ item }) => (
          <OfferRow
            offer={{ ...item, fee: item.price, perMinutes: item.duration, isListed: item.lesson_status_id === 1 }}
            onPress={() => open('teacherEditLessonScreen', { lessonId: item.id })}
          />
        )}
      />
    </Screen>
  );
}
