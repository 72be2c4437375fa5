import { use, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { KeyboardAvoidingView, KeyboardAwareScrollView, useKeyboardHeight } from '@/utils/platform/keyboard';
import { ReturnKeys } from '@/components/form/ReturnKeys';
import { Faults, usePageFaults } from '@/components/form/useFaults';
import { useRefresh } from '@/components/list/useRefresh';
import { HeaderAbove } from './HeaderAbove';
import { useRoomBelow } from './RoomBelow';
import { useMoreBelow } from './useMoreBelow';

export type PageProps = {
  /**
   * The main button of a form, with what belongs beside it. It follows the last field, and stays in sight, also over the
   * keyboard, where the fields are longer than the screen. With an action the page is a form and white; `null` stands
   * for one that comes later.
   */
  action?: ReactNode;
  /** Sends the form: the return key does it in the last field. */
  onSubmit?: () => void;
  /** Pulling the content down runs it. */
  onRefresh?: () => Promise<unknown>;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Content that scrolls: of a `Screen`, which has one of its own, or of one of its `Tabs`. */
export function Page({ action, onSubmit, onRefresh, style, children }: PageProps) {
  const { scroll, faults } = usePageFaults();
  const refreshControl = useRefresh(onRefresh);
  const room = useRoomBelow();
  const tellHeader = use(HeaderAbove);
  const isTyping = useKeyboardHeight() > 0;
  const [actionHeight, setActionHeight] = useState(0);
  const isForm = action !== undefined;
  const { measured, sign } = useMoreBelow();

  return (
    <KeyboardAvoidingView
      behavior="padding"
      automaticOffset
      enabled={isForm}
      style={[styles.fill, isForm && styles.form]}
    >
      <View style={action ? styles.fields : styles.fill}>
        <KeyboardAwareScrollView
          ref={scroll}
          bottomOffset={actionHeight + space.xl}
          keyboardShouldPersistTaps="handled"
          refreshControl={refreshControl}
          {...measured}
          onScroll={event => {
            measured.onScroll(event);
            tellHeader?.(event.nativeEvent.contentOffset.y > space.s);
          }}
          contentContainerStyle={[styles.content, { paddingBottom: action ? space.m : room + space.l }, style]}
        >
          <Faults value={faults}>
            <ReturnKeys onSubmit={onSubmit}>{children}</ReturnKeys>
          </Faults>
        </KeyboardAwareScrollView>
      </View>
      {action ? (
        <View
          onLayout={({ nativeEvent }) => setActionHeight(nativeEvent.layout.height)}
          style={[styles.action, { paddingBottom: isTyping ? space.s : Math.max(room, space.m) }]}
        >
          {sign}
          {action}
        </View>
      ) : null}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { backgroundColor: COLOR.WHITE },
  // As high as they are, until the screen is full.
  fields: { flexShrink: 1 },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    padding: space.m,
    gap: space.m,
  },
  action: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: space.m,
    gap: space.s,
    backgroundColor: COLOR.WHITE,
    // Fields that go on below it fade out.
    boxShadow: `0 -${space.s}px ${space.s}px ${COLOR.WHITE}`,
  },
});
