import type { Booking, Person, UpcomingBooking } from '@/api/lesson';
import { wayTo } from '@/utils/navigation';

type Entry = Booking | UpcomingBooking;

/** Whom the viewer meets: the students, or the teacher. */
export function othersOf(entry: Entry, isTeacher: boolean): Person[] {
  const [firstName, lastName, avatarUrl] = isTeacher
    ? [entry.studentFirstName, entry.studentLastName, entry.studentAvatarUrl]
    : [entry.teacherFirstName, entry.teacherLastName, entry.teacherAvatarUrl];
  if (firstName || lastName || avatarUrl)
    return [{ firstName: firstName ?? '', lastName: lastName ?? '', avatarUrl: avatarUrl ?? null }];
  return (entry.participants ?? []).map(person =>
    'first_name' in person
      ? { firstName: person.first_name, lastName: person.last_name, avatarUrl: person.avatar_url }
      : {
          firstName: person.participantFirstName,
          lastName: person.participantLastName,
          avatarUrl: person.participantAvatarUrl,
        },
  );
}

/** Leads to the details of a booked lesson, or else of a meet. */
export function wayToBooked(
  { booking_slot_id: id, meet_id: meetId }: Pick<Entry, 'booking_slot_id' | 'meet_id'>,
  isTeacher: boolean,
) {
  if (id) return wayTo(isTeacher ? 'teacherLessonBookingDetailScreen' : 'studentLessonBookingDetailScreen', { id });
  if (meetId) return wayTo('scheduledMeetDetailScreen', { meetId });
}
