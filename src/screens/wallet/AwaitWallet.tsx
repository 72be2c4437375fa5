import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { getFundBalance } from '@/actions/fund';
import { Notice } from '@/components/Notice';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';

/** Shows its content once the wallet has loaded: before that neither its currency nor its limits are known. */
export function AwaitWallet({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(state => state.fund.fundSummary.currencyCode !== '');
  const [hasFailed, setFailed] = useState(false);

  const bring = () => dispatch(getFundBalance()).then(isLoaded => setFailed(!isLoaded));
  const start = useEffectEvent(() => { if (!isKnown) bring(); });
  useEffect(() => { start(); }, []);

  if (isKnown) return children;
  return hasFailed
    ? <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={() => { setFailed(false); bring(); }} />
    : <ActivityIndicator aria-label={labels.loading} color={COLOR.LUMARIS_RED} />;
}
