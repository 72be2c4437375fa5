import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { STRING } from '@/constants/values';

/** The session's token in the phone's keychain. */
export const readToken = () => getItemAsync(STRING.TOKEN);
// An answer with a new token may arrive just after the phone was locked.
export const saveToken = (token: string) =>
  setItemAsync(STRING.TOKEN, token, { keychainAccessible: AFTER_FIRST_UNLOCK });
export const removeToken = () => deleteItemAsync(STRING.TOKEN);
