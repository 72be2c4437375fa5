import type { ReactNode } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { COLOR, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { moveItem } from '@/utils/lists';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { useRoomBelow } from '@/components/screen/RoomBelow';

type SortableListProps<Item> = {
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  /** What a screen reader says of the item. */
  labelOf: (item: Item, index: number) => string;
  onPress: (item: Item, index: number) => void;
  /** Takes the new order. */
  onSort: (data: Item[]) => void;
  /** Puts the items side by side in a strip of this height, where a long press begins to drag. Rows have a handle. */
  stripHeight?: number;
};

/** A short list in an order that people give it: by dragging, with the arrow keys, or through their screen reader. */
export function SortableList<Item>({
  data,
  keyExtractor,
  renderItem,
  labelOf,
  onPress,
  onSort,
  stripHeight,
}: SortableListProps<Item>) {
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const isStrip = stripHeight !== undefined;
  const room = useRoomBelow();

  const move = (index: number, by: number) => {
    const to = index + by;
    if (!by || !data[to]) return;
    onSort(moveItem(data, index, to));
    AccessibilityInfo.announceForAccessibility(`${to + 1} / ${data.length}`);
  };

  return (
    <Animated.ScrollView
      ref={scroll}
      horizontal={isStrip}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      style={isStrip && [styles.strip, { height: stripHeight }]}
      contentContainerStyle={!isStrip && { paddingBottom: room }}
    >
      <Sortable.Grid
        {...(isStrip ? { rows: 1, rowHeight: stripHeight } : { columns: 1 })}
        data={[...data]}
        keyExtractor={keyExtractor}
        customHandle={!isStrip}
        scrollableRef={scroll}
        autoScrollDirection={isStrip ? 'horizontal' : 'vertical'}
        overDrag={isStrip ? 'horizontal' : 'vertical'}
        dragActivationDelay={isStrip ? 200 : 0}
        activeItemScale={isStrip ? 1.1 : 1.02}
        onDragEnd={({ fromIndex, toIndex, data: sorted }) => {
          if (fromIndex !== toIndex) onSort(sorted);
        }}
        renderItem={({ item, index }) => (
          <View
            onKeyDown={({ nativeEvent }) => move(index, steps[nativeEvent.key] ?? 0)}
            style={isStrip ? styles.cell : styles.row}
          >
            <Touchable
              aria-label={labelOf(item, index)}
              accessibilityActions={[
                { name: 'earlier', label: labels.moveEarlier },
                { name: 'later', label: labels.moveLater },
              ]}
              onAccessibilityAction={({ nativeEvent }) => move(index, nativeEvent.actionName === 'earlier' ? -1 : 1)}
              onPress={() => onPress(item, index)}
              style={!isStrip && styles.front}
            >
              {renderItem(item, index)}
            </Touchable>
            {isStrip ? null : (
              <Sortable.Handle>
                <View style={styles.handle}>
                  <Icon name="unfold-more" color={COLOR.SYSTEM_GRAY} />
                </View>
              </Sortable.Handle>
            )}
          </View>
        )}
      />
    </Animated.ScrollView>
  );
}

const steps: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cell: { flex: 1, justifyContent: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center' },
  front: { flex: 1 },
  handle: { width: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
