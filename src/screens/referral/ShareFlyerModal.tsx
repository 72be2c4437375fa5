import { useEffect, useRef, useState, type ComponentRef } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { describe } from '@/actions/request';
import type { ReferralCode } from '@/api/referral';
import { COLOR, INPUT, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { leadToSettings } from '@/utils/leadToSettings';
import { alert } from '@/utils/platform/alert';
import { capture } from '@/utils/platform/capture';
import { saveToAlbum } from '@/utils/platform/files';
import { canSharePictures, shareFile } from '@/utils/platform/share';
import { shareImageOnWeChat } from '@/utils/platform/wechat';
import { hasNativeDriver } from '@/utils/useAppearing';
import { Button } from '@/components/basics/Button';
import { FlyerSheet } from './FlyerSheet';
import { HeaderButton } from '@/components/screen/Header';
import { Modal } from '@/components/window/Modal';
import { Picture } from '@/components/media/Picture';
import { SheetHeader } from '@/components/window/SheetHeader';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type ShareFlyerModalProps = { isVisible: boolean; onClose: () => void };

/** The user's referral flyers, to be saved or passed on with the user's code on them. */
export const ShareFlyerModal = ({ isVisible, onClose }: ShareFlyerModalProps) => (
  <Modal isVisible={isVisible} onClose={onClose}>
    <SheetHeader
      title={labels.shareFlyer}
      left={null}
      right={<HeaderButton icon="close" title={labels.close} onPress={onClose} canRepeat />}
    />
    <Flyers />
  </Modal>
);

type Flyer = ReferralCode['flyers'][number];

const GAP = space.m - space.xs;
/** What shows of the flyers beside the current one. */
const BESIDE = 50;
/** What stands above and below a flyer. */
const AROUND = 505;

function Flyers() {
  const { flyers } = useAppSelector(state => state.user.referralCode);
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const height = Math.min(400, Math.max(200, window.height - top - bottom - AROUND));
  const width = Math.min(0.66 * window.width, 0.75 * height);
  const step = width + GAP;

  const [index, setIndex] = useState(0);
  const slides = useRef<ComponentRef<typeof ScrollView>>(null);
  const views = useRef<(ComponentRef<typeof View> | null)[]>([]);
  const [x] = useState(() => new Animated.Value(0));
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIndex(Math.round(nativeEvent.contentOffset.x / step));
  const near = (place: number, beside: number) =>
    x.interpolate({
      inputRange: [place - 1, place, place + 1].map(each => each * step),
      outputRange: [beside, 1, beside],
      extrapolate: 'clamp',
    });

  const [loaded, setLoaded] = useState(0);
  const name = flyers[index]?.name;

  return (
    <View style={styles.body}>
      {name ? (
        <Text kind="strong" style={styles.name}>
          {name}
        </Text>
      ) : null}
      <Animated.ScrollView
        ref={slides}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={step}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
          useNativeDriver: hasNativeDriver,
          listener: follow,
        })}
        style={[{ width: width + 2 * BESIDE }, { scrollSnapType: 'x mandatory' } as object]}
        contentContainerStyle={styles.slides}
      >
        {flyers.map(({ fileUrl }, place) => (
          <Animated.View
            key={place}
            aria-hidden={place !== index}
            style={[
              { opacity: near(place, 0.4), transform: [{ scale: near(place, 0.95) }] },
              { scrollSnapAlign: 'center' } as object,
            ]}
          >
            <FlyerSheet
              ref={view => {
                views.current[place] = view;
              }}
              fileUrl={fileUrl}
              width={width}
              height={(width * 4) / 3}
              onLoaded={() => setLoaded(count => count + 1)}
            />
          </Animated.View>
        ))}
      </Animated.ScrollView>
      {flyers.length > 1 ? (
        <>
          <Text kind="note">
            {index + 1} / {flyers.length}
          </Text>
          <Thumbnails flyers={flyers} index={index} onChoose={place => slides.current?.scrollTo({ x: place * step })} />
        </>
      ) : null}
      <Ways getView={() => views.current[index]} name={name || labels.lumaris} />
      <Waiting loaded={loaded} expected={Math.min(flyers.length, 12)} />
    </View>
  );
}

function Thumbnails({
  flyers,
  index,
  onChoose,
}: {
  flyers: Flyer[];
  index: number;
  onChoose: (place: number) => void;
}) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => strip.current?.scrollTo({ x: THUMBNAIL * (index - 3) }), [index]);
  return (
    <ScrollView role="tablist" ref={strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
      {flyers.map(({ fileUrl, name }, place) => (
        <Touchable
          key={place}
          role="tab"
          aria-label={name}
          aria-selected={place === index}
          onPress={() => onChoose(place)}
          style={[styles.thumbnail, place === index && styles.chosen]}
        >
          <Picture uri={fileUrl} fallback={null} style={styles.picture} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

/** What can be done with the picture of a flyer. */
function Ways({ getView, name }: { getView: () => ComponentRef<typeof View> | null; name: string }) {
  const hasWeChat = useAppSelector(state => state.common.isWXInstalled);

  const pass = async (on: (uri: string) => Promise<unknown>) => {
    const view = getView();
    if (!view) return;
    try {
      await on(await capture(view, name));
    } catch (error) {
      console.warn('flyer:', describe(error));
      alert(labels.error, messages.somethingWrong);
    }
  };
  const save = async (uri: string) => {
    if (await saveToAlbum(uri)) alert('', messages.savedToAlbums);
    else leadToSettings('', messages.savePermission);
  };

  return (
    <View style={styles.ways}>
      <Button title={labels.save} icon="save-alt" onPress={() => pass(save)} />
      {canSharePictures ? (
        <Button kind="outline" title={labels.share} icon="share" onPress={() => pass(shareFile)} />
      ) : null}
      {hasWeChat ? (
        <Button kind="outline" title={labels.wechatShare} icon="wechat" onPress={() => pass(shareImageOnWeChat)} />
      ) : null}
    </View>
  );
}

/** Covers the flyers until the first of them has been there for a second. */
function Waiting({ loaded, expected }: { loaded: number; expected: number }) {
  const [isOver, setOver] = useState(false);
  const hasBegun = loaded > 0;
  useEffect(() => {
    if (!hasBegun) return;
    const timer = setTimeout(() => setOver(true), 1000);
    return () => clearTimeout(timer);
  }, [hasBegun]);

  if (isOver) return null;
  const percent = Math.round(100 * Math.min(1, loaded / expected));
  return (
    <View role="progressbar" aria-label={labels.loading} aria-valuenow={percent} style={styles.waiting}>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
      <Text kind="note">
        {labels.loading} {percent} %
      </Text>
    </View>
  );
}

const THUMBNAIL = 48;

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: space.m },
  name: { textAlign: 'center' },
  slides: { paddingHorizontal: BESIDE, gap: GAP },
  strip: { flexGrow: 0, maxWidth: '100%' },
  thumbnail: {
    width: THUMBNAIL,
    height: 64,
    minHeight: TOUCH_SIZE,
    padding: 3,
    borderWidth: 2,
    borderRadius: radius.s,
    borderColor: 'transparent',
  },
  chosen: { borderColor: INPUT.EDIT_BLUE },
  picture: { flex: 1, borderRadius: radius.s - 3 },
  ways: { alignSelf: 'stretch', gap: space.s },
  waiting: {
    ...StyleSheet.absoluteFill,
    left: -space.l,
    right: -space.l,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    backgroundColor: COLOR.WHITE,
  },
  track: { width: '75%', height: 8, borderRadius: radius.round, backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
  bar: { height: 8, borderRadius: radius.round, backgroundColor: INPUT.EDIT_BLUE },
});
