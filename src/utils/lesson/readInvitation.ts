import { isAlphanumeric } from '@/utils/form/checks';
import { getDeepLinkComponents, splitAtLinks } from '@/utils/links';

/**
 * What a link or code that somebody typed invites to: a lesson by its code, or a meet by the query of its link. Around the
 * link may stand the words that it was sent with.
 */
export function readInvitation(text: string): { lesson: string } | { query: Record<string, string> } | null {
  const typed = text.trim();
  const link = splitAtLinks(typed).find(({ isLink }) => isLink)?.part ?? typed;
  const { kind, key, query } = getDeepLinkComponents(link);
  if (kind === 'invite' && key) return key.startsWith('meet') ? { query } : { lesson: key };
  return isAlphanumeric(typed) ? { query: { u: typed } } : null;
}
