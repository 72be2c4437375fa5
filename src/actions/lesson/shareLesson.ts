import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { share } from '@/utils/platform/share';

/** Hands on the link by which others come to a lesson or a meet. */
export const shareLesson = (url: string) =>
  void share({ message: messages.shareLesson, url, dialogTitle: labels.shareLesson });
/** No screen uses this name. */
export { shareLesson as shareMeet };
