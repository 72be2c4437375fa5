import { StyleSheet, View } from 'react-native';
import {
  getParticipantBookingsForCalendarListing,
  getTeachLessonSlotsAndMeetSchedules,
} from '@/actions/lesson/meetLists';
import type { Booking } from '@/api/lesson';
import type { OwnSlot } from '@/api/meet';
import { CornerSign } from '@/components/basics/CornerSign';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { LessonRow } from '@/components/lesson/LessonRow';
import { Agenda } from '@/screens/lesson/Agenda';
import { Avatar } from '@/components/people/Avatar';
import { Await } from '@/components/screen/Await';
import { COLOR, INPUT, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { othersOf, wayToBooked } from '@/utils/lesson/booked';
import { statusOf } from '@/utils/lesson/bookingRules';
import type { FreeTime } from '@/utils/lesson/freeTimes';
import { isOn, timetableOf } from '@/utils/lesson/timetable';
import { open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { formatTimeSpan } from '@/utils/time/dates';
import { labelled } from '@/utils/punctuation';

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
        isMarked={({ booking }) => Boolean(booking && isOn(booking))}
        beginsWithMonth
        renderItem={entry =>
          entry.booking ? (
            <LessonRow
              {...entry.booking}
              hidesDay
              isCard
              people={othersOf(entry.booking, isTeacher)}
              status={statusOf(entry.booking)}
              note={nameOf(entry.booking) ? <Text kind="note">{nameOf(entry.booking)}</Text> : null}
              onPress={wayToBooked(entry.booking, isTeacher)}
              style={[styles.entry, styles.booked, { borderColor: colorOf(entry.booking) }]}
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
  const student = !isRest && formatName(slot.studentFirstName, slot.studentLastName);
  return (
    <MaybeTouchable onPress={isRest ? undefined : wayToOffer(slot)} style={[styles.entry, styles.open]}>
      {student ? (
        <View>
          <Avatar name={student} uri={slot.studentAvatarUrl} />
          {slot.crid ? <CornerSign icon="chat" color={INPUT.EDIT_BLUE} /> : null}
        </View>
      ) : null}
      <View style={styles.texts}>
        {!isRest && nameOf(slot) ? <Text kind="note">{nameOf(slot)}</Text> : null}
        <Text kind="note">{formatTimeSpan(start, end)}</Text>
        {student ? <Text kind="note">{labelled(labels.lessonCreatedFor, student)}</Text> : null}
      </View>
    </MaybeTouchable>
  );
}

function wayToOffer({ slot_type, lesson_id, meet_schedule_id }: OwnSlot) {
  if (slot_type === 's' && lesson_id) return () => open('teacherEditLessonScreen', { lessonId: lesson_id });
  if (slot_type === 'ms' && meet_schedule_id)
    return () => open('editMeetScheduleScreen', { meetScheduleId: meet_schedule_id });
}

const colorOf = (booking: Booking) => {
  const status = statusOf(booking);
  return status ? COLOR.LESSON_STATUS_COLOR[status] : undefined;
};

const styles = StyleSheet.create({
  entry: { borderRadius: radius.m, overflow: 'hidden' },
  booked: { borderLeftWidth: 4, backgroundColor: COLOR.LIGHT_BLUE },
  // Quieter than what is booked.
  open: {
    minHeight: TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    backgroundColor: COLOR.WHITE,
  },
  texts: { flex: 1 },
});
