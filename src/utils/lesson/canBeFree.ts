import type { Contact } from '@/api/profile';

/** Whether a lesson can be free for this student. Whose price is fixed pays it. */
export const canBeFree = ({ canBookFreeLesson, fixedTeacherPrice }: Partial<Contact>) =>
  Boolean(canBookFreeLesson) && !fixedTeacherPrice;
