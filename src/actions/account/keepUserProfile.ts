import type { EditedUser, UserRecord } from '@/api/user';
import { user as userSlice } from '@/reducers/user';
import type { Thunk } from '@/store';

const { setUserProfile, setUserState } = userSlice.actions;

/**
 * Takes over the user's record. What is being typed in the profile editor stays: all that differs from `known`, which is
 * the former record, or what has just been saved.
 */
export const keepUserProfile =
  (record: UserRecord, known?: EditedUser): Thunk =>
  (dispatch, getState) => {
    const { user, userToBeEdited, hasUserChanged } = getState().user;
    const typed = Object.entries(userToBeEdited).filter(
      ([prop, value]) => value !== (known ?? user)[prop as keyof UserRecord],
    );
    dispatch(setUserProfile(record));
    if (!hasUserChanged || !typed.length) return;
    dispatch(setUserState({ prop: 'userToBeEdited', value: { ...record, ...Object.fromEntries(typed) } }));
    dispatch(setUserState({ prop: 'hasUserChanged', value: true }));
  };
