import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const copyText = (text: string) => setStringAsync(text);
export const getCopiedText = () => getStringAsync();
