import { inCurrentLanguage } from './language';
import { en } from './labels/en';
import { zhHans } from './labels/zhHans';
import { zhHant } from './labels/zhHant';

export const labelTables = { en: en, 'zh-CN': zhHans, 'zh-TW': zhHant };

/** The short texts in the app's language. */
export const labels = inCurrentLanguage(labelTables);
