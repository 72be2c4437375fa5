import { StyleSheet, useWindowDimensions, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { Picture } from '@/components/media/Picture';
import { Avatar } from '@/components/people/Avatar';
import { LevelRow } from '@/screens/people/level/LevelRow';
import { HeaderButton } from '@/components/screen/Header';
import { Page } from '@/components/screen/Page';
import { Screen } from '@/components/screen/Screen';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import type { SceneProps } from '@/utils/navigation';

type CodeCardProps = {
  basicInfo: SceneProps<'qrCodeScreen'>['route']['params']['basicInfo'];
  /** What the person is here; a school is neither. */
  role?: string;
  link: string;
  onShare: () => void;
  onScan?: () => void;
};

/** In a lower window a large picture pushes the code out of sight. */
const LOW = 760;

/** Whom a code leads to, and the code for another phone to scan. */
export function CodeCard({ basicInfo, role, link, onShare, onScan }: CodeCardProps) {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { avatarUrl, userName, level, averageRating, country, qualification } = basicInfo;
  return (
    <Screen
      title={labels.qrCode}
      isTransparent
      color={COLOR.WHITE}
      right={<HeaderButton icon="share" title={labels.share} color={COLOR.WHITE} onPress={onShare} />}
      canScroll={false}
      style={styles.screen}
    >
      <Picture uri={avatarUrl} blurRadius={10} fallback={null} style={styles.behind} />
      <View style={styles.veil} />
      <Page style={[styles.card, { paddingTop: top + HEADER }]}>
        <Avatar uri={avatarUrl} name={userName} of={role ? 'person' : 'school'} size={height < LOW ? 'l' : 'profile'} />
        {role ? (
          <View style={styles.line}>
            <LevelRow level={level} color={COLOR.WHITE} />
            <View style={styles.bar} />
            <Text style={styles.white}>{role}</Text>
          </View>
        ) : null}
        <Text kind="title" role="heading" style={styles.white}>
          {userName}
        </Text>
        <Stars rating={averageRating ?? 0} size={24} />
        {country ? (
          <View style={styles.line}>
            <Icon name="place" size={20} color={COLOR.WHITE} />
            <Text style={styles.white}>{country}</Text>
          </View>
        ) : null}
        {qualification ? (
          <Text numberOfLines={3} style={styles.white}>
            {qualification}
          </Text>
        ) : null}
        <View accessible role="img" aria-label={labels.scanToSee} style={styles.code}>
          <QRCode value={link} size={220} ecl="M" />
          <View style={styles.logo}>
            <Logo size={28} />
          </View>
        </View>
        {onScan ? (
          <Button kind="outline" icon="photo-camera" title={labels.scan} color={COLOR.WHITE} onPress={onScan} />
        ) : null}
      </Page>
    </Screen>
  );
}

const HEADER = 52;

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.BLACK },
  // Its blurred edges lie outside.
  behind: { position: 'absolute', top: -20, bottom: -20, left: -20, right: -20 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.73)' },
  card: { alignItems: 'center', justifyContent: 'center', gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  bar: { width: 1, height: 24, backgroundColor: COLOR.WHITE },
  white: { textAlign: 'center', color: COLOR.WHITE },
  code: {
    marginVertical: space.s,
    padding: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.s,
    backgroundColor: COLOR.WHITE,
  },
  logo: {
    position: 'absolute',
    padding: 4,
    borderRadius: radius.round,
    backgroundColor: COLOR.WHITE,
  },
});
