import { useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR, radius, TOUCH_SIZE } from '@/constants/theme';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type WheelProps = {
  label?: string;
  items: readonly (string | number)[];
  index: number;
  onChange: (index: number) => void;
};

const ROW = TOUCH_SIZE;
const ROWS = 5;

/** A column of values that turns and comes to rest on one of them. */
export function Wheel({ label, items, index, onChange }: WheelProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(index);

  const turnTo = (place: number, animated: boolean) => list.current?.scrollTo({ y: place * ROW, animated });
  const settle = (y: number) => {
    const place = Math.min(items.length - 1, Math.max(0, Math.round(y / ROW)));
    if (place === shown.current) return;
    shown.current = place;
    onChange(place);
  };

  const follow = useEffectEvent(() => {
    if (shown.current !== index) turnTo(index, true);
    shown.current = index;
  });
  useEffect(() => {
    follow();
  }, [index]);
  useEffect(() => () => clearTimeout(rest.current), []);

  return (
    <View role="radiogroup" aria-label={label} style={styles.wheel}>
      <View style={styles.window} />
      <ScrollView
        ref={list}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={() => turnTo(index, false)}
        // It has come to rest when it has been silent for a moment. Browsers tell no other end, and snap by style.
        onScroll={({ nativeEvent }) => {
          const { y } = nativeEvent.contentOffset;
          clearTimeout(rest.current);
          rest.current = setTimeout(() => settle(y), 120);
        }}
        style={{ scrollSnapType: 'y mandatory' } as object}
        contentContainerStyle={styles.items}
      >
        {items.map((item, place) => (
          <Touchable
            key={place}
            role="radio"
            aria-checked={place === index}
            onPress={() => turnTo(place, true)}
            style={[styles.item, { scrollSnapAlign: 'center' } as object]}
          >
            <Text kind={place === index ? 'strong' : 'body'} numberOfLines={1} maxFontSizeMultiplier={1.3}>
              {item}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: ROW * ROWS, maxHeight: ROW * ROWS },
  window: {
    position: 'absolute',
    top: ROW * 2,
    left: 0,
    right: 0,
    height: ROW,
    borderRadius: radius.m,
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  items: { paddingVertical: ROW * 2 },
  item: { height: ROW, alignItems: 'center', justifyContent: 'center' },
});
