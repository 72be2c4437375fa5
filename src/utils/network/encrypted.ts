import { settings } from '@/constants/settings';

const thisMachine = /^\w+:\/\/(localhost|127(\.\d+){3}|\[::1\])([:/]|$)/i;

/** An address whose connections are encrypted, unless they end on this machine or at the stand-in server. */
export const encrypted = (url: string) =>
  thisMachine.test(url) || url.startsWith(settings.standInUrl) ? url : url.replace(/^(http|ws):/i, '$1s:');
