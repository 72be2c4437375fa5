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
  const chosen = useRef(index);
  // While it turns to a value by itself, those that it passes aren't meant.
  const isSent = useRef(false);

  const choose = (place: number) => {
    if (place === chosen.current) return;
    chosen.current = place;
    onChange(place);
  };
  const follow = (y: number) => {
    const place = Math.min(items.length - 1, Math.max(0, Math.round(y / ROW)));
    if (!isSent.current) choose(place);
    // It has come to rest when it has been silent for a moment: browsers tell no other end.
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      isSent.current = false;
      choose(place);
    }, 120);
  };
  const turnTo = (place: number, animated: boolean) => {
    isSent.current = true;
    follow(place * ROW);
    list.current?.scrollTo({ y: place * ROW, animated });
  };

  const obey = useEffectEvent(() => {
    if (index === chosen.current) return;
    chosen.current = index;
    turnTo(index, true);
  });
  useEffect(() => {
    obey();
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
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        // Browsers snap by style.
        style={{ scrollSnapType: 'y mandatory' } as object}
        contentContainerStyle={styles.items}
      >
        {items.map((item, place) => (
          <Touchable
            key={place}
            role="radio"
            aria-checked={place === index}
            onPress={() => {
              choose(place);
              turnTo(place, true);
            }}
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
