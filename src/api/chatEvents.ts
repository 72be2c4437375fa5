import type { MSG_TYPE_ID } from '@/constants/values';

/** What the chat server and its clients tell each other, by the names of the events. */

type Kind = keyof typeof MSG_TYPE_ID;
type MessageId = number | string;

/** Moments and people's ids may come as decimal digits. */
export type ChatMessage = {
  id: MessageId;
  /** Where there is one, it tells messages apart in place of `id`. */
  seq_id?: MessageId | null;
  room_id: string;
  user_id: number | string;
  message: string;
  /** Absent for a plain text. */
  msg_type_id?: Kind | null;
  /** In milliseconds. */
  time_stamp?: number | string | null;
  data?: { lesson_id?: number; lesson_request_id?: number } | null;
  /** Whatever it holds, its presence marks a message of the system. */
  system?: unknown;
};

/** A message on its way to the server, which gives it its id and time. */
export type NewChatMessage = Omit<ChatMessage, 'id' | 'seq_id' | 'time_stamp'>;

export type ChatAlert = {
  room_id: string;
  user: { id: number; name: string; avatar: string | null };
  msg_type_id: 'VIDEO_CALLING' | 'CALLEE_ANSWERED' | 'CALLEE_CANCELLED' | 'CALL_ENDED';
  message: string;
};

type Signed<Data> = Data & { token: string };

export type ToChatServer = {
  'join-room': (roomId: string) => void;
  Register_Name: (userId: number) => void;
  /** Without an id, for the newest page. */
  'chat-old': (query: Signed<{ oldestMsgId?: MessageId | null; room_id: string }>) => void;
  'chat-new': (query: Signed<{ newestMsgId?: MessageId | null; room_id: string }>) => void;
  Send_msg: (message: Signed<{ msg: NewChatMessage }>) => void;
  read: (received: Signed<{ msg: ChatMessage | ChatMessage[] }>) => void;
  Send_alert_msg: (alert: Signed<{ msg: ChatAlert }>) => void;
  /** Has the administrators welcome somebody. */
  auto_msg: (
    welcome: Signed<{ data: { room_id: string; type: 'NEW_USER' | 'NEW_TEACHER' | 'NEW_STUDENT'; lang: string } }>,
  ) => void;
};

/** Lists come newest first. In place of an empty one may come nothing. */
export type FromChatServer = {
  /** The room is joined. */
  Start_Chat: (roomId: string) => void;
  /** Answers `Register_Name`. */
  r_name: (userId: number) => void;
  msg: (messages: ChatMessage[]) => void;
  /** Sent to the room just now, also by oneself. */
  msg3: (message: ChatMessage) => void;
  'msg-new': (messages: ChatMessage[]) => void;
  /** Fewer than 20 are the last, unless `hasOlder` says otherwise. */
  'msg-old': (messages: ChatMessage[], hasOlder?: boolean) => void;
  'alert-msg': (alert: ChatAlert) => void;
};
