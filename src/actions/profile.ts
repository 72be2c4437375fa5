import { getMyNotifyOption, type Contact } from '@/api/profile';
import type { Thunk } from '@/store';
import { describe, wait } from './request';

/** The students whom a teacher can tell of a lesson, or null if they can't be loaded. */
export const getNotifyOption = (): Thunk<Promise<Contact[] | null>> => async dispatch => {
  try {
    return (await dispatch(wait(getMyNotifyOption()))).contacts;
  } catch (error) {
    console.warn('not loaded:', describe(error));
    return null;
  }
};
