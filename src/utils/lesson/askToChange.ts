import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import type { NextStep } from './bookingRules';

/** Asks what has to be asked before the status of a lesson or meet changes. */
export function askToChange({ change, asks }: Pick<NextStep, 'change' | 'asks'>, goOn: () => void) {
  if (!asks) return goOn();
  const [title, text, deed = title] = asks;
  confirm(labels[title], messages[text], goOn, { yes: labels[deed], isDestructive: change !== 'complete' });
}
