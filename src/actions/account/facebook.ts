import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { leadToSettings } from '@/utils/leadToSettings';
import { getFacebookToken } from '@/utils/platform/social';
import { TrackingRefused } from '@/utils/platform/trackingRefused';

/** What Facebook vouches with, or null if the person gave up or has to allow it first. */
export async function askFacebook() {
  try {
    return await getFacebookToken();
  } catch (error) {
    if (!(error instanceof TrackingRefused)) throw error;
    leadToSettings(labels.connectWithFb, messages.facebookNeedsTracking);
    return null;
  }
}
