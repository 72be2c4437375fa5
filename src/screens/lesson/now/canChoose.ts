import type { Invited } from '@/screens/lesson/ContactsPage';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';

/** Whether a lesson can be free for this student. Whose price is fixed pays it. */
export const canBeFree = ({ canBookFreeLesson, fixedTeacherPrice }: Invited) =>
  Boolean(canBookFreeLesson) && !Number(fixedTeacherPrice);

/** Whether the lesson can be for this student. If not, the teacher is told. */
export function canChoose(student: Invited, isFree: boolean) {
  if (!isFree || canBeFree(student)) return true;
  alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
  return false;
}
