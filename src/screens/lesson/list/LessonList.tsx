import { StyleSheet } from 'react-native';
import { getHostMeetAndBookingList, getParticipantMeetAndBookingList } from '@/actions/lesson/meetLists';
import type { Booking } from '@/api/lesson';
import { Text } from '@/components/basics/Text';
import { AddToCalendarButton } from './AddToCalendarButton';
import { LessonRow } from '@/components/lesson/LessonRow';
import { PagedList } from '@/components/list/PagedList';
import { pictureSize, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { othersOf, wayToBooked } from '@/utils/lesson/booked';
import { isAhead, statusOf } from '@/utils/lesson/bookingRules';
import { formatUTCToLocalMonthYear, formatUTCMomentInLine } from '@/utils/time/dates';
import { labelled } from '@/utils/punctuation';
import { useNow } from '@/utils/useNow';

/** All lessons and meets of the viewer, by months. */
export function LessonList() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const { meetList, sortingKey, page, maxPage } = useAppSelector(({ meet }) =>
    isTeacher ? meet.hostMeetList : meet.participantMeetList,
  );
  const getPage = isTeacher ? getHostMeetAndBookingList : getParticipantMeetAndBookingList;
  return (
    <PagedList
      data={meetList}
      keyExtractor={({ _id }) => _id}
      load={page => dispatch(getPage({ page }))}
      page={page}
      maxPage={maxPage}
      headingOf={(lesson, now) => formatUTCToLocalMonthYear(lesson[sortingKey], now)}
      emptyText={labels.noLessonBookingFound}
      renderItem={({ item }) => <BookedLesson lesson={item} isTeacher={isTeacher} />}
    />
  );
}

function BookedLesson({ lesson, isTeacher }: { lesson: Booking; isTeacher: boolean }) {
  const people = othersOf(lesson, isTeacher);
  const status = statusOf(lesson);
  // A meet's own screen knows its entry in the phone's calendar by this id.
  const reference_id = lesson.booking_slot_id ? lesson.reference_id : String(lesson.meet_id);
  const isToCome = isAhead(status, lesson.start_date_time, useNow());
  const booked = formatUTCMomentInLine(lesson.booking_date_time);
  return (
    <LessonRow
      {...lesson}
      people={people}
      status={status}
      note={isToCome || !booked ? null : <Text kind="caption">{labelled(labels.bookedAt, booked)}</Text>}
      onPress={wayToBooked(lesson, isTeacher)}
      controls={
        isToCome ? (
          <AddToCalendarButton lesson={{ ...lesson, reference_id }} people={people} style={styles.button} />
        ) : null
      }
      style={isToCome && styles.withButton}
    />
  );
}

const styles = StyleSheet.create({
  withButton: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
  // Below the texts.
  button: { alignSelf: 'flex-start', marginTop: -space.m, marginLeft: pictureSize.m + 2 * space.m - space.s },
});
