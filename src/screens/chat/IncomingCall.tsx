import { useEffect, useState } from 'react';
import { declineCall, hearCalls, openVideoCall } from '@/actions/chat/calls';
import type { ChatAlert } from '@/api/chatEvents';
import { useAppDispatch } from '@/store';
import type { SceneParams } from '@/utils/navigation';
import { ring } from '@/utils/platform/ring';
import { CallScreenModal } from '@/components/room/CallScreenModal';

/** Rings while somebody calls from the open chat. */
export function IncomingCall(call: Omit<SceneParams<'videoCallChatScreen'>[0], 'isCaller'>) {
  const dispatch = useAppDispatch();
  const [caller, setCaller] = useState<ChatAlert['user'] | null>(null);
  const isRinging = caller !== null;
  useEffect(() => hearCalls(setCaller), []);
  useEffect(() => (isRinging ? ring() : undefined), [isRinging]);
  return (
    <CallScreenModal
      isVisible={isRinging}
      callerInfo={{ user: caller }}
      onAnswer={() => {
        setCaller(null);
        void dispatch(openVideoCall({ ...call, isCaller: false }));
      }}
      onReject={() => {
        setCaller(null);
        dispatch(declineCall());
      }}
    />
  );
}
