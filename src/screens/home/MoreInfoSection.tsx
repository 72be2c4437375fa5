import { StyleSheet, View } from 'react-native';
import { Rect, Svg } from 'react-native-svg';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { ROSE } from '@/img/colors';
import { introScenes } from '@/img/introScenes';
import { open } from '@/utils/navigation';
import { HomeSection } from './HomeSection';

/** Where the platform tells of itself. */
export function MoreInfoSection() {
  const tiles = [
    {
      title: labels.howToStart,
      scene: introScenes.booking,
      onPress: () => open('appIntroSliderScreen', { hideSkip: true }),
    },
    { title: labels.aboutLumaris, scene: introScenes.teachers, onPress: () => open('aboutLumarisScreen') },
    { title: labels.professional, scene: introScenes.certificate, onPress: () => open('testimonialScreen') },
  ];
  return (
    <HomeSection title={labels.moreInfo}>
      <View style={styles.tiles}>
        {tiles.map(({ title, scene, onPress }) => (
          <TouchableOpacityDebounce key={title} onPress={onPress} style={styles.tile}>
            <View style={styles.picture}>
              <Svg width="100%" height="100%" viewBox="0 0 150 112">
                <Rect width={150} height={112} fill={ROSE} />
                {scene}
              </Svg>
            </View>
            <Text kind="caption" style={styles.title}>
              {title}
            </Text>
          </TouchableOpacityDebounce>
        ))}
      </View>
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: space.s },
  tile: { flex: 1, gap: space.xs },
  picture: { aspectRatio: 150 / 112, overflow: 'hidden', borderRadius: radius.m },
  title: { textAlign: 'center', color: COLOR.BLACK },
});
