import { useEffect, useEffectEvent } from 'react';
import { openVideoCall } from '@/actions/chat/calls';
import { enterChat, loadOlder, say } from '@/actions/chat/talk';
import type { ChatMessage } from '@/api/chatEvents';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isActualAdmin, isVMXAdminOrSupport, isVMXTeacher } from '@/store/selectors';
import { talkIn, waitingIn } from '@/utils/chat/talks';
import { confirm } from '@/utils/confirm';
import type { SceneProps } from '@/utils/navigation';
import { formatName, getFullname } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';
import { MessageBar } from '@/components/chat/MessageBar';
import { useChatInFront } from '@/components/chat/useChatInFront';
import { MessageList } from '@/components/chat/MessageList';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { LessonRequestItem } from './cards/LessonRequestItem';
import { OfferLesson } from './cards/OfferLesson';
import { PrivateLessonItem } from './cards/PrivateLessonItem';
import { IncomingCall } from './IncomingCall';
import { MessageRow, Notice, type Said } from './MessageRow';

type Row = Said & Pick<ChatMessage, 'msg_type_id' | 'data' | 'system'>;

/** The conversation with one other person, or with those who answer for the platform. */
export function ChatScreen({
  route: {
    params: { roomId, guestUser, isAdminRoom, msgType, lessonRequest, previewedUser },
  },
}: SceneProps<'chatScreen'>) {
  const dispatch = useAppDispatch();
  const chat = useAppSelector(state => state.chat);
  const { hasOlder } = talkIn(chat, roomId);
  const rows = useRows({ roomId, guestUser, isOpenToStaff: isAdminRoom || Boolean(previewedUser) });
  const hasAdmin = isAdminRoom || chat.chatRoom.list.some(room => room.room_id === roomId && room.has_admin);
  const canOffer = useAppSelector(isVMXTeacher) && !hasAdmin && !guestUser.teachId;
  const guest = formatName(guestUser.FirstName, guestUser.LastName);

  useChatInFront();
  useEffect(() => dispatch(enterChat(roomId)), [dispatch, roomId]);
  const sendRequest = useEffectEvent(() => {
    const data = lessonRequest && { lesson_request_id: lessonRequest.id };
    if (data && msgType === 1)
      dispatch(say(roomId, { message: 'LESSON_REQUEST', msg_type_id: 'LESSON_REQUEST', data }));
    if (data && msgType === 2 && previewedUser) {
      const teacher = getFullname(previewedUser.firstName, previewedUser.lastName);
      const message = fillIn(messages.wantToLearnFrom, teacher);
      dispatch(say(roomId, { message, msg_type_id: 'LESSON_REQUEST_TO_ADMIN', data }));
    }
  });
  const explain = useEffectEvent(() => {
    if (previewedUser)
      alert('', fillIn(messages.adminChatFirst, formatName(previewedUser.firstName, previewedUser.lastName)));
  });
  useEffect(() => {
    sendRequest();
    const timer = setTimeout(() => explain(), 1000);
    return () => clearTimeout(timer);
  }, []);

  const call = { chatRoomId: roomId, chatGuestUser: guestUser };
  const canCall = useAppSelector(isActualAdmin);
  const askToCall = () =>
    confirm(labels.startVideoCall, messages.confirmStartVideoCall, () =>
      dispatch(openVideoCall({ ...call, isCaller: true })),
    );

  return (
    <Screen
      title={guest}
      isBusy={!chat.line.isJoined}
      right={canCall ? <HeaderButton icon="videocam" title={labels.startVideoCall} onPress={askToCall} /> : undefined}
      canScroll={false}
    >
      <MessageList
        data={rows}
        keyExtractor={({ key }) => key}
        isOwn={({ isOwn }) => isOwn}
        hasOlder={hasOlder}
        isLoading={chat.line.isLoading || !chat.line.isJoined}
        loadOlder={loadOlder}
        renderItem={({ item, index }) => {
          const before = rows[index - 1];
          return item.system ? (
            <Notice said={item} before={before} />
          ) : (
            <MessageRow said={item} before={before} card={cardOf(item)} />
          );
        }}
      >
        <MessageBar
          onSend={message => dispatch(say(roomId, { message }))}
          left={canOffer ? <OfferLesson roomId={roomId} /> : null}
        />
      </MessageList>
      <IncomingCall {...call} />
    </Screen>
  );
}

/** The lesson that a message is about. */
function cardOf({ data, author }: Row) {
  if (data?.lesson_id) return <PrivateLessonItem lessonId={data.lesson_id} teacherName={author.name} />;
  if (data?.lesson_request_id) return <LessonRequestItem lessonRequestId={data.lesson_request_id} />;
}

/** What a message says, whoever writes it, in the reader's language. */
function textOf({ message, msg_type_id }: Pick<ChatMessage, 'message' | 'msg_type_id'>, writer: string) {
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

type Room = Pick<SceneProps<'chatScreen'>['route']['params'], 'roomId' | 'guestUser'> & {
  /** Several administrators may answer here. */
  isOpenToStaff: boolean;
};

/** What was said in the room, then what waits to be sent. */
function useRows({ roomId, guestUser, isOpenToStaff }: Room): Row[] {
  const chat = useAppSelector(state => state.chat);
  const user = useAppSelector(state => state.user.user);
  const isStaff = useAppSelector(isVMXAdminOrSupport);
  const room = chat.chatRoom.list.find(({ room_id }) => room_id === roomId);
  const isShared = isOpenToStaff || isStaff || Boolean(room?.has_admin);

  const guest = { name: formatName(guestUser.FirstName, guestUser.LastName), avatarUrl: guestUser.avatarUrl };
  const self = { name: formatName(user.firstName, user.lastName), avatarUrl: user.avatarUrl };
  const authorOf = (id: number) => {
    if (id === user.id) return self;
    if (id === guestUser.ID || !isStaff) return guest;
    const colleague = room?.users.find(({ ID }) => ID === id);
    return colleague
      ? { name: formatName(colleague.FirstName, colleague.LastName), avatarUrl: colleague.avatarUrl }
      : { name: labels.support };
  };
  const toRow = (message: Pick<ChatMessage, 'user_id' | 'message' | 'msg_type_id' | 'data' | 'system'>) => {
    const id = Number(message.user_id);
    const author = authorOf(id);
    return {
      ...message,
      author,
      isOwn: author !== guest,
      text: textOf(message, id === user.id ? labels.you : author.name),
    };
  };
  return [
    ...talkIn(chat, roomId)
      .messages.filter(({ user_id }) => isShared || [user.id, guestUser.ID].includes(Number(user_id)))
      .map(message => ({ ...toRow(message), key: message.key, time: Number(message.time_stamp) || null })),
    ...waitingIn(chat, roomId).map(message => ({
      ...toRow(message),
      key: message.key,
      time: message.writtenAt,
      isWaiting: true,
    })),
  ];
}
