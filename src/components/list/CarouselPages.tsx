import { useEffect, useEffectEvent, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { GestureDetector, GestureHandlerRootView, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useScreenReader } from '@/utils/platform/screenReader';

export type CarouselHandle = { goTo: (index: number) => void; next: () => void; previous: () => void };

type CarouselPagesProps = {
  ref: Ref<CarouselHandle>;
  width: number;
  keys: readonly string[];
  renderPage: (index: number) => ReactNode;
  isDeck: boolean;
  isLooping: boolean;
  isLocked: boolean;
  isPlaying: boolean;
  initialIndex: number;
  onTurn: (index: number) => void;
};

/**
 * What moves in a `Carousel`. Its places are numbered on and on, also below 0: round and round, each shows the item
 * whose turn it is.
 */
export function CarouselPages({
  ref,
  width,
  keys,
  renderPage,
  isDeck,
  isLooping,
  isLocked,
  isPlaying,
  initialIndex,
  onTurn,
}: CarouselPagesProps) {
  const count = keys.length;
  const end = count - 1;
  const itemAt = (place: number) => ((place % count) + count) % count;
  const [front, setFront] = useState(initialIndex);
  // What is passed on the way from there to the front.
  const [origin, setOrigin] = useState(initialIndex);
  const [isHeld, setHeld] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const isCalm = useReducedMotion();
  const isRead = useScreenReader();
  const position = useSharedValue(initialIndex);
  const start = useSharedValue(initialIndex);

  const turnTo = (place: number) => {
    const to = isLooping ? place : Math.min(end, Math.max(0, place));
    position.set(
      withTiming(to, timing, isDone => {
        'worklet';
        if (isDone) scheduleOnRN(setOrigin, to);
      }),
    );
    if (to === front) return;
    setFront(to);
    onTurn(itemAt(to));
  };
  useImperativeHandle(ref, () => ({
    goTo: index => turnTo(front - itemAt(front) + index),
    next: () => turnTo(front + 1),
    previous: () => turnTo(front - 1),
  }));

  const goOn = useEffectEvent(() => turnTo(front + 1));
  // Nothing turns away under whoever has it read out or has come there by keyboard.
  const moves = isPlaying && !isCalm && !isRead && !isFocused && !isHeld && count > 1;
  useEffect(() => {
    if (!moves) return;
    const timer = setTimeout(() => goOn(), 5000);
    return () => clearTimeout(timer);
  }, [moves, front]);

  // Items that go may take the last place with them.
  if (!isLooping && front > end) {
    setFront(end);
    setOrigin(end);
  }
  const keepToEnd = useEffectEvent(() => {
    if (isLooping || position.get() <= end) return;
    position.set(end);
    onTurn(end);
  });
  useEffect(() => {
    keepToEnd();
  }, [end]);

  const letGo = (way: number) => {
    setHeld(false);
    turnTo(front + (Math.abs(way) > 0.3 ? Math.sign(way) : 0));
  };
  const pan = usePanGesture({
    enabled: count > 1 && !isLocked,
    maxPointers: 1,
    // What it lies in can still be scrolled up and down.
    activeOffsetX: [-10, 10],
    failOffsetY: [-15, 15],
    onActivate: () => {
      'worklet';
      start.set(position.get());
      scheduleOnRN(setHeld, true);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      const place = start.get() - translationX / width;
      position.set(isLooping ? place : Math.min(end + 0.2, Math.max(-0.2, place)));
    },
    onDeactivate: ({ translationX, velocityX }) => {
      'worklet';
      scheduleOnRN(letGo, -(translationX + velocityX * 0.2) / width);
    },
  });

  const first = Math.min(front, origin) - 1;
  const last = Math.max(front, origin) + (isDeck ? 2 : 1);
  const places = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  return (
    // The home has no gesture root around it.
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <GestureDetector gesture={pan} touchAction="pan-y">
        <View onFocus={() => setFocused(true)} onBlur={() => setFocused(false)} style={StyleSheet.absoluteFill}>
          {places
            .filter(place => isLooping || keys[place] !== undefined)
            .map(place => (
              <Page
                key={`${Math.floor(place / count)} ${keys[itemAt(place)]}`}
                place={place}
                position={position}
                width={width}
                isDeck={isDeck}
                isFront={place === front}
              >
                {renderPage(itemAt(place))}
              </Page>
            ))}
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

type PageProps = {
  place: number;
  position: SharedValue<number>;
  width: number;
  isDeck: boolean;
  isFront: boolean;
  children: ReactNode;
};

function Page({ place, position, width, isDeck, isFront, children }: PageProps) {
  const style = useAnimatedStyle(() => {
    const away = place - position.get();
    if (!isDeck) return { transform: [{ translateX: away * width }] };
    return {
      // The card after the last one that looks out comes in as the first leaves.
      opacity: Math.min(1, Math.max(0, 3 - away)),
      transform:
        away < 0
          ? [{ translateX: away * width * 1.2 }, { rotate: `${away * 12}deg` }]
          : [{ translateX: away * 14 }, { scale: 1 - away * 0.04 }],
    };
  });
  return (
    <Animated.View {...(isFront ? null : covered)} style={[StyleSheet.absoluteFill, layer, { zIndex: -place }, style]}>
      {children}
    </Animated.View>
  );
}

/** Neither screen readers nor the keyboard come there. */
const covered = { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants', inert: true } as ViewProps;

/** Browsers would draw what is on a page anew for each step that it moves. */
const layer = { willChange: 'transform, opacity' } as object;

const timing = { duration: 350, easing: Easing.out(Easing.quad) };
