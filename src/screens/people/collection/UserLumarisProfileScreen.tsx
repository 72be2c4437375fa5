import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getOtherUserLumarisProfile } from '@/actions/account/user';
import { uploadsOf } from '@/actions/content/videos';
import { Text } from '@/components/basics/Text';
import { SectionHeader } from '@/components/list/SectionHeader';
import { VideoList } from '@/components/media/VideoList';
import { LevelRow } from '@/screens/people/level/LevelRow';
import { ProfileHead } from '@/components/people/ProfileHead';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';

/** Somebody whose video was seen: their figures and their other videos. */
export function UserLumarisProfileScreen({ route: { params } }: SceneProps<'userLumarisProfileScreen'>) {
  const { userId } = params;
  const dispatch = useAppDispatch();
  const [uploads] = useState(() => uploadsOf(userId));
  const { userUploadedList, page, maxPage } = useAppSelector(uploads.of);
  useEffect(() => {
    void dispatch(getOtherUserLumarisProfile({ userId }));
  }, [dispatch, userId]);

  return (
    <Screen title={labels.userProfile} canScroll={false}>
      <VideoList
        source="userUpload"
        userId={userId}
        data={userUploadedList}
        page={page}
        maxPage={maxPage}
        load={page => dispatch(uploads.load(page))}
        emptyText={messages.nothingYet}
        emptyIcon="videocam"
        ListHeaderComponent={<Head {...params} />}
        onLike={id => void dispatch(uploads.like(id))}
        onUnlike={id => void dispatch(uploads.unlike(id))}
        onPlay={id => void dispatch(uploads.view(id))}
      />
    </Screen>
  );
}

function Head({ userId, avatarUrl }: SceneProps<'userLumarisProfileScreen'>['route']['params']) {
  const figures = useAppSelector(state => state.user.userLumarisProfile[userId]);
  const user = figures?.user;
  return (
    <>
      <ProfileHead firstName={user?.firstName} lastName={user?.lastName} avatarUrl={user ? user.avatarUrl : avatarUrl}>
        <Text style={styles.figures}>
          {figures?.totalVideos ?? '-'} {labels.videos}
          {'  '}
          {figures?.totalLikes ?? '-'} {labels.likes}
        </Text>
        {user ? <LevelRow level={user.level ?? 0} color={COLOR.WHITE} /> : null}
      </ProfileHead>
      <SectionHeader title={labels.uploadedVideos} style={styles.heading} />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: space.m },
  figures: { textTransform: 'uppercase', color: COLOR.SYSTEM_LIGHT_GRAY },
});
