import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBannerSources } from '@/actions/common';
import { launchAdminChatRoomScreen } from '@/actions/help';
import { Skeleton } from '@/components/basics/Skeleton';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { Picture } from '@/components/media/Picture';
import { useNews } from '@/components/screen/useNews';
import { radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { useLastTime } from './useLastTime';

/** Leads to the chat with the administrators. */
export function AdminBanner() {
  const dispatch = useAppDispatch();
  const banner = useAppSelector(state => state.common.banners.homeAdminBanner);
  const [state, setState] = useState<'waiting' | 'none' | 'failed'>('waiting');
  const load = async () => {
    if (!banner) setState((await dispatch(getBannerSources())) ? 'none' : 'failed');
  };
  useNews(load, { atFirst: true });

  const aspectRatio = useLastTime('banner', banner?.aspectRatio ?? (state === 'none' ? 0 : undefined), 8 / 3);
  if (!aspectRatio || (!banner && state === 'failed')) return null;
  if (!banner)
    return (
      <View style={[styles.banner, { aspectRatio }]}>
        <Skeleton height="100%" />
      </View>
    );
  return (
    <TouchableOpacityDebounce
      aria-label={labels.contactAdmin}
      onPress={launchAdminChatRoomScreen}
      style={[styles.banner, { aspectRatio }]}
    >
      <Picture uri={banner.url} fallback={null} style={StyleSheet.absoluteFill} />
    </TouchableOpacityDebounce>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: space.m, marginHorizontal: space.xs, borderRadius: radius.m, overflow: 'hidden' },
});
