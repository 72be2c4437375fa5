import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { STRING } from '@/constants/values';

/** The session's token in the phone's keychain. */
export const readToken = () => getItemAsync(STRING.TOKEN);
export const saveToken = (token: string) => setItemAsync(STRING.TOKEN, token);
export const removeToken = () => deleteItemAsync(STRING.TOKEN);
