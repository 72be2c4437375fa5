import { openVideoCall } from '@/actions/chat/calls';
import { enterImmediateRoom, getParentRoomId, getRoomId, getRoomIdV2 } from '@/actions/room/enterLesson';
import type { SceneParams } from '@/utils/navigation';

// No screen launches a call by these: they enter lessons and call people directly.

export const launchVideoCallScreen = getRoomId;

export const launchVideoCallScreenV2 = getRoomIdV2;

export const launchSmartboardOnlyLessonScreen = (lesson: Parameters<typeof getRoomIdV2>[0]) =>
  getRoomIdV2({ ...lesson, startSmartboardOnly: true });

export const launchParentalAccessLessonScreen = getParentRoomId;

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
