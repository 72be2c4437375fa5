import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Notice } from './Notice';

/** Stands where content will be: loads it, and offers to try again when that has failed. */
export function Loading({ load }: { load: () => Promise<boolean> }) {
  const [hasFailed, setFailed] = useState(false);
  const bring = useEffectEvent(() => load().then(isLoaded => setFailed(!isLoaded)));
  useEffect(() => { if (!hasFailed) void bring(); }, [hasFailed]);

  return hasFailed
    ? <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={() => setFailed(false)} />
    : <ActivityIndicator aria-label={labels.loading} color={COLOR.LUMARIS_RED} />;
}
