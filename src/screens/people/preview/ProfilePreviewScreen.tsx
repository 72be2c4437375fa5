import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  bookLesson,
  chat,
  getOtherUserProfile,
  offerRelation,
  otherUserEndorsement,
  shareProfile,
  showQrCode,
} from '@/actions/people/otherProfile';
import { orNull } from '@/actions/request';
import type { OtherProfile } from '@/api/profile';
import { LessonRequestModal } from '@/components/lesson/LessonRequestModal';
import { PagedList } from '@/components/list/PagedList';
import { useHeldPages } from '@/components/list/useHeldPages';
import { EndorsementItem } from '@/screens/people/opinions/EndorsementItem';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isOwnUser } from '@/store/selectors';
import { canOpen, type SceneProps } from '@/utils/navigation';
import { ProfileActions } from './ProfileActions';
import { ProfileSummary } from './ProfileSummary';

/** Somebody's public profile, on which others decide whom to trust: what it tells, and what others wrote. */
export function ProfilePreviewScreen({ route: { params } }: SceneProps<'profilePreviewScreen'>) {
  const dispatch = useAppDispatch();
  const [profile, setProfile] = useState<OtherProfile>();
  const isOwn = useAppSelector(state => profile !== undefined && isOwnUser(state, profile.user.id));
  const lessonRequest = useRef<Opening>(null);
  const isTeacher = profile ? profile.role === 'teacher' : !(params.learnId || params.lidHashed || params.ylidHashed);

  const reviews = useHeldPages(async page => {
    let shown = profile;
    if (!shown || page === 1) {
      shown = await getOtherUserProfile({ ...params, shouldAddExploreRelation: params.fromCarousel });
      setProfile(shown);
    }
    return otherUserEndorsement({ uid: shown.user.id, page });
  });

  const shown = profile && {
    ...params,
    profile,
    change: (part: Partial<OtherProfile>) => setProfile(held => held && { ...held, ...part }),
  };
  const book = () => shown && dispatch(bookLesson(shown, () => lessonRequest.current?.open()));

  const goOn = useEffectEvent(() => {
    if (!shown) return;
    if (params.lessonRequest || params.popToBook) book();
    else if (params.popToChat) void dispatch(chat(shown));
    if (params.shouldPromptAddRelation) dispatch(offerRelation(shown));
    if (params.shouldShareProfile) dispatch(shareProfile(shown.profile));
  });
  const isLoaded = profile !== undefined;
  useEffect(() => {
    if (isLoaded) goOn();
  }, [isLoaded]);

  const canShare = profile && (isTeacher || isOwn) && canOpen(isOwn ? 'qrCodeScreen' : 'referralQRCodeScreen');
  return (
    <Screen
      title={isTeacher ? labels.tProfile : labels.lProfile}
      canScroll={false}
      style={styles.page}
      right={
        canShare ? (
          <HeaderButton icon="share" title={labels.share} onPress={() => dispatch(showQrCode(profile))} />
        ) : null
      }
    >
      <PagedList
        {...reviews}
        ListHeaderComponent={
          <ProfileSummary
            known={params.known}
            shown={shown}
            isTeacher={isTeacher}
            isRecommended={Boolean(params.referralUuid || params.exploredReferralUuid)}
            isOwn={isOwn}
            onReviewed={() => void reviews.load(1).catch(orNull)}
          />
        }
        renderItem={({ item }) => <EndorsementItem item={item} />}
        emptyText={isOwn ? messages.noReview : messages.noEndorsement}
        failedText={profile ? labels.failedToGetEndorsements : labels.failedToGetUserProfile}
      />
      {shown && !isOwn && !params.previewOnly ? <ProfileActions shown={shown} onBook={book} /> : null}
      {profile ? (
        <LessonRequestModal
          ref={lessonRequest}
          fullProfile={profile}
          onSent={({ favourite }) => shown?.change({ favourite: favourite ?? profile.favourite })}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR.WHITE } });
