import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import {
  getOtherUserLumarisProfile,
  resetUserLumarisProfileState,
  updateUserLumarisProfileState,
} from '@/actions/account/user';
import {
  getUserUploadedVideoList,
  increaseUserUploadedVideoView,
  likeUserUploadedVideo,
  resetUserUploadedVideos,
  unlikeUserUploadedVideo,
} from '@/actions/content/videos';
import { Text } from '@/components/basics/Text';
import { SectionHeader } from '@/components/list/SectionHeader';
import { VideoList } from '@/components/media/VideoList';
import { LevelRow } from '@/components/people/LevelRow';
import { ProfileHead } from '@/components/people/ProfileHead';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';

/** Somebody whose video was seen: their figures and their other videos. */
export function UserLumarisProfileScreen({ route: { params } }: SceneProps<'userLumarisProfileScreen'>) {
  const { userId, avatarUrl } = params;
  const dispatch = useAppDispatch();
  const { userUploadedList, page, maxPage } = useAppSelector(state => state.video.userUploadedVideos);
  useEffect(() => {
    dispatch(updateUserLumarisProfileState({ prop: 'avatarUrl', value: avatarUrl ?? '' }));
    void dispatch(getOtherUserLumarisProfile({ userId }));
    return () => {
      dispatch(resetUserLumarisProfileState());
      dispatch(resetUserUploadedVideos());
    };
  }, [dispatch, userId, avatarUrl]);

  return (
    <Screen title={labels.userProfile} canScroll={false}>
      <VideoList
        source="userUpload"
        data={userUploadedList}
        page={page}
        maxPage={maxPage}
        load={page => dispatch(getUserUploadedVideoList({ userId, page }))}
        emptyText={messages.nothingYet}
        emptyIcon="videocam"
        ListHeaderComponent={<Head />}
        onLike={id => void dispatch(likeUserUploadedVideo(id))}
        onUnlike={id => void dispatch(unlikeUserUploadedVideo(id))}
        onPlay={id => void dispatch(increaseUserUploadedVideoView(id))}
      />
    </Screen>
  );
}

function Head() {
  const { firstName, lastName, avatarUrl, totalVideos, totalLikes, level } = useAppSelector(
    state => state.user.userLumarisProfile,
  );
  return (
    <>
      <ProfileHead firstName={firstName} lastName={lastName} avatarUrl={avatarUrl}>
        <Text style={styles.figures}>
          {totalVideos} {labels.videos}
          {'  '}
          {totalLikes} {labels.likes}
        </Text>
        <LevelRow level={level} color={COLOR.WHITE} />
      </ProfileHead>
      <SectionHeader title={labels.uploadedVideos} style={styles.heading} />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: space.m },
  figures: { textTransform: 'uppercase', color: COLOR.SYSTEM_LIGHT_GRAY },
});
