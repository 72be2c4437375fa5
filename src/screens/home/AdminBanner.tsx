import { StyleSheet } from 'react-native';
import { getBannerSources } from '@/actions/common';
import { launchAdminChatRoomScreen } from '@/actions/help';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { Picture } from '@/components/media/Picture';
import { useNews } from '@/components/screen/useNews';
import { radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';

/** Leads to the chat with the administrators. */
export function AdminBanner() {
  const dispatch = useAppDispatch();
  const banner = useAppSelector(state => state.common.banners.homeAdminBanner);
  useNews(() => !banner && dispatch(getBannerSources()), { atFirst: true });

  if (!banner) return null;
  return (
    <TouchableOpacityDebounce
      aria-label={labels.contactAdmin}
      onPress={launchAdminChatRoomScreen}
      style={[styles.banner, { aspectRatio: banner.aspectRatio }]}
    >
      <Picture uri={banner.url} fallback={null} style={StyleSheet.absoluteFill} />
    </TouchableOpacityDebounce>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: space.m, marginHorizontal: space.xs, borderRadius: radius.m, overflow: 'hidden' },
});
