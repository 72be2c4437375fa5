import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { utcDay } from '@/utils/time/day';
import { formatName } from '@/utils/people/names';
import { leadToSettings } from '@/utils/leadToSettings';
import { alert } from '@/utils/platform/alert';
import { addEvent, openEvent } from '@/utils/platform/calendar';
import { readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { bracketed } from '@/utils/punctuation';

/** A lesson with the name of the student or the teacher. */
type Lesson = {
  reference_id: string;
  firstName: string | null;
  lastName: string | null;
  start_date_time: string;
  end_date_time: string;
};

/** Under which the event of a lesson is noted. */
const keyOf = (referenceId: string) => `${STRING.AS_KEY.LESSON_EVENT}@${referenceId}`;

/** Puts the lesson into the phone's calendar. One that is there already can be opened. */
export async function addToCalendar(lesson: Lesson, isStudent: boolean) {
  try {
    const eventId = await readItem(keyOf(lesson.reference_id));
    if (!eventId) return await newToCalender(eventOf(lesson, isStudent), lesson.reference_id);
    const edit = () => void editCalendar({ eventId }, lesson.reference_id);
    confirm(labels.editCalendar, messages.editLessonEventCalendar, edit, { yes: labels.edit });
  } catch (failure) {
    tell(failure);
  }
}

const eventOf = ({ firstName, lastName, start_date_time, end_date_time }: Lesson, isStudent: boolean) => ({
  title: `${labels.lumarisLesson} - ${bracketed(formatName(firstName, lastName), isStudent ? labels.student : labels.teacher)}`,
  startDate: utcDay(start_date_time).toDate(),
  endDate: utcDay(end_date_time).toDate(),
});

async function newToCalender(event: ReturnType<typeof eventOf>, referenceId: string) {
  const eventId = await addEvent(event);
  if (!eventId) return;
  alert('', messages.addedCalendar);
  await saveItem(keyOf(referenceId), eventId);
}

async function editCalendar({ eventId }: { eventId: string }, referenceId: string) {
  try {
    const outcome = await openEvent(eventId);
    if (outcome === 'lost') alert(labels.cannotBeFound, messages.lessonEventLost);
    if (outcome !== 'kept') await removeItem(keyOf(referenceId));
  } catch (failure) {
    tell(failure);
  }
}

function tell(failure: unknown) {
  if (failure instanceof Error && failure.message === 'permissionNotGranted')
    return leadToSettings('', messages.enableCalendar);
  console.warn('calendar:', failure);
  alert(labels.addToCalendar, messages.somethingWrong);
}
