import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IntroVideo } from '@/api/user';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { wayTo } from '@/utils/navigation';
import { Icon } from '@/components/basics/Icon';
import { OptionSheet } from '@/components/window/OptionSheet';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { Opening } from '@/components/window/useOpening';

const wayToVideo = ({ video_url: videoPath, thumbnail: thumbnailPath }: IntroVideo) =>
  wayTo('videoPlayerScreen', { videoPath, thumbnailPath, useUri: true });

/** Plays the video in which somebody presents themselves. */
export function IntroVideoButton({ introVideo }: { introVideo?: IntroVideo | null }) {
  const play = introVideo?.video_url ? wayToVideo(introVideo) : undefined;
  return play ? <Pill onPress={play} /> : null;
}

/** The same for the signed-in user, who can also choose the video. Only teachers have one. */
export function MyIntroVideoButton() {
  const menu = useRef<Opening>(null);
  const isTeacher = useAppSelector(isVMXTeacher);
  const introVideo = useAppSelector(state => state.user.user.introVideo);
  if (!isTeacher) return null;

  const hasVideo = Boolean(introVideo?.video_url);
  const options = [
    { key: 'play', label: labels.play, onSelect: introVideo && hasVideo ? wayToVideo(introVideo) : undefined },
    {
      key: 'choose',
      label: hasVideo ? labels.changeVideo : labels.chooseFromAchievements,
      onSelect: wayTo('uploadIntroVideoScreen'),
    },
  ].filter(({ onSelect }) => onSelect);
  if (!options.length) return null;
  return (
    <>
      <Pill onPress={() => menu.current?.open()} />
      <OptionSheet
        ref={menu}
        title={messages.noIntroVideo}
        options={options}
        onSelect={({ onSelect }) => onSelect?.()}
      />
    </>
  );
}

const Pill = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.area}>
    <View style={styles.pill}>
      <Text kind="caption" style={styles.text}>
        {labels.intro}
      </Text>
      <Icon name="play-arrow" size={14} color={COLOR.WHITE} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  area: { alignSelf: 'center', minHeight: TOUCH_SIZE, justifyContent: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minWidth: 90,
    minHeight: 24,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.SHADE,
  },
  text: { color: COLOR.WHITE },
});
