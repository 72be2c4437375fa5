import { useState } from 'react';
import type { Invited } from '@/components/people/ContactsPage';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';

/** The students chosen for a new lesson. */
export function useStudents(first: Invited[] = []) {
  const [students, choose] = useState(first);
  return {
    students,
    choose,
    /** Whether all of them may book it free. If not, the choice begins anew. */
    canBeFree: () => {
      if (students.every(({ canBookFreeLesson }) => canBookFreeLesson)) return true;
      choose([]);
      alert('', messages.someOfYourStudentsAreUnableToBookFreeLessonFromYou);
      return false;
    },
  };
}
