import { listen, standIn } from './standIn';

/** Opens the link in a tab of its own, or in the program that knows it. Answers whether that was possible. */
export async function openURL(url: string) {
  const scheme = url.split(':')[0].toLowerCase();
  if (scheme === 'http' || scheme === 'https') window.open(url, '_blank', 'noopener');
  else if (scheme === 'mailto' || scheme === 'tel') window.location.href = url;
  else {
    console.warn(`Don't know how to open URI: ${scheme}`);
    return false;
  }
  return true;
}

/** Opens a page of our own site. */
export const openInBrowser = openURL;

/** The link that launched the app, if one did. */
export const getInitialURL = async () => standIn.launchLink;

/** Links that arrive while the app runs. Gives the function that stops listening. */
export const onIncomingURL = (listener: (url: string) => void) => listen('link', listener);

/** Opens the mail program with a message begun. */
export const writeMail = (to: string, subject: string) =>
  openURL(`mailto:${to}?subject=${encodeURIComponent(subject)}`);
