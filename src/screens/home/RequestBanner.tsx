import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { COLOR, radius, space } from '@/constants/theme';
import { PeoplePicture } from '@/img/PeoplePicture';
import { open } from '@/utils/navigation';
import { HomeSection } from './HomeSection';

type RequestBannerProps = { title: string; text: string; /** 0 to learn, 1 to teach. */ purpose: 0 | 1 };

/** Leads to the request by which the platform finds somebody's teacher or students. */
export const RequestBanner = ({ title, text, purpose }: RequestBannerProps) => (
  <HomeSection title={title}>
    <TouchableOpacityDebounce
      onPress={() => open('subjectRequestScreen', { selectedIndex: purpose })}
      style={styles.banner}
    >
      <PeoplePicture kind="team" size={80} />
      <View style={styles.texts}>
        <Text>{text}</Text>
        <View style={styles.subjects}>
          {(['music-note', 'translate', 'calculate'] as const).map(subject => (
            <Icon key={subject} name={subject} color={COLOR.LUMARIS_RED} />
          ))}
        </View>
      </View>
    </TouchableOpacityDebounce>
  </HomeSection>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_LIGHT_MID_GRAY,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  texts: { flex: 1, gap: space.s },
  subjects: { flexDirection: 'row', gap: space.m },
});
