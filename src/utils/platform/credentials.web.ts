import { STRING } from '@/constants/values';

const key = `credentials/${STRING.TOKEN}`;

/** The session's token. A browser has no keychain. */
export const readToken = async () => localStorage.getItem(key);
export const saveToken = async (token: string) => localStorage.setItem(key, token);
export const removeToken = async () => localStorage.removeItem(key);
