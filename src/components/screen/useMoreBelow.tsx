import { useRef, useState } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';

/** For content that scrolls above buttons: a line that ends there would look like the last. `sign` stands at their top. */
export function useMoreBelow() {
  const sizes = useRef({ view: 0, content: 0, offset: 0 });
  const [goesOn, setGoesOn] = useState(false);
  const measure = (changed: Partial<typeof sizes.current>) => {
    const { view, content, offset } = Object.assign(sizes.current, changed);
    setGoesOn(content - view - offset > space.l);
  };
  const measured = {
    onLayout: ({ nativeEvent }) => measure({ view: nativeEvent.layout.height }),
    onContentSizeChange: (_, content) => measure({ content }),
    onScroll: ({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y }),
    scrollEventThrottle: 16,
  } satisfies ScrollViewProps;
  const sign = goesOn ? (
    <View aria-hidden pointerEvents="none" style={styles.sign}>
      <Icon name="expand-more" color={COLOR.QUIET_TEXT} />
    </View>
  ) : null;
  return { measured, sign };
}

const styles = StyleSheet.create({
  // Its ground keeps it apart from the words beside it.
  sign: {
    position: 'absolute',
    top: -space.l,
    alignSelf: 'center',
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
    backgroundColor: COLOR.WHITE,
    boxShadow: `0 0 ${space.s}px ${space.s}px ${COLOR.WHITE}`,
  },
});
