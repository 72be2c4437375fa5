import { LESSON_TYPE } from '@/constants/values';
import type { Booking, Person, UpcomingBooking } from '@/api/lesson';
import { wayTo } from '@/utils/navigation';
import { minutesToNow } from '@/utils/time/durations';
import { hasLeft, statusOf, takesTime } from './bookingRules';

type Entry = Booking | UpcomingBooking;

/** Whom the viewer meets: the students, or the teacher. */
export function othersOf(entry: Entry, isTeacher: boolean): Person[] {
  const [firstName, lastName, avatarUrl] = isTeacher
    ? [entry.studentFirstName, entry.studentLastName, entry.studentAvatarUrl]
    : [entry.teacherFirstName, entry.teacherLastName, entry.teacherAvatarUrl];
  if (firstName || lastName || avatarUrl)
    return [{ firstName: firstName ?? '', lastName: lastName ?? '', avatarUrl: avatarUrl ?? null }];
  return guestsOf(entry).map(person =>
    'first_name' in person
      ? { firstName: person.first_name, lastName: person.last_name, avatarUrl: person.avatar_url }
      : {
          firstName: person.participantFirstName,
          lastName: person.participantLastName,
          avatarUrl: person.participantAvatarUrl,
        },
  );
}

/** Who comes to a meet, or came. Of one that is off it is who had booked it. */
function guestsOf(entry: Entry) {
  const { participants = [] } = entry;
  const guests = participants.filter(guest => !hasLeft(guest));
  const status = statusOf(entry);
  return guests.length || (status && takesTime(status)) ? guests : participants;
}

/** Leads to the details of a booked lesson, or else of a meet. */
export function wayToBooked(
  { booking_slot_id: id, meet_id: meetId }: Pick<Entry, 'booking_slot_id' | 'meet_id'>,
  isTeacher: boolean,
) {
  if (id) return wayTo(isTeacher ? 'teacherLessonBookingDetailScreen' : 'studentLessonBookingDetailScreen', { id });
  if (meetId) return wayTo('scheduledMeetDetailScreen', { meetId });
}

/** Whether it was started without a booking and still waits for one. */
export const isOpenNow = ({ lesson_type_id, booking_slot_status_id, isImmediate }: UpcomingBooking) =>
  isImmediate || (lesson_type_id === LESSON_TYPE.IMMEDIATE && !booking_slot_status_id);

/** Whether it wants the viewer's eye: it begins soon or has begun, or a teacher has to answer. */
export function isUrgent(entry: UpcomingBooking, isTeacher: boolean, now: Date) {
  const status = statusOf(entry);
  return (
    isOpenNow(entry) ||
    status === 'IP' ||
    (status === 'RQ' && isTeacher) ||
    minutesToNow(entry.start_date_time, now) <= 15
  );
}
