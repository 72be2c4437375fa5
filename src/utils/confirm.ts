import { labels } from '@/i18n/labels';
import { alert } from './platform/alert';

type Answers = { yes?: string; no?: string; onNo?: () => void; isDestructive?: boolean };

/** Asks a question and goes on after a yes. */
export const confirm = (
  title: string,
  text: string,
  onYes: () => void,
  { yes = labels.ok, no = labels.cancel, onNo, isDestructive = false }: Answers = {},
) =>
  alert(title, text, [
    { text: no, style: 'cancel', onPress: onNo },
    { text: yes, style: isDestructive ? 'destructive' : 'default', onPress: onYes },
  ]);
