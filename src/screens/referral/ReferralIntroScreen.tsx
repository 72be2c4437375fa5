import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { getBannerSources } from '@/actions/common';
import { shareApp } from '@/actions/referral/referralCode';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { controlStyles } from '@/components/form/LabelledField';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Picture } from '@/components/media/Picture';
import { Screen } from '@/components/screen/Screen';
import { COLOR, radius, space } from '@/constants/theme';
import { WIZARD_TYPE } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { PeoplePicture } from '@/img/PeoplePicture';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';

/** What recommending a teacher brings, and the ways to the teacher. */
export function ReferralIntroScreen() {
  const dispatch = useAppDispatch();
  const banner = useAppSelector(state => state.common.banners.referralBanner);
  const isKnown = banner !== null;
  useEffect(() => {
    if (!isKnown) void dispatch(getBannerSources());
  }, [dispatch, isKnown]);

  const search = () => open('wizardResultScreen', { searchType: WIZARD_TYPE.BY_NAME });
  const choose = useAppSelector(isVMXTeacher) ? search : () => open('myLessonTeacherListScreen');
  return (
    <Screen title={labels.referral} style={styles.page}>
      <Text kind="subtitle" style={styles.centred}>
        {messages.referralIntroText}
      </Text>
      <Touchable onPress={choose}>
        <SolidItemContainer style={styles.card}>
          <PeoplePicture kind="team" />
          <Text style={styles.centred}>{messages.selectTeacherYouWishToReferFromYourTeachers}</Text>
        </SolidItemContainer>
      </Touchable>
      <Touchable onPress={search} style={[controlStyles.control, styles.search]}>
        <Icon name="search" size={20} color={COLOR.QUIET_TEXT} />
        <Text style={styles.prompt}>{labels.searchTheTeacherYouWishToRefer}</Text>
      </Touchable>
      {banner ? (
        <TouchableOpacityDebounce
          aria-label={labels.downloadLumarisNow}
          onPress={() => dispatch(shareApp())}
          style={styles.banner}
        >
          <Picture uri={banner.url} style={[styles.picture, { aspectRatio: banner.aspectRatio }]} />
        </TouchableOpacityDebounce>
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: space.l },
  centred: { textAlign: 'center' },
  card: { width: 220, alignItems: 'center' },
  search: { alignSelf: 'stretch', gap: space.s },
  prompt: { flex: 1, color: COLOR.QUIET_TEXT },
  banner: { alignSelf: 'stretch' },
  picture: { width: '100%', borderRadius: radius.m },
});
