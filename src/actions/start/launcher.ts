import type { NotificationRecord } from '@/reducers/common';
import type { Thunk } from '@/store';
import { getDeepLinkComponents, getLinkedProfile, isValidInviteMeetLink, siteOf, type DeepLink } from '@/utils/links';
import { canOpen, currentGroup, currentScene, enterGroup, isAtHome, open, refresh } from '@/utils/navigation';
import { addWindow, closeWindows } from '@/utils/openWindows';
import { openInBrowser, openURL } from '@/utils/platform/links';
import { updateCommonStates } from '@/actions/common';
import { untilSignOut } from '@/actions/request';
import { launchNotificationScreen } from '@/actions/notification/launchNotificationScreen';
import { logoutUser } from '@/actions/account/session';
import { openUpShareLesson } from '@/actions/lesson/sharedLesson';
import { getMeetDetailForModal } from '@/actions/lesson/sharedMeet';
import { openLinkedProfile } from '@/actions/people/openLinkedProfile';

const keepLink = (url: string) => updateCommonStates({ prop: 'unExecutedDeepLink', value: url });
const keepNotification = (record: NotificationRecord) =>
  updateCommonStates({ prop: 'unexecutedNotificationLaunch', value: record });

/** A link without an answer waits for the next home of the same person. */
const keepForNextTime =
  (url: string): Thunk =>
  (dispatch, getState) => {
    dispatch(keepLink(url));
    untilSignOut(() => {
      if (getState().common.unExecutedDeepLink === url) dispatch(keepLink(''));
    });
  };

const isReferral = ({ kind }: DeepLink) => kind === 'r' || kind === 'exr';
const isPasswordReset = ({ kind, key }: DeepLink) => kind === 'password' && key === 'reset';

/** Whether what arrives may lead elsewhere: not out of a call, nor away from the camera, which films on. */
const canLead = () => isAtHome() && currentScene() !== 'videoRecorderScreen';

/** A link has arrived. It opens at once where that is possible and waits where it isn't. `onLost` follows if what it leads to is asked for and no answer comes. */
export const takeLink =
  (url: string, onLost?: () => void): Thunk =>
  dispatch => {
    const link = getDeepLinkComponents(url);
    if (canLead()) return dispatch(launchDeepLinkScreen(url, onLost));
    if (isPasswordReset(link) && currentGroup() === 'preLoggedIn') {
      if (currentScene() !== 'loginScreen') enterGroup('preLoggedIn');
      open('resetPasswordTokenScreen', { token: link.token });
    } else if (isKnown(link)) dispatch(keepLink(url));
  };

/** The person has opened a notification of the phone. */
export const takeNotification =
  (record: NotificationRecord): Thunk =>
  dispatch =>
    void dispatch(canLead() ? launchNotificationScreen(record) : keepNotification(record));

/** Opens what had to wait for this screen: the login, a landing screen or the one that the camera was opened from. Answers whether there was something. */
export const launchWaiting = (): Thunk<boolean> => (dispatch, getState) => {
  const { unExecutedDeepLink: url, unexecutedNotificationLaunch: record } = getState().common;
  const launch = (action: Thunk) => {
    // The screen appears first, and nothing comes over it until then. If the user has left it, what waited waits again.
    const end = addWindow();
    setTimeout(() => {
      end();
      dispatch(action);
    }, 500);
    return true;
  };
  if (url && (canLead() || isPasswordReset(getDeepLinkComponents(url)))) {
    dispatch(keepLink(''));
    return launch(takeLink(url, () => dispatch(keepForNextTime(url))));
  }
  if (!canLead() || !record.notification_type_id) return false;
  dispatch(keepNotification({ notification_type_id: null }));
  return launch(takeNotification(record));
};

/** What each kind of link opens, beside those to a profile. */
const kinds: Record<string, (key: string, query: DeepLink['query'], url: string) => Thunk<unknown> | void> = {
  // Staff have no scene for it.
  video: (key, _, url) =>
    canOpen('watchVideoByDeepLinkScreen')
      ? open('watchVideoByDeepLinkScreen', { videoCode: key })
      : void openInBrowser(`${siteOf(url)}video/${encodeURIComponent(key)}`),
  invite: (key, query, url) =>
    isValidInviteMeetLink({ url }) ? getMeetDetailForModal({ query }) : openUpShareLesson(key),
};

const leadsToScene = (link: DeepLink) =>
  getLinkedProfile(link) !== null || (link.key !== '' && Object.hasOwn(kinds, link.kind));

/** Whether the link opens something. Services to sign in and to pay come back by links to our site, too. */
const isKnown = (link: DeepLink) => link.kind === 'start' || isPasswordReset(link) || leadsToScene(link);

/** Opens what a link of the app leads a signed-in user to. */
export const launchDeepLinkScreen =
  (url: string, onLost?: () => void): Thunk =>
  dispatch => {
    const link = getDeepLinkComponents(url);
    if (!isKnown(link)) return;
    if (link.kind === 'start') return refresh();
    closeWindows();
    const profile = getLinkedProfile(link);
    if (profile) {
      const offer = isReferral(link) ? {} : { shouldPromptAddRelation: true };
      return void dispatch(openLinkedProfile(profile, { ...offer, onLost }));
    }
    if (isPasswordReset(link)) {
      // The login opens it, once the user is out.
      dispatch(keepLink(url));
      void dispatch(logoutUser());
    } else {
      const load = kinds[link.kind](link.key, link.query, url);
      if (load) void dispatch(load);
    }
  };

/** Opens a link that stands in a text: what the app shows itself there, anything else in the browser. */
export const openLink =
  (url: string): Thunk =>
  dispatch => {
    if (leadsToScene(getDeepLinkComponents(url))) dispatch(launchDeepLinkScreen(url));
    else void openURL(url);
  };
