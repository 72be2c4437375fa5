import { STRING } from '@/constants/values';

/** A browser has no keychain. */
const item = (name: string) => ({
  read: async () => localStorage.getItem(`credentials/${name}`),
  save: async (text: string) => localStorage.setItem(`credentials/${name}`, text),
  remove: async () => localStorage.removeItem(`credentials/${name}`),
});

/** The session's token. */
export const { read: readToken, save: saveToken, remove: removeToken } = item(STRING.TOKEN);

/** Sessions that have ended here, and of which the server hasn't heard that. */
export const endedSessions = item('endedSessions');

/** What was opened as the app began anew: a link may reset a password. */
export const openedAtRestart = item('openedAtRestart');

/** Nothing is encrypted here. */
export const isUndecipherable = (_failure: unknown) => false;
