import type { UserRecord } from '@/api/user';
import { user as userSlice } from '@/reducers/user';
import type { Thunk } from '@/store';

const { setUserProfile, setUserState } = userSlice.actions;

/** Takes over the user's record. What is being typed in the profile editor stays. */
export const keepUserProfile =
  (record: UserRecord): Thunk =>
  (dispatch, getState) => {
    const { user, userToBeEdited, hasUserChanged } = getState().user;
    const typed = Object.entries(userToBeEdited).filter(([prop, value]) => value !== user[prop as keyof UserRecord]);
    dispatch(setUserProfile(record));
    if (!hasUserChanged) return;
    dispatch(setUserState({ prop: 'userToBeEdited', value: { ...record, ...Object.fromEntries(typed) } }));
    dispatch(setUserState({ prop: 'hasUserChanged', value: true }));
  };
