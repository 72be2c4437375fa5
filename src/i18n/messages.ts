import { inCurrentLanguage } from './language';
import { en } from './messages/en';
import { zhHans } from './messages/zhHans';
import { zhHant } from './messages/zhHant';

export const messageTables = { en: en, 'zh-CN': zhHans, 'zh-TW': zhHant };

/** The sentences in the app's language. */
export const messages = inCurrentLanguage(messageTables);

/** The keys of single sentences. */
export type MessageKey = Exclude<keyof typeof messages, 'weChatNotInstalled' | 'conference'>;
