import type { ComponentProps, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlashList as List, type FlashListProps, type FlashListRef } from '@shopify/flash-list';

type Props<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** Any long list. It draws only the rows in sight. */
export const FlashList = <Item,>(props: Props<Item>) => (
  <List {...props} CellRendererComponent={Frame} overrideProps={{ style: styles.list }} />
);

/** Around each row. Phones tell its size a moment later. If the list has become shorter by then, it throws. */
const Frame = ({ onLayout, ...rest }: ComponentProps<typeof View>) => (
  <View
    {...rest}
    onLayout={event => {
      try {
        onLayout?.(event);
      } catch {
        // That would end the app, and a row that has gone needs no size.
      }
    }}
  />
);

const styles = StyleSheet.create({
  // A browser's scroll bar has its room, also when it isn't there. Rows that are lower beside it could need none, and without
  // it need it again.
  list: { scrollbarGutter: 'stable' } as object,
});
