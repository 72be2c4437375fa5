import { StyleSheet } from 'react-native';
import {
  getParticipantBookingsForCalendarListing,
  getTeachLessonSlotsAndMeetSchedules,
} from '@/actions/lesson/meetLists';
import type { OwnSlot } from '@/api/meet';
import { Text } from '@/components/basics/Text';
import { LessonRow } from '@/components/lesson/LessonRow';
import { Agenda } from '@/screens/lesson/Agenda';
import { ListRow } from '@/components/list/ListRow';
import { Avatar } from '@/components/people/Avatar';
import { Await } from '@/components/screen/Await';
import { COLOR, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { othersOf, wayToBooked } from '@/utils/lesson/booked';
import { statusOf } from '@/utils/lesson/bookingRules';
import type { FreeTime } from '@/utils/lesson/freeTimes';
import { timetableOf } from '@/utils/lesson/timetable';
import { open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { formatTimeSpan } from '@/utils/time/dates';
import { labelled } from '@/utils/words';

const PRACTICE = 1;
const nameOf = ({ lesson_type_id, name }: { lesson_type_id?: number | null; name?: string | null }) =>
  lesson_type_id === PRACTICE ? labels.practiceLesson : name;

/** The lessons and meets of the viewer day by day, and between them what a teacher still offers. */
export function Timetable() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const known = useAppSelector(state => state.meet.myMeetTimetable);
  const load = isTeacher ? getTeachLessonSlotsAndMeetSchedules : getParticipantBookingsForCalendarListing;
  return (
    <Await isThere={known.isLoaded} mayBeOld load={() => dispatch(load())}>
      <Agenda
        items={timetableOf(known)}
        renderItem={entry =>
          entry.booking ? (
            <LessonRow
              {...entry.booking}
              hidesDay
              people={othersOf(entry.booking, isTeacher)}
              status={statusOf(entry.booking)}
              note={nameOf(entry.booking) ? <Text kind="note">{nameOf(entry.booking)}</Text> : null}
              onPress={wayToBooked(entry.booking, isTeacher)}
              style={[styles.entry, styles.booked]}
            />
          ) : (
            <OpenTime time={entry} />
          )
        }
      />
    </Await>
  );
}

/** Leads to where the teacher changes the offer. What a booking has left of one says its time alone. */
function OpenTime({ time: { start, end, slot, isRest } }: { time: FreeTime<OwnSlot> }) {
  if (isRest) return <ListRow title={formatTimeSpan(start, end)} style={styles.entry} />;
  const student = formatName(slot.studentFirstName, slot.studentLastName);
  return (
    <ListRow
      picture={student ? <Avatar name={student} uri={slot.studentAvatarUrl} /> : null}
      title={formatTimeSpan(start, end)}
      notes={[nameOf(slot), student && labelled(labels.lessonCreatedFor, student)]}
      onPress={wayToOffer(slot)}
      style={styles.entry}
    />
  );
}

function wayToOffer({ slot_type, lesson_id, meet_schedule_id }: OwnSlot) {
  if (slot_type === 's' && lesson_id) return () => open('teacherEditLessonScreen', { lessonId: lesson_id });
  if (slot_type === 'ms' && meet_schedule_id)
    return () => open('editMeetScheduleScreen', { meetScheduleId: meet_schedule_id });
}

const styles = StyleSheet.create({
  entry: { borderRadius: radius.m, overflow: 'hidden' },
  booked: { backgroundColor: COLOR.LIGHT_BLUE },
});
