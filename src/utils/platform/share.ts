import { Share } from 'react-native';
import { os } from './device';

type Content = { message: string; url?: string; title?: string };

/** Opens the phone's share sheet. */
export async function share({ message, url, title }: Content) {
  // Android passes on the message alone, so the link goes into it.
  const content = os === 'android' && url && !message.includes(url) ? { message: `${message}\n${url}`, title } : { message, url, title };
  await Share.share(content, { dialogTitle: title });
}

/** Opens the share sheet for a file of the phone. */
export async function shareFile(uri: string) {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(uri);
}
