import { setLanguage } from '@/i18n/language';
import { getInterfaceLanguage } from '@/utils/platform/locale';

const phone = getInterfaceLanguage();

// Imported before anything that reads a text: initial states hold texts too.
setLanguage(/zh-(TW|Hant)/.test(phone) ? 'zh-TW' : phone.includes('zh') ? 'zh-CN' : 'en');
