import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { COLOR } from '@/constants/theme';

/** What lets a list or a screen be pulled down; it turns until the work is done. */
export function useRefresh(refresh?: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  if (!refresh) return undefined;

  const pull = () => {
    setRefreshing(true);
    refresh()
      .catch(() => undefined)
      .finally(() => setRefreshing(false));
  };
  return (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={pull}
      tintColor={COLOR.QUIET_TEXT}
      colors={[COLOR.QUIET_TEXT]}
    />
  );
}
