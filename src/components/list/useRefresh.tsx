import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { askFor, orNull } from '@/actions/request';
import { COLOR } from '@/constants/theme';
import { useAppDispatch } from '@/store';

/**
 * What lets a list or a screen be pulled down; it turns until the work is done. A failure is told, unless `showsFailure`:
 * what is pulled does so itself.
 */
export function useRefresh(refresh?: () => Promise<unknown>, { showsFailure = false } = {}) {
  const dispatch = useAppDispatch();
  const [isRefreshing, setRefreshing] = useState(false);
  if (!refresh) return undefined;

  const pull = () => {
    setRefreshing(true);
    void (showsFailure ? refresh().catch(orNull) : dispatch(askFor(() => refresh()))).finally(() =>
      setRefreshing(false),
    );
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
