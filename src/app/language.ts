import { setLanguage } from '@/i18n/language';
import { getInterfaceLanguage } from '@/utils/platform/locale';

// Imported before anything that reads a text: initial states hold texts too.
setLanguage(getInterfaceLanguage());
