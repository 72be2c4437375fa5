import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Video } from '@/api/video';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { LevelBadge } from '@/img/LevelBadge';
import { useAppSelector } from '@/store';
import { isOwnUser } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { share } from '@/utils/platform/share';
import { formatLessonFromNowTime } from '@/utils/time/relativeTimes';
import { trimStr } from '@/utils/text';
import { Avatar } from '@/components/people/Avatar';
import { Icon, type IconName } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { InlineVideo } from './InlineVideo';
import { Picture } from './Picture';
import { PlaySign } from './PlaySign';
import { playAlone } from './playAlone';
import { PostBar } from './PostBar';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { labelled } from '@/utils/punctuation';
import { useNow } from '@/utils/useNow';

type VideoCardProps = {
  video: Video;
  /** Opens the video; without it the card is all there is, with a larger picture. */
  onPress?: () => void;
  /** Whose video it is shows already: the name doesn't lead there again. */
  isAtOwner?: boolean;
  /** Whoever it is shared with reads who plays what, as from lists. */
  isInvitationFull?: boolean;
  onLike: () => void;
  onUnlike: () => void;
  /** The video begins to play in the card. */
  onPlay: () => void;
  onEnd?: () => void;
};

/** A published video. It plays in its place until it is out of sight. */
export function VideoCard({
  video,
  onPress,
  isAtOwner,
  isInvitationFull = Boolean(onPress),
  onLike,
  onUnlike,
  onPlay,
  onEnd,
}: VideoCardProps) {
  const { video_id, video_title, performer_name, thumbnail, video_url, playback_url } = video;
  const isInSight = useIsInSight();
  const [playing, setPlaying] = useState<number>();
  const [failed, setFailed] = useState<number>();
  // Lists put other videos into a card that they have drawn before.
  if (playing !== undefined && (!isInSight || playing !== video_id)) setPlaying(undefined);

  const play = () => {
    playAlone(() => setPlaying(undefined));
    setPlaying(video_id);
    setFailed(undefined);
    onPlay();
  };
  const giveUp = () => {
    setPlaying(undefined);
    setFailed(video_id);
  };
  const shareVideo = () =>
    void share({
      message:
        isInvitationFull && performer_name && video_title
          ? fillIn(labels.comeWatchPerform, performer_name, video_title)
          : messages.comeWatchVideo,
      url: playback_url,
      title: video_title,
      dialogTitle: labels.shareLumarisVideo,
    });

  const isAlone = !onPress;
  const card = (
    <>
      <About key={`about ${video_id}`} video={video} onPress={onPress} isAtOwner={isAtOwner} />
      {playing === video_id ? (
        <InlineVideo key={video_id} uri={video_url} poster={thumbnail} startsAtOnce onEnd={onEnd} onError={giveUp} />
      ) : (
        <Touchable
          aria-label={video_title ? labelled(labels.play, video_title) : labels.play}
          onPress={play}
          style={[styles.preview, isAlone && styles.large]}
        >
          <Picture uri={thumbnail} isWhole={isAlone} fallback={null} style={StyleSheet.absoluteFill} />
          <PlaySign />
          {failed === video_id ? (
            <Text kind="small" role="alert" style={styles.failed}>
              {messages.unableToLoadContent}
            </Text>
          ) : null}
        </Touchable>
      )}
      <PostBar video={video} onLike={onLike} onUnlike={onUnlike} onShare={shareVideo} />
    </>
  );
  return isAlone ? (
    <View style={styles.card}>{card}</View>
  ) : (
    <Touchable role={undefined} accessible={false} tabIndex={-1} onPress={onPress} style={styles.card}>
      {card}
    </Touchable>
  );
}

/** The account of the platform itself, which has no profile. */
const PLATFORM_ID = 1;

function About({ video, onPress, isAtOwner }: Pick<VideoCardProps, 'video' | 'onPress' | 'isAtOwner'>) {
  const { user_id, userAvatar, user_level, video_title, performer_name, country, publish_date, synopsis } = video;
  const now = useNow();
  const grade = [video.grades, video.musicType].filter(Boolean).join(' - ');
  const isOwn = useAppSelector(state => isOwnUser(state, user_id));
  const openUser =
    user_id && user_id !== PLATFORM_ID && !isOwn && !isAtOwner
      ? () => open('userLumarisProfileScreen', { userId: user_id, avatarUrl: userAvatar })
      : undefined;

  return (
    <View style={styles.about}>
      <MaybeTouchable onPress={openUser}>
        <Avatar uri={userAvatar} name={performer_name} label={openUser && performer_name} />
      </MaybeTouchable>
      <View style={styles.texts}>
        <MaybeTouchable onPress={onPress} style={styles.head}>
          <Text kind="strong" numberOfLines={onPress ? 1 : undefined} style={styles.title}>
            {video_title}
          </Text>
        </MaybeTouchable>
        <View style={styles.line}>
          <MaybeTouchable onPress={openUser} style={styles.performer}>
            <Text kind="small" style={styles.name}>
              {performer_name}
            </Text>
          </MaybeTouchable>
          {country ? <Note icon="public" text={country} /> : null}
        </View>
        {publish_date ? <Note icon="event" text={formatLessonFromNowTime(publish_date, now)} /> : null}
        {grade && !onPress ? <Note icon="music-note" text={grade} /> : null}
        {synopsis ? <Synopsis text={synopsis} /> : null}
      </View>
      {user_level?.level ? (
        <View style={styles.level}>
          <LevelBadge level={user_level.level} size={34} />
          <Text kind="caption">{fillIn(labels.levelN, user_level.level)}</Text>
        </View>
      ) : null}
    </View>
  );
}

const Note = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.note}>
    <Icon name={icon} size={16} color={COLOR.QUIET_TEXT} />
    <View style={styles.noteText}>
      <Text kind="note">{text}</Text>
    </View>
  </View>
);

const MAX_SYNOPSIS = 30;

function Synopsis({ text }: { text: string }) {
  const [isOpen, setOpen] = useState(false);
  if (isOpen || [...text].length <= MAX_SYNOPSIS) return <Text kind="note">{text}</Text>;
  return (
    <Touchable onPress={() => setOpen(true)}>
      <Text kind="note">
        {trimStr(text, MAX_SYNOPSIS - 1)} <Text kind="small">{labels.more}</Text>
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 2, backgroundColor: COLOR.WHITE },
  about: { flexDirection: 'row', gap: space.s, padding: space.s },
  texts: { flex: 1 },
  // Each can be pressed on half of the room above it and below.
  head: { paddingVertical: 11, marginVertical: -11 },
  title: { textTransform: 'uppercase' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  performer: { flexShrink: 1, paddingVertical: 11, marginVertical: -11 },
  name: { fontWeight: '600' },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.xs, flexShrink: 1 },
  noteText: { flexShrink: 1 },
  level: { alignItems: 'center', alignSelf: 'center' },
  preview: { aspectRatio: 2, alignItems: 'center', justifyContent: 'center' },
  failed: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: space.s,
    textAlign: 'center',
    color: COLOR.WHITE,
    backgroundColor: COLOR.SHADE,
  },
  large: { aspectRatio: 16 / 9, backgroundColor: 'black' },
});
