import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { utcDay } from '@/utils/time/day';
import { formatName } from '@/utils/people/names';
import { offerSettings } from '@/utils/offerSettings';
import { alert } from '@/utils/platform/alert';
import { addEvent, openEvent } from '@/utils/platform/calendar';
import { readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { bracketed } from '@/utils/words';

/** A lesson with the name of the other person. */
type Lesson = {
  reference_id: string;
  firstName: string | null;
  lastName: string | null;
  start_date_time: string;
  end_date_time: string;
};

/** Puts the lesson into the phone's calendar. One that is there already can be opened. */
export async function addToCalendar(lesson: Lesson, isTeacher: boolean) {
  const key = `${STRING.AS_KEY.LESSON_EVENT}@${lesson.reference_id}`;
  try {
    const eventId = await readItem(key);
    if (!eventId) return await createEvent(lesson, isTeacher, key);
    confirm(labels.editCalendar, messages.editLessonEventCalendar, () => void editEvent(eventId, key), {
      yes: labels.edit,
    });
  } catch (failure) {
    tell(failure);
  }
}

async function createEvent(
  { firstName, lastName, start_date_time, end_date_time }: Lesson,
  isTeacher: boolean,
  key: string,
) {
  const eventId = await addEvent({
    title: `${labels.lumarisLesson} - ${bracketed(formatName(firstName, lastName), isTeacher ? labels.student : labels.teacher)}`,
    startDate: utcDay(start_date_time).toDate(),
    endDate: utcDay(end_date_time).toDate(),
  });
  if (!eventId) return;
  alert('', messages.addedCalendar);
  await saveItem(key, eventId);
}

async function editEvent(eventId: string, key: string) {
  try {
    const outcome = await openEvent(eventId);
    if (outcome === 'lost') alert(labels.cannotBeFound, messages.lessonEventLost);
    if (outcome !== 'kept') await removeItem(key);
  } catch (failure) {
    tell(failure);
  }
}

function tell(failure: unknown) {
  if (failure instanceof Error && failure.message === 'permissionNotGranted')
    return offerSettings('', messages.enableCalendar);
  console.warn('calendar:', failure);
  alert(labels.addToCalendar, messages.somethingWrong);
}
