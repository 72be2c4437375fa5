import AsyncStorage from '@react-native-async-storage/async-storage';

/** What the phone keeps between launches, as texts by key. */
export const readItem = (key: string) => AsyncStorage.getItem(key);
export const saveItem = (key: string, value: string) => AsyncStorage.setItem(key, value);
export const removeItem = (key: string) => AsyncStorage.removeItem(key);
export const getItemKeys = () => AsyncStorage.getAllKeys();
