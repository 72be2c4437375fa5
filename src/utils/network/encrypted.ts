import { settings } from '@/constants/settings';

const thisMachine = /^\w+:\/\/(localhost|127(\.\d+){3}|\[::1\])([:/]|$)/i;

/**
 * An address whose connections are encrypted, unless they end on this machine or at the stand-in server, or on a port of
 * their own: there a server speaks only what its address says.
 */
export const encrypted = (url: string) =>
  thisMachine.test(url) || url.startsWith(settings.standInUrl)
    ? url
    : url.replace(/^(http|ws):(?!\/\/[^/]*:\d)/i, '$1s:');
