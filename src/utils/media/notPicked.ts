import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';

/** Tells that what somebody has chosen can't be had or read: `await pickPicture('album').catch(notPicked)`. */
export function notPicked(error: unknown) {
  console.warn('not picked:', error);
  alert(labels.error, messages.somethingWrong);
}
