import { platform, returns } from './endpoint';
import type { LessonRoom } from './lessonSession';

/** Another member of a chat room. */
export type ChatUser = {
  /** 0 for somebody who is gone. */
  ID: number;
  FirstName: string;
  LastName: string;
  avatarUrl: string | null;
  teachId?: number | null;
  learnId?: number | null;
  /** Set while the user's profile is incomplete. */
  basic?: number | null;
};

export type ChatRoom = {
  room_id: string;
  room_name: string;
  users: ChatUser[];
  /** The room with the platform's administrators. */
  has_admin: boolean;
  updated_at: string;
  unread_msg_count?: number | null;
  /** The room waits for the user to do something. */
  requireAction?: boolean;
};

export const getChatRoomList = platform.get('chat-room', returns<{ chatRooms?: ChatRoom[] | null }>);
export const getAdminChat = platform.get('admin-chat-room?uid={uid}', returns<{ chatRoom: ChatRoom }>);
export const getVideoCallChatRoomId = platform.get(
  'video-chat/room-id?crrid={chatRoomRoomId}',
  returns<{ lessonSession: LessonRoom }>,
);
export const deleteOwnChat = platform.post(
  'chat/delete',
  ({ roomId }: { roomId: string }) => ({ roomId }),
  returns<unknown>,
);
