import { isAlphanumeric } from '@/utils/form/checks';
import { getDeepLinkComponents } from '@/utils/links';

/** What a link or code that somebody typed invites to: a lesson by its code, or a meet by the query of its link. */
export function readInvitation(text: string): { lesson: string } | { query: Record<string, string> } | null {
  const typed = text.trim();
  const { kind, key, query } = getDeepLinkComponents(typed);
  if (kind === 'invite' && key) return key.startsWith('meet') ? { query } : { lesson: key };
  return isAlphanumeric(typed) ? { query: { u: typed } } : null;
}
