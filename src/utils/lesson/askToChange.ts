import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import type { Question } from './bookingRules';

/** Asks what has to be asked before the status of a lesson or meet changes. */
export function askToChange({ asks }: { asks?: Question }, change: () => void) {
  if (asks) confirm(labels[asks[0]], messages[asks[1]], change);
  else change();
}
