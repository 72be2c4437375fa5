import { useState } from 'react';
import type { Invited } from '@/screens/lesson/ContactsPage';
import type { SceneProps } from '@/utils/navigation';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';

/** Whether all students may book a free lesson, as far as that is known yet. If not, the choice begins anew. */
export function canBookFree(students: readonly Invited[], choose: (students: Invited[]) => void) {
  if (students.every(({ canBookFreeLesson }) => canBookFreeLesson !== false)) return true;
  choose([]);
  alert('', messages.someOfYourStudentsAreUnableToBookFreeLessonFromYou);
  return false;
}

/** The student who has asked for a lesson, as far as the request tells. */
export const askedBy = ({
  fromUser,
  lessonRequest,
}: SceneProps<'createLessonScreen'>['route']['params']): Invited | undefined =>
  fromUser && {
    id: fromUser.ID,
    FirstName: lessonRequest?.studentFirstName,
    LastName: lessonRequest?.studentLastName,
    avatarUrl: lessonRequest?.studentAvatarUrl,
  };

/** The students chosen for a new lesson. */
export function useStudents(first: Invited[] = []) {
  const [students, choose] = useState(first);
  return { students, choose, canBeFree: () => canBookFree(students, choose) };
}
