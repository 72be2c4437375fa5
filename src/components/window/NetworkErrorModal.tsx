import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { updateCommonStates } from '@/actions/common';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Astronaut } from '@/img/Astronaut';
import { Planet } from '@/img/Planet';
import { useAppDispatch, useAppSelector } from '@/store';
import { Overlay } from '@/utils/platform/Overlay';
import { getRandomInteger } from '@/utils/random';
import { hasNativeDriver } from '@/utils/useAppearing';
import { Loop } from '@/utils/platform/Loop';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';

/** Tells over every scene that a request found no connection. Only its button closes it. */
export function NetworkErrorModal() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.common.isShowNetworkErrorModal);
  // Drawn anew each time, it lies over windows that were opened before.
  if (!isVisible) return null;
  return (
    <Overlay isVisible isTopmost label={labels.networkError}>
      <Space />
      <View role="alertdialog" aria-label={labels.networkError} style={styles.notice}>
        <Text kind="title" role="heading" aria-level={1} style={styles.text}>
          {labels.networkError}
        </Text>
        <Text style={styles.text}>{messages.oopsYourInternetHasGoneToOuterSpace}</Text>
        <Button
          title={labels.ok}
          onPress={() => dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }))}
          canRepeat
          style={styles.button}
        />
      </View>
    </Overlay>
  );
}

function Space() {
  const { width, height } = useWindowDimensions();
  return (
    <View aria-hidden pointerEvents="none" style={styles.space}>
      <View style={styles.planet}>
        <Turning period={30_000}>
          <Planet />
        </Turning>
      </View>
      <Drifting from={styles.lowerLeft} x={[100, width - 200]} y={[100 - height, 100]}>
        <Turning period={50_000}>
          <Astronaut holds="cable" />
        </Turning>
      </Drifting>
      <Drifting from={styles.upperRight} x={[100 - width, 100]} y={[100, height - 100]}>
        <Turning period={60_000} isBackwards>
          <Astronaut holds="trumpet" />
        </Turning>
      </Drifting>
    </View>
  );
}

function Turning({
  period,
  isBackwards = false,
  children,
}: {
  period: number;
  isBackwards?: boolean;
  children: React.ReactNode;
}) {
  return (
    <Loop milliseconds={period} degrees={[0, isBackwards ? -360 : 360]}>
      {children}
    </Loop>
  );
}

type Range = [least: number, most: number];

/** Goes on from one place of the ranges to the next. */
function Drifting({
  from,
  x: [left, right],
  y: [top, bottom],
  children,
}: {
  from: ViewStyle;
  x: Range;
  y: Range;
  children: React.ReactNode;
}) {
  const [place] = useState(() => new Animated.ValueXY());
  useEffect(() => {
    const drift = () =>
      Animated.timing(place, {
        toValue: { x: getRandomInteger(left, right), y: getRandomInteger(top, bottom) },
        duration: getRandomInteger(6000, 10_000),
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: hasNativeDriver,
      }).start(({ finished }) => {
        if (finished) drift();
      });
    drift();
    return () => place.stopAnimation();
  }, [place, left, right, top, bottom]);
  return <Animated.View style={[from, { transform: place.getTranslateTransform() }]}>{children}</Animated.View>;
}

const SKY = '#171A2E';

const styles = StyleSheet.create({
  space: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: SKY },
  planet: { position: 'absolute', top: '12%', left: '55%' },
  lowerLeft: { position: 'absolute', left: 0, bottom: 0 },
  upperRight: { position: 'absolute', right: 0, top: 0 },
  // Readable while somebody floats by behind it.
  notice: {
    width: '100%',
    maxWidth: 340,
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: `${SKY}CC`,
  },
  text: { textAlign: 'center', color: COLOR.WHITE },
  button: { minWidth: 160 },
});
