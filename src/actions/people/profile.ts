import { getMyNotifyOption, searchStudents, type Contact } from '@/api/profile';
import type { Thunk } from '@/store';
import { orNull, wait } from '@/actions/request';

/** The students whom a teacher can tell of a lesson, or null if they can't be loaded. */
export const getNotifyOption = (): Thunk<Promise<Contact[] | null>> => async dispatch => {
  const answer = await dispatch(wait(getMyNotifyOption())).catch(orNull);
  return answer && answer.contacts;
};

/** All students of the platform, for a teacher to add one. */
export const searchStudentsByName = async (args: Parameters<typeof searchStudents>[0]) =>
  (await searchStudents(args)).students;
