import type { ComponentProps, Ref } from 'react';
import { View } from 'react-native';
import { FlashList as List, type FlashListProps, type FlashListRef } from '@shopify/flash-list';

type Props<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** Any long list. It draws only the rows in sight. */
export const FlashList = <Item,>(props: Props<Item>) => <List {...props} CellRendererComponent={Frame} />;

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
