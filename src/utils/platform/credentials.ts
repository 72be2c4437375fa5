import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { STRING } from '@/constants/values';

const item = (name: string) => ({
  read: () => getItemAsync(name),
  // An answer with a new token may arrive just after the phone was locked.
  save: (text: string) => setItemAsync(name, text, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  remove: () => deleteItemAsync(name),
});

/** The session's token in the phone's keychain. */
export const { read: readToken, save: saveToken, remove: removeToken } = item(STRING.TOKEN);

/** Sessions that have ended here, and of which the server hasn't heard that. */
export const endedSessions = item('endedSessions');

/** What was opened as the app began anew: a link may reset a password. */
export const openedAtRestart = item('openedAtRestart');

/** Whether what the keychain holds is lost for good, as after a backup from another phone: nobody can do anything about it. */
export const isUndecipherable = (failure: unknown) => (failure as { code?: string }).code === 'ERR_DECRYPT';
