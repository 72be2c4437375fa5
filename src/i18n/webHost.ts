import { settings } from '@/constants/settings';

/** The platform's web site as people read it: without https:// and the closing slash. */
export const webHost = settings.webUrl.replace(/^https?:\/\/|\/$/g, '');
