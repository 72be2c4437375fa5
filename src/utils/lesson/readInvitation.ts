import { isAlphanumeric } from '@/utils/form/checks';
import { getDeepLinkComponents, isValidInviteLessonLink, isValidInviteMeetLink, splitAtLinks } from '@/utils/links';

/**
 * What a link or code that somebody typed invites to: a lesson by its code, or a meet by the query of its link. Around the
 * link may stand the words that it was sent with.
 */
export function readInvitation(text: string): { lesson: string } | { query: Record<string, string> } | null {
  const typed = text.trim();
  const url = splitAtLinks(typed).find(({ isLink }) => isLink)?.part ?? typed;
  const { key, query } = getDeepLinkComponents(url);
  if (isValidInviteMeetLink({ url })) return { query };
  if (isValidInviteLessonLink({ url }) && key) return { lesson: key };
  return isAlphanumeric(typed) ? { query: { u: typed } } : null;
}
