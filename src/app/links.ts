import { takeLink } from '@/actions/start/launcher';
import { describe } from '@/actions/request';
import { store } from '@/store';
import { getInitialURL, onIncomingURL } from '@/utils/platform/links';
import { hasRestarted } from '@/utils/platform/restart';

/** Takes in the link that launched the app and those that arrive while it runs. Gives the function that stops it. */
export function listenToLinks() {
  const take = (url: string | null) => {
    if (url) store.dispatch(takeLink(url));
  };
  hasRestarted()
    .then(has => (has ? null : getInitialURL()))
    .then(take, error => console.warn('link:', describe(error)));
  return onIncomingURL(take);
}
