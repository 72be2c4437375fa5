import { use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { orNull } from '@/actions/request';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { LoadingShapes } from './LoadingShapes';
import { Notice } from './Notice';
import { SceneInFront } from './SceneInFront';
import { Screen } from './Screen';
import { useNews } from './useNews';

export type AwaitProps = {
  /** Whether what the content needs is in the store. */
  isThere: boolean;
  /** What is there shows, and is loaded again all the same. */
  mayBeOld?: boolean;
  /** Brings it there. */
  load: () => Promise<unknown>;
  /** Of the form that the content is, with a screen of its own. It shows from the start. */
  title?: string;
  waitingText?: string;
  /** Stands there during the wait, in place of grey shapes. */
  waiting?: ReactNode;
  failedText?: string;
  children?: ReactNode;
};

/** Shows its content once that has what it needs, and until then the wait or a way to try again. */
export function Await({
  isThere,
  mayBeOld = false,
  load,
  title,
  waitingText,
  waiting,
  failedText = messages.unableToLoadContent,
  children,
}: AwaitProps) {
  const [isWaiting, setWaiting] = useState(true);
  // What goes again is waited for again.
  if (isThere && !isWaiting) setWaiting(true);
  const ask = () => {
    void load()
      .catch(orNull)
      .finally(() => setWaiting(false));
  };
  const begin = useEffectEvent(ask);
  // Two scenes may hold what they show in one place of the store. They would take it from each other for ever.
  const isInFront = use(SceneInFront);
  useEffect(() => {
    if (!isThere && isInFront) begin();
  }, [isThere, isInFront]);
  const retry = () => {
    setWaiting(true);
    ask();
  };
  const renew = () => {
    if (isThere && mayBeOld) ask();
  };
  const renewFirst = useEffectEvent(renew);
  useEffect(() => renewFirst(), []);
  useNews(() => (isThere || isWaiting ? renew() : retry()));

  if (isThere) return children;
  const place = isWaiting ? (
    (waiting ?? <LoadingShapes of="texts" text={waitingText} />)
  ) : (
    <Notice icon="cloud-off" text={failedText} action={labels.retry} onPress={retry} />
  );
  return title ? (
    <Screen title={title} action={null}>
      {place}
    </Screen>
  ) : (
    place
  );
}
