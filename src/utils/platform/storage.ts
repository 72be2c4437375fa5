import AsyncStorage from '@react-native-async-storage/async-storage';

/** What the phone keeps between launches, as texts by key. */
export const readItem = (key: string) => AsyncStorage.getItem(key);
export const saveItem = (key: string, value: string) => AsyncStorage.setItem(key, value);
export const removeItem = (key: string) => AsyncStorage.removeItem(key);
export const getItemKeys = () => AsyncStorage.getAllKeys();
/** Removes everything with this word in its key. */
export const removeItemsOf = async (word: string) => {
  const keys = await getItemKeys();
  await Promise.all(keys.filter(key => key.includes(word)).map(removeItem));
};
