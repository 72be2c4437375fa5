import { Suspense, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { lazily } from '@/utils/lazily';
import { sceneInUse } from '@/utils/splashTime';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { PageShown } from '@/components/screen/PageShown';
import { useIsInSight } from '@/components/screen/useIsInSight';
import type { CarouselHandle } from './CarouselPages';
import { Entry } from './Entry';

export type { CarouselHandle };

type CarouselProps<Item> = {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  /** `deck`: cards that lie on each other. The screen has the controls. */
  kind?: 'pages' | 'deck';
  /** Goes on by itself and round and round while it is in sight. */
  isAutomatic?: boolean;
  initialIndex?: number;
  /** Another item has come to the front. */
  onChange?: (index: number) => void;
  /** False where the screen has its own way to turn the pages, `dots` where arrows would cover too much. */
  hasControls?: boolean | 'dots';
  /** Fingers don't turn the pages, but do something on the one in front. */
  isLocked?: boolean;
  /** With a height, unless it fills its place. */
  style?: StyleProp<ViewStyle>;
};

/** Items side by side, one at a time. Only the one in front and those beside it are there. */
export function Carousel<Item>({
  ref,
  data,
  keyExtractor,
  renderItem,
  kind = 'pages',
  isAutomatic = false,
  initialIndex = 0,
  onChange,
  hasControls,
  isLocked = false,
  style,
}: CarouselProps<Item>) {
  const pages = useRef<CarouselHandle>(null);
  const [front, setFront] = useState(initialIndex);
  const [width, setWidth] = useState(0);
  const index = Math.min(front, data.length - 1);
  const isInSight = useIsInSight();
  const hasDots = hasControls ?? kind === 'pages';
  const hasArrows = hasControls !== 'dots';

  const turn = (to: number) => {
    setFront(to);
    onChange?.(to);
  };
  const handle: CarouselHandle = {
    // Before what moves the pages is there, they change at once.
    goTo: to => (pages.current ? pages.current.goTo(to) : turn(to)),
    next: () => (pages.current ? pages.current.next() : turn((index + 1) % data.length)),
    previous: () => (pages.current ? pages.current.previous() : turn((index + data.length - 1) % data.length)),
  };
  useImperativeHandle(ref, () => handle);

  const renderPage = (place: number) => (
    <View style={[styles.page, kind === 'deck' && styles.card]}>
      <PageShown value={isInSight && place === index}>
        <Entry of={data[place]} draw={() => renderItem(data[place], place)} />
      </PageShown>
    </View>
  );

  if (!data.length) return <View style={[styles.carousel, style]} />;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={[styles.carousel, style]}>
      <Suspense fallback={renderPage(index)}>
        {width ? (
          <CarouselPages
            ref={pages}
            width={width}
            keys={data.map(keyExtractor)}
            renderPage={renderPage}
            isDeck={kind === 'deck'}
            isLooping={isAutomatic}
            isLocked={isLocked}
            isPlaying={isAutomatic && isInSight}
            initialIndex={index}
            onTurn={turn}
          />
        ) : (
          renderPage(index)
        )}
      </Suspense>
      {hasDots && data.length > 1 ? (
        <>
          {hasArrows && (isAutomatic || index > 0) ? <Arrow isBack onPress={handle.previous} /> : null}
          {hasArrows && (isAutomatic || index < data.length - 1) ? <Arrow onPress={handle.next} /> : null}
          <Dots count={data.length} index={index} onPress={handle.goTo} />
        </>
      ) : null}
    </View>
  );
}

/** What moves it is large, so it comes once the scene is in use. */
const CarouselPages = lazily(async () => {
  await sceneInUse();
  return import('./CarouselPages');
}, 'CarouselPages');

const Arrow = ({ isBack = false, onPress }: { isBack?: boolean; onPress: () => void }) => (
  <Touchable
    aria-label={isBack ? labels.previous : labels.next}
    onPress={onPress}
    style={[styles.arrow, isBack ? styles.left : styles.right]}
  >
    <View style={styles.shade}>
      <Icon name={isBack ? 'chevron-left' : 'chevron-right'} color={COLOR.WHITE} />
    </View>
  </Touchable>
);

const MAX_DOTS = 10;
const DOTS_WIDTH = 200;

function Dots({ count, index, onPress }: { count: number; index: number; onPress: (index: number) => void }) {
  return (
    <View pointerEvents="box-none" style={styles.foot}>
      <View role={count > MAX_DOTS ? undefined : 'tablist'} style={[styles.shade, styles.dots]}>
        {count > MAX_DOTS ? (
          <Text kind="caption" style={styles.place}>
            {index + 1} / {count}
          </Text>
        ) : (
          Array.from({ length: count }, (_, place) => (
            <Touchable
              key={place}
              role="tab"
              aria-label={fillIn(labels.pageN, place + 1)}
              aria-selected={place === index}
              onPress={() => onPress(place)}
              style={[styles.dotPlace, { width: Math.min(TOUCH_SIZE, DOTS_WIDTH / count) }]}
            >
              <View style={[styles.dot, place === index && styles.current]} />
            </Touchable>
          ))
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { flexGrow: 1, overflow: 'hidden' },
  page: { flex: 1 },
  // Leaves room at the sides, where the next cards look out.
  card: { marginHorizontal: space.l },
  arrow: {
    position: 'absolute',
    top: '50%',
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    marginTop: -TOUCH_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 0 },
  right: { right: 0 },
  shade: { borderRadius: radius.round, backgroundColor: COLOR.SHADE },
  foot: { position: 'absolute', left: TOUCH_SIZE, right: TOUCH_SIZE, bottom: space.s, alignItems: 'center' },
  dots: { flexDirection: 'row', minHeight: 20, alignItems: 'center', paddingHorizontal: space.s },
  // Reaches over what is seen of it.
  dotPlace: {
    height: TOUCH_SIZE,
    marginVertical: (20 - TOUCH_SIZE) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 6, height: 6, borderRadius: radius.round, backgroundColor: COLOR.WHITE, opacity: 0.6 },
  current: { width: 10, height: 10, opacity: 1 },
  place: { color: COLOR.WHITE },
});
