import type { OtherProfile, ProfileKeys } from '@/api/profile';
import { settings } from '@/constants/settings';
import { STRING } from '@/constants/values';

/** Scheme, host and port. */
export const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

export type DeepLink = { kind: string; key: string; token: string; query: Record<string, string> };

const ownScheme = `${STRING.DEEPLINK_URL_SCHEME}://`;
const webSites = [settings.webUrl, settings.webUrlCn, settings.webUrlDev];
/** Links are made from the address that the server gives at the start, which may lack the "www" of the settings. */
const withoutWww = (address: string) => address.replace(/^(\w+:\/\/)www\./i, '$1');
const ownSites = webSites.map(url => url.replace(/^https?:\/\//, ownScheme));
const sites = [...webSites, ...ownSites, `${ownScheme}applink/`].map(withoutWww);

/** The web site on the host of an address, by what the build is set up with; else the worldwide one. */
export const siteOf = (address: string) =>
  webSites.find(site => originOf(withoutWww(site)) === originOf(withoutWww(address))) ?? settings.webUrl;

/**
 * The decoded parts of a link that is ours to open, `https://our-site/kind/key/token?query` or the same behind the
 * app's own scheme. What a link lacks is empty, and so is everything of a foreign link or another text.
 */
export function getDeepLinkComponents(url: string): DeepLink {
  const link = withoutWww(url.trim());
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

/** Whether a link invites to a lesson or a meet. */
export const isValidInviteLessonLink = ({ url }: { url: string }) => getDeepLinkComponents(url).kind === 'invite';

/** Whether it invites to a meet. */
export const isValidInviteMeetLink = ({ url }: { url: string }) =>
  isValidInviteLessonLink({ url }) && getDeepLinkComponents(url).key.startsWith('meet');

/** By which key each kind of link names a person's profile. */
const profileKinds = {
  t: { role: 'teacher', name: 'tidHashed' },
  yt: { role: 'teacher', name: 'ytidHashed' },
  r: { role: 'teacher', name: 'referralUuid' },
  exr: { role: 'teacher', name: 'exploredReferralUuid' },
  s: { role: 'learner', name: 'lidHashed' },
  ys: { role: 'learner', name: 'ylidHashed' },
} as const satisfies Record<string, { role: OtherProfile['role']; name: keyof ProfileKeys }>;

const isProfileKind = (kind: string): kind is keyof typeof profileKinds => Object.hasOwn(profileKinds, kind);

export type LinkedProfile = { role: OtherProfile['role']; keys: ProfileKeys } | { role: 'school'; oidHashed: string };

/** Whose profile a link leads to, with what the server finds it by; null for other links. */
export function getLinkedProfile({ kind, key }: DeepLink): LinkedProfile | null {
  // Links carry the first eight characters of a hashed id, and sometimes more.
  const id = key.slice(0, 8);
  if (!id) return null;
  if (kind === 'school') return { role: 'school', oidHashed: id };
  if (!isProfileKind(kind)) return null;
  const { role, name } = profileKinds[kind];
  return { role, keys: { [name]: name.endsWith('Hashed') ? id : key } };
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

/** An address that every phone understands: what it may not hold is encoded, unless it is already. */
export const toAddress = (url: string) => encodeURI(url).replace(/%25(?=[0-9a-f]{2})/gi, '%');

/** A text cut into addresses of the web and what stands between them. A bracket ends an address that has opened it. */
export const splitAtLinks = (text: string) =>
  text
    .split(/(https?:\/\/[\w.~:/?#[\]@!$&'()*+,;=%-]*(?:[\w/#=&%~-]|\)(?<=\([^():]*\))))/i)
    .map((part, place) => ({ part, isLink: place % 2 === 1 }));

// No screen asks what follows: a link that isn't ours to open has no parts.

/** Whether links behind this host are ours: those of the web sites, and of the app's own scheme. */
export const isValidDeepLinkHost = ({ host }: { host: string }) =>
  ['applink', ...webSites.map(site => site.split('/')[2])].includes(host);

/** What stands between the first "?" and the next. */
export const getQueryString = ({ uri }: { uri?: string | null }) => uri?.split('?')[1] ?? '';

const comesBackBy = (scheme: string) => (url: string) => url.includes(`${scheme}://`);
export const isWechatDeepLink = comesBackBy(settings.wechatAppId);
export const isFacebookDeepLink = comesBackBy(`fb${settings.facebookAppId}`);
export const isGoogleDeepLink = comesBackBy(settings.googleUrlScheme);
