import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';

/** Tells a basic account that what it has pressed needs a full one, and leads there. */
export const askToCompleteProfile = (title = '') => alert(title, messages.completeProfile, [
  { text: labels.cancel, style: 'cancel' },
  { text: labels.ok, onPress: () => open('accountUpgradeChooseRoleScreen') },
]);
