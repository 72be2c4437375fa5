import { os } from './device';

/** Where this phone gets new versions of the app. */
export const storePage = ({
  androidDownloadPageLink,
  appStoreLink,
}: {
  androidDownloadPageLink: string;
  appStoreLink: string;
}) => (os === 'ios' ? appStoreLink : androidDownloadPageLink);
