import type { LessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { canOpen, open } from '@/utils/navigation';

/**
 * Opens the chat with a teacher, which posts the request there; where the two may not chat by themselves yet it goes to
 * the administrators. Gives whether there is such a chat.
 */
export function sendLessonRequestToChat({
  lessonRequest,
  fullProfile,
}: {
  lessonRequest: LessonRequest;
  fullProfile: OtherProfile;
}) {
  const { cr, canChat, user: previewedUser } = fullProfile;
  const guestUser = cr?.users[0];
  if (!cr || !guestUser || !canOpen('chatScreen')) return false;
  open('chatScreen', {
    roomId: cr.room_id,
    guestUser,
    lessonRequest,
    ...(canChat ? { msgType: 1 } : { msgType: 2, previewedUser }),
  });
  return true;
}
