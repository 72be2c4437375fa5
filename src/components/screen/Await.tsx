import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Notice } from './Notice';
import { Text } from '@/components/basics/Text';

type AwaitProps = {
  /** Whether what the content needs is in the store. */
  isThere: boolean;
  /** Brings it there. */
  load: () => Promise<unknown>;
  waitingText?: string;
  failedText?: string;
  children?: ReactNode;
};

/** Shows its content once that has what it needs, and until then the wait or a way to try again. */
export function Await({ isThere, load, waitingText, failedText = messages.unableToLoadContent, children }: AwaitProps) {
  const [isWaiting, setWaiting] = useState(true);
  const ask = () => {
    void load().finally(() => setWaiting(false));
  };
  const begin = useEffectEvent(ask);
  useEffect(() => {
    if (!isThere) begin();
  }, [isThere]);
  const retry = () => {
    setWaiting(true);
    ask();
  };

  if (isThere) return children;
  if (!isWaiting) return <Notice icon="cloud-off" text={failedText} action={labels.retry} onPress={retry} />;
  return (
    <View style={styles.waiting}>
      <ActivityIndicator size="large" aria-label={labels.loading} color={COLOR.LUMARIS_RED} />
      {waitingText ? <Text kind="note">{waitingText}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { alignItems: 'center', padding: space.xl, gap: space.m } });
