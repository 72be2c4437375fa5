import { labels } from '@/i18n/labels';

/** Stands for whoever comes to a lesson that begins at once. */
export const createAnyone = () => ({
  id: -1,
  FirstName: labels.anyone,
  LastName: '',
  avatarUrl: null,
  canBookFreeLesson: true,
});
