import { Share } from 'react-native';
import { delay } from '@/utils/time/durations';
import { os } from './device';

type Content = {
  message: string;
  url?: string;
  title?: string;
  /** Heads Android's sheet, in place of `title`. */ dialogTitle?: string;
  /** Chosen in a menu that is still closing. An iPhone's sheet would go with it. */ isFromMenu?: boolean;
};

/** Opens the phone's share sheet. */
export async function share({ message, url, title, dialogTitle = title, isFromMenu }: Content) {
  if (isFromMenu && os === 'ios') await delay(600);
  // Android passes on the message alone, so the link goes into it.
  const content =
    os === 'android' && url && !message.includes(url)
      ? { message: `${message}\n${url}`, title }
      : { message, url, title };
  await Share.share(content, { dialogTitle });
}

/** Whether the share sheet takes pictures in this app. Android's users save them first. */
export const canSharePictures = os !== 'android';

/** Opens the share sheet for a file of the phone. */
export async function shareFile(uri: string) {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(uri);
}
