import { labels } from '@/i18n/labels';

/** Where the id of a student stands. */
export const ANYONE = -1;

/** Stands for whoever comes to a lesson that begins at once. */
export const createAnyone = () => ({
  id: ANYONE,
  FirstName: labels.anyone,
  LastName: '',
  avatarUrl: null,
  canBookFreeLesson: true,
});
