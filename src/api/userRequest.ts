import { only, platform, returns } from './endpoint';

/** `selectedIndex` is 0 to learn the subjects, 1 to teach them, 2 for a trial call. */
export type UserRequest = { subjects: string; description: string; selectedIndex: 0 | 1 | 2 };

export const sendUserRequest = platform.post(
  'request-subject',
  only<UserRequest>({ subjects: true, description: true, selectedIndex: true }),
  returns<unknown>,
);
