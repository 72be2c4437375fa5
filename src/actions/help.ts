import { getEndpointUrlWithLang } from '@/api/client';
import { Environment } from '@/api/environment';
import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { open } from '@/utils/navigation';
import { appVersion } from '@/utils/platform/device';
import { openURL, writeMail } from '@/utils/platform/links';
import { inLine } from '@/utils/punctuation';

/** The chat with the platform's administrators. */
export const launchAdminChatRoomScreen = () => open('chatListScreen', { shouldLaunchAdmin: true });

/** Begins a mail that tells the support of a fault. */
export const writeIssueReport = () =>
  void writeMail(settings.supportEmail, `[${labels.lumarisApp}] ${labels.emailSubjectIssueReport}`);

export function launchHelpScreen() {
  const groups = [
    [
      { title: labels.tutorial, picture: 'slideshow', onPress: () => open('appIntroSliderScreen') },
      {
        title: labels.lumarisUserLevelInfo,
        picture: 'workspace-premium',
        onPress: () => open('userLevelInfoListScreen'),
      },
      { title: messages.webAccess, picture: 'computer', onPress: () => open('webAccessScreen') },
    ],
    [
      { title: labels.faq, onPress: () => open('fAQListScreen') },
      { title: labels.privacyAndTerms, onPress: () => void openURL(getEndpointUrlWithLang('policies')) },
      { title: labels.licenses, onPress: () => open('acknowledgementScreen') },
    ],
    [
      { title: labels.contactUsViaEmail, onPress: writeIssueReport },
      { title: labels.contactUsViaChat, onPress: () => open('chatListScreen', { shouldLaunchAdmin: true }) },
    ],
  ] as const;
  open('sectionListScreen', {
    centerLabel: `${inLine(labels.about, labels.lumaris)} v${appVersion}${Environment.environment === 'dev' ? ' DEV' : ''}`,
    list: groups,
    footer: labels.copyright,
  });
}
