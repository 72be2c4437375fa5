import { setLanguage } from '@/i18n/language';

// A file of its own, so that it runs before any text is read.
setLanguage(new URLSearchParams(location.search).get('lang') ?? 'en');
