import { labels } from '@/i18n/labels';

/** Heads the students offered for a lesson that starts at once: it is open to anyone. Its picture is the platform's logo. */
export const createAnyone = () => ({
  learn_profile_id: -1,
  userId: -1,
  firstName: labels.anyone,
  lastName: '',
  studentAvatarUrl: null,
  canBookFreeLesson: true,
  isExploreRelationship: false,
  fixedTeacherPrice: null,
});
