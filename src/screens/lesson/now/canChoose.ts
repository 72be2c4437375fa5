import type { Invited } from '@/screens/lesson/ContactsPage';
import { messages } from '@/i18n/messages';
import { canBeFree } from '@/utils/lesson/canBeFree';
import { alert } from '@/utils/platform/alert';

/** Whether the lesson can be for this student. If not, the teacher is told. */
export function canChoose(student: Invited, isFree: boolean) {
  if (!isFree || canBeFree(student)) return true;
  alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
  return false;
}
