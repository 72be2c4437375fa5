import { labels } from '@/i18n/labels';
import { alert } from './platform/alert';

type Answers = { yes?: string; no?: string; onNo?: () => void; isDestructive?: boolean };

/** Asks a question and goes on after a yes. Its button names the deed: by the title, unless that is something else. */
export const confirm = (
  title: string,
  text: string,
  onYes: () => void,
  { yes = title || labels.yes, no = labels.no, onNo, isDestructive = false }: Answers = {},
) =>
  alert(title, text, [
    { text: no, style: 'cancel', onPress: onNo },
    { text: yes, style: isDestructive ? 'destructive' : 'default', onPress: onYes },
  ]);
