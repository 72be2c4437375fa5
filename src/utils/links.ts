import { settings } from '@/constants/settings';
import { STRING } from '@/constants/values';

export type DeepLink = { kind: string; key: string; token: string; query: Record<string, string> };

const { webUrl, webUrlCn, webUrlDev } = settings;
const sites = [webUrl, webUrlCn, webUrlDev, `${STRING.DEEPLINK_URL_SCHEME}://applink/`];

/**
 * The decoded parts of a link that is ours to open, `https://our-site/kind/key/token?query` or the same behind the
 * app's own scheme. What a link lacks is empty, and so is everything of a foreign link or another text.
 */
export function getDeepLinkComponents(url: string): DeepLink {
  const link = url.trim();
  const site = sites.find(address => link.toLowerCase().startsWith(address.toLowerCase()));
  const [, path = '', query = ''] = (site && /^([^?#]*)\??([^#]*)/.exec(link.slice(site.length))) || [];
  const [kind = '', key = '', token = ''] = path.split('/').map(decode);
  return { kind, key, token, query: Object.fromEntries(new URLSearchParams(query)) };
}

function decode(part: string) {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

type ProfileIds = { tidHashed?: string | null; lidHashed?: string | null; oidHashed?: string | null };

/** The link to the profile of a teacher, a student or a school, whichever id is given. */
export function generateProfileDeepLinking({ tidHashed, lidHashed, oidHashed }: ProfileIds, webUrl: string) {
  const [kind, id] = tidHashed ? ['t', tidHashed] : lidHashed ? ['s', lidHashed] : ['school', oidHashed];
  if (id) return `${webUrl}${kind}/${encodeURIComponent(id)}`;
  console.warn('Invalid hashed id passed in');
  return null;
}

/** The share code at the end of a lesson's link. */
export const trimLessonUrl = (value: unknown) => (typeof value === 'string' && /[\w.-]{8}$/.exec(value)?.[0]) || '';
