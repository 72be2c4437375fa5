import { openVideoCall } from '@/actions/chat/calls';
import { enterImmediateRoom, enterLesson, getRoomId } from '@/actions/room/enterLesson';
import type { SceneParams } from '@/utils/navigation';

// No screen launches a call by these: they enter lessons and call people directly.

type Lesson = Parameters<typeof enterLesson>[0];

export const launchVideoCallScreen = getRoomId;

export const launchVideoCallScreenV2 = ({ isSilentMode = false, ...lesson }: Lesson & { isSilentMode?: boolean }) =>
  enterLesson(lesson, isSilentMode ? 'secondCamera' : 'call');

export const launchSmartboardOnlyLessonScreen = ({
  isViewSmartboardOnly,
  ...lesson
}: Lesson & { isViewSmartboardOnly?: boolean }) => enterLesson(lesson, 'smartboard', { isViewSmartboardOnly });

export const launchParentalAccessLessonScreen = (lesson: Lesson) => enterLesson(lesson, 'spectator');

export const lauchImmediateVideoCallScreen = enterImmediateRoom;

type Call = SceneParams<'videoCallChatScreen'>[0];

export const launchVideoCallChatScreen = ({
  guestUser: chatGuestUser,
  roomId: chatRoomId,
  isCaller,
}: {
  guestUser: Call['chatGuestUser'];
  roomId: string;
  isCaller: boolean;
}) => openVideoCall({ chatGuestUser, chatRoomId, isCaller });
