import { StyleSheet } from 'react-native';
import { COLOR, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { GoogleMark } from '@/img/GoogleMark';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';

type SocialMedia = keyof typeof media;
type RoundSocialMediaButtonProps = { socialMedia: SocialMedia; onPress: () => void };

const media = {
  facebook: { icon: 'facebook', color: '#3b5998', name: () => labels.connectWithFb },
  googlePlus: { icon: null, color: '#dd483a', name: () => labels.signInWithGoogle },
  weChat: { icon: 'wechat', color: '#5cc928', name: () => labels.connectWithWX },
  apple: { icon: 'apple', color: '#000000', name: () => labels.signInWithApple },
} as const;

/** Signs in with another service. Who has called that off can begin again at once. */
export function RoundSocialMediaButton({ socialMedia, onPress }: RoundSocialMediaButtonProps) {
  const { icon, color, name } = media[socialMedia];
  return (
    <Touchable aria-label={name()} onPress={onPress} style={[styles.circle, { backgroundColor: color }]}>
      {icon ? <Icon name={icon} size={26} color={COLOR.WHITE} /> : <GoogleMark />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: { width: 50, height: 50, borderRadius: radius.round, alignItems: 'center', justifyContent: 'center' },
});
