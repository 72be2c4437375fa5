import { labels } from '@/i18n/labels';
import { confirm } from './confirm';
import { openSettingsPage } from './platform/settingsPage';

/** Tells of a permission that the person has refused, and leads to where it can still be given. */
export const leadToSettings = (title: string, text: string) =>
  confirm(title, text, () => void openSettingsPage(), { yes: labels.openSettings, no: labels.notNow });
