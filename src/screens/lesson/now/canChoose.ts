import type { Invited } from '@/components/people/ContactsPage';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';

/** Whether the lesson can be for this student, who is told of otherwise. */
export function canChoose({ canBookFreeLesson }: Invited, isFree: boolean) {
  if (isFree && !canBookFreeLesson) alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
  return !isFree || Boolean(canBookFreeLesson);
}
