import { useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { openVideoCall } from '@/actions/chat/calls';
import { enterChat, loadOlder, say, showChat } from '@/actions/chat/talk';
import { closeCard } from '@/actions/lesson/cards';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isActualAdmin, isVMXTeacher } from '@/store/selectors';
import { talkIn } from '@/utils/chat/talks';
import { confirm } from '@/utils/confirm';
import type { SceneProps } from '@/utils/navigation';
import { formatName, getFullname } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';
import { labelled } from '@/utils/punctuation';
import { MessageBar } from './MessageBar';
import { useChatInFront } from './useChatInFront';
import { MessageList } from './MessageList';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { LessonRequestItem } from './cards/LessonRequestItem';
import { OfferLesson } from './cards/OfferLesson';
import { PrivateLessonItem } from './cards/PrivateLessonItem';
import { IncomingCall } from './IncomingCall';
import { MessageRow, Notice } from './MessageRow';
import { useConversation, type Row } from './useConversation';

/** The conversation with one other person, or with those who answer for the platform. */
export function ChatScreen({
  route: {
    params: { roomId, guestUser, isAdminRoom, msgType, lessonRequest, previewedUser },
  },
}: SceneProps<'chatScreen'>) {
  const dispatch = useAppDispatch();
  const chat = useAppSelector(state => state.chat);
  const { hasOlder } = talkIn(chat, roomId);
  const { rows, guest, hasAdmin } = useConversation({ roomId, guestUser, isAdminRoom, previewedUser });
  const canOffer = useAppSelector(isVMXTeacher) && !hasAdmin && !guestUser.teachId;

  useChatInFront();
  const isInSight = useIsInSight();
  useReading(isInSight ? rows.at(-1) : undefined);
  // The window of a lesson would lie over what comes next, also over a call.
  useEffect(() => (isInSight ? () => dispatch(closeCard()) : undefined), [dispatch, isInSight]);
  useEffect(() => dispatch(enterChat(roomId)), [dispatch, roomId]);
  useEffect(() => (isInSight ? showChat(roomId) : undefined), [isInSight, roomId]);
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
      title={guest.name}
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
          return (item.system ?? null) !== null ? (
            <Notice said={item} before={before} isCall={item.msg_type_id === 'VIDEO_CALL_SYS_MSG'} />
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
      <IncomingCall {...call} hasAdmin={hasAdmin} />
    </Screen>
  );
}

/** Screen readers say what the other side writes while the conversation is in sight. */
function useReading(last?: Row) {
  const known = useRef<string>(undefined);
  const read = useEffectEvent(() => {
    if (known.current && last && !last.isOwn)
      AccessibilityInfo.announceForAccessibility(labelled(last.author.name, last.text));
    known.current = last?.key;
  });
  useEffect(() => {
    read();
  }, [last?.key]);
}

/** The lesson that a message is about. */
function cardOf({ data, author }: Row) {
  if (data?.lesson_id) return <PrivateLessonItem lessonId={data.lesson_id} teacherName={author.name} />;
  if (data?.lesson_request_id) return <LessonRequestItem lessonRequestId={data.lesson_request_id} />;
}
