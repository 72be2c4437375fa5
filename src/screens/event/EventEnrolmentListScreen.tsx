import { getEventEnrolments, isSubmitted } from '@/actions/event/enrolment';
import type { EventEnrolment } from '@/api/event';
import { SubmissionMark } from '@/components/exam/SubmissionMark';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { useSeen } from '@/components/screen/useSeen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';
import { getAgeGroupString } from '@/utils/time/ages';
import { formatMonthYear, formatShortDateNaturalSpace } from '@/utils/time/dates';
import { bracketed, labelled } from '@/utils/punctuation';

/** The events that the user, or a teacher's students, have enrolled in. */
export function EventEnrolmentListScreen() {
  const dispatch = useAppDispatch();
  const enrolments = useAppSelector(state => state.event.eventEnrolmentList);
  useSeen(
    'event',
    enrolments.map(({ id }) => id),
  );
  return (
    <Screen title={labels.eventEnrolments} canScroll={false}>
      <PagedList
        data={enrolments}
        load={() => dispatch(getEventEnrolments())}
        headingOf={({ enrolmentDateTime }, now) => formatMonthYear(enrolmentDateTime, now)}
        emptyIcon="event"
        emptyText={messages.youHaveNotEnrolIntoAnyEvents}
        renderItem={({ item }) => <EventEnrolmentItem enrolment={item} />}
      />
    </Screen>
  );
}

function EventEnrolmentItem({ enrolment }: { enrolment: EventEnrolment }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { id, eventName, subEventName, musicGroupName, ageLower, ageUpper, ageGroupName } = enrolment;
  const isDone = isSubmitted(enrolment);
  return (
    <ListRow
      title={bracketed(eventName, subEventName)}
      notes={[
        isTeacher && labelled(labels.candidateName, formatName(enrolment.firstName, enrolment.lastName)),
        musicGroupName,
        labelled(labels.ageGroup, getAgeGroupString(ageLower, ageUpper, ageGroupName)),
        labelled(labels.enrolmentDate, formatShortDateNaturalSpace(enrolment.enrolmentDateTime)),
      ]}
      value={<SubmissionMark isSubmitted={isDone} />}
      onPress={isDone ? undefined : () => open('editEventEnrolmentScreen', { eventEnrolmentId: id })}
    />
  );
}
