export { StatusBar } from 'react-native';

const none = {};

/** What the scenes have to know of it. */
export const useStatusBarOptions = () => none;
