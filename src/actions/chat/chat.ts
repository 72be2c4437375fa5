import type { LessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { open } from '@/utils/navigation';

/** The room of somebody's profile, if there is one. */
const roomOf = ({ cr }: OtherProfile) => {
  const guestUser = cr?.users[0];
  return cr && guestUser ? { roomId: cr.room_id, guestUser } : null;
};

/**
 * What opens the chat with the person of a profile, or nothing where there is no such chat. Where the two may not chat by
 * themselves yet, it is the one with the administrators.
 */
export function wayToChat(fullProfile: OtherProfile) {
  const room = roomOf(fullProfile);
  const { canChat, user: previewedUser } = fullProfile;
  return room ? () => open('chatScreen', { ...room, msgType: 0, ...(!canChat && { previewedUser }) }) : undefined;
}

/** Opens the same chat and posts the request there. Gives whether there is such a chat. */
export function sendLessonRequestToChat({
  lessonRequest,
  fullProfile,
}: {
  lessonRequest: LessonRequest;
  fullProfile: OtherProfile;
}) {
  const room = roomOf(fullProfile);
  const { canChat, user: previewedUser } = fullProfile;
  if (!room) return false;
  open('chatScreen', { ...room, lessonRequest, ...(canChat ? { msgType: 1 } : { msgType: 2, previewedUser }) });
  return true;
}
