import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { open } from '@/utils/navigation';

/** Tells a basic account that what it has pressed needs a full one, and leads there. `goOn` follows once it is one. */
export const askToCompleteProfile = (title = '', text: string = messages.completeProfile, goOn?: () => void) =>
  confirm(title, text, () => open('accountUpgradeChooseRoleScreen', { goOn }), {
    yes: labels.upgradeAccount,
    no: labels.cancel,
  });
