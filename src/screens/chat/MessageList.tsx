import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, MAX_CONTENT_WIDTH, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { KeyboardStickyView } from '@/utils/platform/keyboard';
import { Spinner } from '@/components/basics/Spinner';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Entry } from '@/components/list/Entry';
import { FlashList } from '@/components/list/FlashList';

type MessageListProps<Message> = Pick<FlashListProps<Message>, 'renderItem' | 'getItemType'> & {
  /** The oldest first. */
  data: readonly Message[];
  keyExtractor: (message: Message) => string;
  /** What the reader has written is always brought into sight. */
  isOwn: (message: Message) => boolean;
  hasOlder: boolean;
  isLoading: boolean;
  /** Brings what was before `data`. Called at first, and when the reader comes near its beginning. */
  loadOlder: () => void;
  /** Stands below the list and above the keyboard: the `MessageBar`. */
  children: ReactNode;
};

/** A conversation. It begins at its end, loads upwards, and follows new messages while the reader is at the end. */
export function MessageList<Message>({
  data,
  keyExtractor,
  isOwn,
  hasOlder,
  isLoading,
  loadOlder,
  children,
  renderItem,
  ...rest
}: MessageListProps<Message>) {
  const list = useRef<FlashListRef<Message>>(null);
  const { bottom } = useSafeAreaInsets();
  const [isAtEnd, setAtEnd] = useState(true);
  const isEmpty = !data.length;
  const last = data.at(-1);
  const newest = last && keyExtractor(last);
  const [seen, setSeen] = useState(newest);
  if (isAtEnd && seen !== newest) setSeen(newest);
  const isAtVeryEnd = useRef(true);
  const measured = useRef(newest);

  const loadNext = () => {
    const shown = isEmpty ? null : list.current;
    const isNearStart = !shown || shown.getAbsoluteLastScrollOffset() < shown.getWindowSize().height / 2;
    if (hasOlder && !isLoading && isNearStart) loadOlder();
  };
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const below = contentSize.height - layoutMeasurement.height - contentOffset.y;
    setAtEnd(below < layoutMeasurement.height * END);
    isAtVeryEnd.current = below < space.s;
    loadNext();
  };

  // At first, and when too little has arrived to fill the screen. The list finds its place before.
  const goOn = useEffectEvent(loadNext);
  useEffect(() => {
    const timer = setTimeout(() => goOn(), isEmpty ? 0 : 200);
    return () => clearTimeout(timer);
  }, [data, isEmpty, hasOlder, isLoading]);

  // The list follows what is new, but not a message that grows, such as one whose lesson has just loaded.
  const keepEnd = () => {
    if (isAtVeryEnd.current && measured.current === newest) list.current?.scrollToEnd({ animated: false });
    measured.current = newest;
  };

  const showOwn = useEffectEvent(() => {
    if (last && !isAtEnd && isOwn(last)) list.current?.scrollToEnd({ animated: true });
  });
  useEffect(() => {
    showOwn();
  }, [newest]);

  return (
    <View style={styles.frame}>
      {/* It moves as a whole, so the list keeps its place. What goes out at the top is back when the list is dragged. */}
      <KeyboardStickyView offset={{ opened: bottom }} style={styles.fill}>
        <View
          // The bar has grown.
          onLayout={() => {
            if (isAtEnd) list.current?.scrollToEnd({ animated: false });
          }}
          style={styles.fill}
        >
          <FlashList
            {...rest}
            renderItem={info => <Entry of={info.item} draw={() => renderItem?.(info)} />}
            ref={list}
            // For the keyboard, as messages have nothing to be reached.
            tabIndex={0}
            data={data}
            keyExtractor={keyExtractor}
            maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: END }}
            onScroll={follow}
            onContentSizeChange={keepEnd}
            onScrollBeginDrag={Keyboard.dismiss}
            keyboardShouldPersistTaps="handled"
            // Keeps its room, or the messages would jump when the last of them have come.
            ListHeaderComponent={
              <View style={styles.waiting}>{hasOlder ? <Spinner color={COLOR.SYSTEM_GRAY} /> : null}</View>
            }
            contentContainerStyle={styles.content}
          />
          <View aria-live="polite" pointerEvents="box-none" style={styles.hint}>
            {isAtEnd ? null : (
              <Touchable
                aria-label={labels.newestMessage}
                onPress={() => list.current?.scrollToEnd({ animated: true })}
                style={styles.toEnd}
              >
                {seen === newest ? null : <Text kind="strong">{labels.newMsg}</Text>}
                <Icon name="arrow-downward" size={20} />
              </Touchable>
            )}
          </View>
        </View>
        {children}
      </KeyboardStickyView>
    </View>
  );
}

/** Within this part of the list's height from its end the reader counts as being there. */
const END = 0.2;

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center', paddingBottom: space.s },
  waiting: { height: TOUCH_SIZE, justifyContent: 'center' },
  hint: { position: 'absolute', left: 0, right: 0, bottom: space.s, alignItems: 'center' },
  toEnd: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minWidth: TOUCH_SIZE,
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.m - 4,
    borderRadius: radius.round,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.3)',
  },
});
