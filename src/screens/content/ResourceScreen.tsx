import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { settings } from '@/constants/settings';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { shouldUserConnectToCNServer } from '@/store/selectors';
import { open } from '@/utils/navigation';

/** Sheet music, exams and events. */
export function ResourceScreen() {
  const isInChina = useAppSelector(shouldUserConnectToCNServer);
  const openShop = () =>
    open('inAppBrowserScreen', {
      headerProps: { centerLabel: labels.shop },
      webViewProps: { source: { uri: settings.sheetMusicShopUrl } },
    });
  return (
    <Screen title={labels.resources} style={styles.tiles}>
      <Tile
        icon="library-music"
        label={labels.mLibrary}
        color={COLOR.COBALT_BLUE}
        onPress={() => open('musicLibraryScreen')}
      />
      <Row>
        <Tile
          icon="workspace-premium"
          label={labels.mExam}
          color={COLOR.LIGHT_BLACK}
          onPress={() => open('homeScreen')}
        />
        <Tile
          icon="account-balance"
          label={labels.offlineExamination}
          color={COLOR.LIGHT_BLACK}
          onPress={() => open('examinationListScreen')}
        />
      </Row>
      <Tile
        icon="shopping-cart"
        label={labels.shop}
        color={COLOR.DARK_GREEN}
        onPress={isInChina ? undefined : openShop}
      />
      <Row>
        <Tile
          icon="emoji-events"
          label={labels.competitions}
          color={COLOR.PURPLE}
          onPress={() => open('eventDetailSwiperScreen', { eventType: 'competition' })}
        />
        <Tile
          icon="mic"
          label={labels.auditions}
          color={COLOR.PURPLE}
          onPress={() => open('eventDetailSwiperScreen', { eventType: 'audition' })}
        />
        <Tile
          icon="assignment"
          label={labels.eventEnrolments}
          color={COLOR.PURPLE}
          onPress={() => open('eventEnrolmentListScreen')}
        />
      </Row>
    </Screen>
  );
}

/** Side by side, if their longest words have room. */
function Row({ children }: { children: readonly ReactNode[] }) {
  const { width, fontScale } = useWindowDimensions();
  const isNarrow = width / children.length < 100 * fontScale + 2 * space.s;
  return isNarrow ? children : <View style={[styles.row, { minHeight: 90 + 50 * fontScale }]}>{children}</View>;
}

type TileProps = { icon: IconName; label: string; color: string; onPress?: () => void };

function Tile({ icon, label, color, onPress }: TileProps) {
  if (!onPress) return null;
  return (
    <TouchableOpacityDebounce onPress={onPress} style={[styles.tile, { backgroundColor: color }]}>
      <Icon name={icon} size={60} color={COLOR.WHITE} />
      <Text kind="strong" style={styles.label}>
        {label}
      </Text>
    </TouchableOpacityDebounce>
  );
}

const styles = StyleSheet.create({
  tiles: { maxWidth: '100%', padding: 0, paddingBottom: 0, gap: 0 },
  row: { flex: 1, flexDirection: 'row' },
  tile: { flex: 1, minHeight: 140, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.s },
  label: { textAlign: 'center', color: COLOR.WHITE },
});
