import type { ChatMessage, NewChatMessage } from '@/api/chatEvents';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppSelector } from '@/store';
import { isVMXAdminOrSupport } from '@/store/selectors';
import { talkIn, waitingIn } from '@/utils/chat/talks';
import type { SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import type { Said } from './MessageRow';

export type Row = Said & Pick<ChatMessage, 'msg_type_id' | 'data' | 'system'>;

type Room = Pick<SceneProps<'chatScreen'>['route']['params'], 'roomId' | 'guestUser' | 'isAdminRoom' | 'previewedUser'>;

/** What was said in a room and what waits to be sent there, who said it, and with whom the user talks. */
export function useConversation({ roomId, guestUser, isAdminRoom, previewedUser }: Room) {
  const chat = useAppSelector(state => state.chat);
  const user = useAppSelector(state => state.user.user);
  const isStaff = useAppSelector(isVMXAdminOrSupport);
  const room = chat.chatRoom.list.find(({ room_id }) => room_id === roomId);
  /** Whoever is on duty answers there. */
  const hasAdmin = isAdminRoom || Boolean(previewedUser) || Boolean(room?.has_admin);

  const personOf = ({ FirstName, LastName, avatarUrl }: typeof guestUser) => ({
    name: formatName(FirstName, LastName),
    avatarUrl,
  });
  const guest = { ...personOf(guestUser), ...(room?.has_admin && { name: room.room_name }) };
  const self = { name: formatName(user.firstName, user.lastName), avatarUrl: user.avatarUrl };
  const authorOf = (id: number) => {
    if (id === user.id) return self;
    if (id === guestUser.ID || !isStaff) return guest;
    const colleague = room?.users.find(({ ID }) => ID === id);
    return colleague ? personOf(colleague) : { name: labels.support };
  };
  const toRow = (message: NewChatMessage & { key: string }): Omit<Row, 'time'> => {
    const id = Number(message.user_id);
    const author = authorOf(id);
    const text = textOf(message, id === user.id ? labels.you : author.name);
    return { ...message, author, text, isOwn: author !== guest };
  };
  const isHere = ({ user_id }: ChatMessage) =>
    hasAdmin || isStaff || !guestUser.ID || [user.id, guestUser.ID].includes(Number(user_id));
  const rows: Row[] = [
    ...talkIn(chat, roomId)
      .messages.filter(isHere)
      .map(message => ({ ...toRow(message), time: Number(message.time_stamp) || null })),
    ...waitingIn(chat, roomId).map(message => ({
      ...toRow(message),
      time: message.writtenAt,
      isWaiting: true,
      isStuck: chat.line.isBroken,
    })),
  ];
  return { rows, guest, hasAdmin };
}

/** What a message says in the reader's language. */
function textOf({ message, msg_type_id }: NewChatMessage, writer: string) {
  switch (msg_type_id) {
    case 'NEW_PRIVATE_LESSON':
      return fillIn(labels.createdAPrivateLesson, writer);
    case 'LESSON_REQUEST':
      return labels.lessonRequest;
    case 'LESSON_REQUEST_TO_ADMIN':
      return `${labels.lessonRequest}\n${message}`;
    case 'VIDEO_CALL_SYS_MSG':
      return fillIn(messages.nStartedAVideoCall, writer);
    default:
      return message || msg_type_id || '';
  }
}
