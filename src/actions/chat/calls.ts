import { getVideoCallChatRoomId } from '@/api/chat';
import type { ChatAlert } from '@/api/chatEvents';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { enterGroup, type SceneParams } from '@/utils/navigation';
import { wait } from '@/actions/request';
import { alone, endWith, result } from '@/actions/results';
import { keepRoom } from '@/actions/room/enterLesson';
import { openCall } from '@/actions/room/openCall';
import { hearAlerts, say, sendAlert } from './talk';

/** Callers call again and again; a phone that hears nothing for a while stops ringing. */
const CALL_AGAIN = 2000;
const STOP_RINGING = 5000;
/** Calls that were on their way when the user answered don't ring again. */
const STAY_QUIET = 7000;
let quietUntil = 0;
/** When somebody last gave up calling, or hung up. */
let endedAt = 0;

type Ringer = (caller: ChatAlert['user'] | null) => void;
/** Of the chats that lie over each other, perhaps of the same two people. Only the last one, in front, rings. */
const ringers: Ringer[] = [];

/** A call is for the account: whoever answers, declines or ends it on one phone has done so on all. */
const stopRinging = () => {
  quietUntil = Date.now() + STAY_QUIET;
  for (const ring of ringers) ring(null);
};

const answerCall =
  (kind: 'CALLEE_ANSWERED' | 'CALLEE_CANCELLED' | 'CALL_ENDED'): Thunk =>
  dispatch => {
    stopRinging();
    dispatch(sendAlert(kind));
  };
export const declineCall = () => answerCall('CALLEE_CANCELLED');
export const endCall = () => answerCall('CALL_ENDED');

/** Opens the call of a chat room, for whoever calls and for whoever answers. */
export const openVideoCall = (call: SceneParams<'videoCallChatScreen'>[0]): Thunk<Promise<void>> => {
  const begunAt = Date.now();
  const enter = alone(async dispatch => {
    const ask = getVideoCallChatRoomId({ chatRoomRoomId: call.chatRoomId });
    const { lessonSession } = await dispatch(wait(ask)).catch(error => {
      if (!call.isCaller) dispatch(declineCall());
      return endWith(labels.startVideoCall, messages.unableToStartVideoCall)(error);
    });
    if (!call.isCaller && endedAt > begunAt) return result('alert', '', labels.callEnded);
    dispatch(keepRoom(lessonSession));
    if (!call.isCaller) dispatch(answerCall('CALLEE_ANSWERED'));
    enterGroup('videoChat', call);
    return null;
  });
  return dispatch => dispatch(openCall(() => dispatch(enter), 'VideoCall'));
};

/** Tells who is calling, and null once nobody is any more. */
export function hearCalls(onCall: Ringer) {
  ringers.push(onCall);
  let silence: ReturnType<typeof setTimeout> | undefined;
  const stopHearing = hearAlerts(({ msg_type_id, user }, isOwn) => {
    if (isOwn) return msg_type_id === 'VIDEO_CALLING' ? undefined : stopRinging();
    const isCalling = msg_type_id === 'VIDEO_CALLING' && Date.now() >= quietUntil && ringers.at(-1) === onCall;
    if (msg_type_id === 'CALL_ENDED') endedAt = Date.now();
    else if (!isCalling) return;
    clearTimeout(silence);
    onCall(isCalling ? user : null);
    if (isCalling) silence = setTimeout(() => onCall(null), STOP_RINGING);
  });
  return () => {
    ringers.splice(ringers.indexOf(onCall), 1);
    clearTimeout(silence);
    stopHearing();
  };
}

/** Agrees with the other person on a call that is open here: calls them, or answers whoever still calls. */
export const holdCall =
  (roomId: string, isCaller: boolean, onEnd: (how: 'CALLEE_CANCELLED' | 'CALL_ENDED') => void): Thunk<() => void> =>
  dispatch => {
    const call = isCaller ? setInterval(() => dispatch(sendAlert('VIDEO_CALLING')), CALL_AGAIN) : undefined;
    if (isCaller) {
      const message = 'VIDEO_CALL_SYS_MSG';
      dispatch(say(roomId, { message, msg_type_id: message, system: true }));
    }
    let isAnswered = false;
    const stopHearing = hearAlerts(({ msg_type_id }, isOwn) => {
      if (isOwn) return;
      if (msg_type_id === 'VIDEO_CALLING') return dispatch(answerCall('CALLEE_ANSWERED'));
      clearInterval(call);
      if (msg_type_id === 'CALLEE_ANSWERED') isAnswered = true;
      // Another phone of who is in the call may have declined before it heard of the answer.
      else if (msg_type_id === 'CALL_ENDED' || !isAnswered) onEnd(msg_type_id);
    });
    return () => {
      clearInterval(call);
      stopHearing();
    };
  };

type Call = SceneParams<'videoCallChatScreen'>[0];
type Callee = { guestUser: Call['chatGuestUser']; roomId: Call['chatRoomId']; isCaller: Call['isCaller'] };
/** Opens the call of a room. No screen uses this name: they know what the scene takes. */
export const getVideoChatRoomId = ({ guestUser: chatGuestUser, roomId: chatRoomId, isCaller }: Callee) =>
  openVideoCall({ chatGuestUser, chatRoomId, isCaller });
