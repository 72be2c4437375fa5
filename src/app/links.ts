import { takeLink } from '@/actions/start/launcher';
import { describe, orNull } from '@/actions/request';
import { store } from '@/store';
import { getInitialURL, onIncomingURL } from '@/utils/platform/links';
import { takeOpened } from '@/utils/platform/restart';
import { openPush } from './push';
import { restartAbroad } from './restartAbroad';

/** Takes in the link that launched the app and those that arrive while it runs. Gives the function that stops it. */
export function listenToLinks() {
  // Without a link, too: Android begins the app's window anew in another language, and leaves what runs in it as it is.
  const take = (url?: string | null) => {
    if (!restartAbroad({ url }) && url) store.dispatch(takeLink(url));
  };
  const begin = async () => {
    const opened = await takeOpened().catch(orNull);
    if (opened?.push) openPush(opened.push);
    take(opened ? opened.url : await getInitialURL());
  };
  begin().catch(error => console.warn('link:', describe(error)));
  return onIncomingURL(take);
}
