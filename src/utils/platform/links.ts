import { Linking } from 'react-native';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { alert } from './alert';
import { copyText } from './clipboard';
import { os } from './device';

/** By these links payment services come back to the app. They aren't for the person. */
const isPaymentReturn = (url: string) =>
  url.startsWith(`${STRING.PAYPAL_URL_SCHEME}:`) || url.startsWith(`${STRING.ALIPAY_URL_SCHEME}:`);

/** Opens the link in the app that knows it. Answers whether there was one. */
export async function openURL(url: string) {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    console.warn(`Don't know how to open URI: ${url.split(':')[0]}`);
    return false;
  }
}

/** Opens a page of our own site in the phone's browser. By `openURL` Android would give its link back to the app. */
export async function openInBrowser(url: string) {
  try {
    const { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } = await import('expo-web-browser');
    const browserPackage =
      os === 'android' ? (await getCustomTabsSupportingBrowsersAsync()).preferredBrowserPackage : undefined;
    await openBrowserAsync(url, { browserPackage });
  } catch {
    console.warn('There is no browser.');
  }
}

/** The link that launched the app, if one did. */
export async function getInitialURL() {
  const url = await Linking.getInitialURL();
  return url && !isPaymentReturn(url) ? url : null;
}

/** Links that arrive while the app runs. Gives the function that stops listening. */
export function onIncomingURL(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (!isPaymentReturn(url)) listener(url);
  });
  return () => subscription.remove();
}

/** Opens the mail app with a message begun. On a phone without one the address can be copied. */
export async function writeMail(to: string, subject: string) {
  if (await openURL(`mailto:${to}?subject=${encodeURIComponent(subject)}`)) return;
  alert(labels.email, to, [{ text: labels.copy, onPress: () => void copyText(to) }, { text: labels.ok }]);
}
