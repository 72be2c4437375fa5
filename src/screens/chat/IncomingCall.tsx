import { useEffect, useRef, useState } from 'react';
import { declineCall, hearCalls, openVideoCall } from '@/actions/chat/calls';
import type { ChatAlert } from '@/api/chatEvents';
import { useAppDispatch } from '@/store';
import type { SceneParams } from '@/utils/navigation';
import { ring } from '@/utils/platform/ring';
import { CallScreenModal } from './CallScreenModal';

type IncomingCallProps = Omit<SceneParams<'videoCallChatScreen'>[0], 'isCaller'> & {
  /** Any of the administrators may call. Between themselves they hear each other's calls to the user. */
  hasAdmin: boolean;
};

/** Rings while somebody calls from the open chat. */
export function IncomingCall({ hasAdmin, ...call }: IncomingCallProps) {
  const dispatch = useAppDispatch();
  const [caller, setCaller] = useState<ChatAlert['user'] | null>(null);
  const isRinging = caller !== null && (hasAdmin || caller.id === call.chatGuestUser.ID);
  // The other side calls until it hears the answer, which may take a while.
  const isAnswering = useRef(false);
  useEffect(
    () =>
      hearCalls(who => {
        if (!isAnswering.current) setCaller(who);
      }),
    [],
  );
  useEffect(() => (isRinging ? ring() : undefined), [isRinging]);
  const answer = async () => {
    if (isAnswering.current) return;
    isAnswering.current = true;
    setCaller(null);
    await dispatch(openVideoCall({ ...call, isCaller: false }));
    isAnswering.current = false;
  };
  return (
    <CallScreenModal
      isVisible={isRinging}
      callerInfo={{ user: caller }}
      onAnswer={answer}
      onReject={() => dispatch(declineCall())}
    />
  );
}
