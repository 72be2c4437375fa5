import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { space } from '@/constants/theme';
import { useKeyboardHeight } from '@/utils/platform/keyboard';
import { useMoreBelow } from '@/components/screen/useMoreBelow';

type WindowFormProps = {
  /** With what has to be seen beside them, such as a price. */
  buttons?: ReactNode;
  refreshControl?: ReactElement<RefreshControlProps>;
  children: ReactNode;
};

/** What a window holds, scrolling above its buttons. Where the keyboard leaves no room for these, they scroll along. */
export function WindowForm({ buttons, refreshControl, children }: WindowFormProps) {
  const isTyping = useKeyboardHeight() > 0;
  const { measured, sign } = useMoreBelow();
  return (
    <>
      <ScrollView
        {...measured}
        alwaysBounceVertical={Boolean(refreshControl)}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {children}
        {isTyping ? buttons : null}
      </ScrollView>
      {buttons && !isTyping ? (
        <View style={styles.buttons}>
          {sign}
          {buttons}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // A browser gives the focus to the first thing that takes it, also to what scrolls.
  scroll: { flexGrow: 0, outlineStyle: 'solid', outlineWidth: 0 },
  // The point above and below keeps the ring around a focused field whole.
  content: { paddingHorizontal: space.l, paddingVertical: 1, gap: space.m },
  buttons: { paddingHorizontal: space.l, gap: space.s },
});
