import { openVideoCall } from '@/actions/chat/calls';
import { enterImmediateRoom, getParentRoomId, getRoomId, getRoomIdV2 } from '@/actions/room/enterLesson';
import type { SceneParams } from '@/utils/navigation';

// No screen launches a call by these: they enter lessons and call people directly.

type Entry = Parameters<typeof getRoomIdV2>[0];

export const launchVideoCallScreen = ({ bookingSlotId }: { bookingSlotId: number }) =>
  getRoomId({ bookingSlotId, startVideoCall: true });

export const launchVideoCallScreenV2 = (lesson: Entry) => getRoomIdV2({ ...lesson, startVideoCall: true });

export const launchSmartboardOnlyLessonScreen = (lesson: Entry) =>
  getRoomIdV2({ ...lesson, startSmartboardOnly: true });

export const launchParentalAccessLessonScreen = (lesson: Entry) => getParentRoomId({ ...lesson, startVideoCall: true });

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
