import { useEffect, useEffectEvent, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { checkForUnsavedData } from '@/actions/common';
import type { Result } from '@/actions/results';
import { giveUp } from '@/api/client';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import { onBack } from '@/utils/platform/back';
import { KeyboardAwareScrollView } from '@/utils/platform/keyboard';
import { AlertModal } from '@/components/window/AlertModal';
import { Header, type HeaderProps } from './Header';
import { LoadingModal } from './LoadingModal';
import { ReturnKeys } from '@/components/form/ReturnKeys';
import { Faults, useFaults, type ScreenRef } from '@/components/form/useFaults';
import { useRefresh } from '@/components/list/useRefresh';

type ScreenProps = Omit<HeaderProps, 'onBack' | 'style'> & {
  ref?: Ref<ScreenRef>;
  /** Replaces the header; `null` leaves it out. */
  header?: ReactNode;
  /** Runs in place of going back, for the header's arrow and the phone's back button. */
  onLeave?: () => void;
  /** Asks before what was typed is lost. */
  hasChanges?: boolean;
  /** For screens without cards. */
  isWhite?: boolean;
  /** False for screens that fill the height themselves: lists, tabs, calls. */
  canScroll?: boolean;
  /** Pulling the content down runs it. */
  onRefresh?: () => Promise<unknown>;
  /** How a task ended, and what follows: both come from `useTask`. */
  result?: Result | null;
  onResultClose?: () => void;
  /** Sends the form: the return key does it in the last field. */
  onSubmit?: () => void;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The frame of every screen: header, content, the wait while a request runs, results and the question before changes are lost. */
export function Screen({
  ref,
  header,
  onLeave,
  hasChanges = false,
  isWhite = false,
  canScroll = true,
  onRefresh,
  result = null,
  onResultClose,
  onSubmit,
  footer,
  style,
  children,
  ...bar
}: ScreenProps) {
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isLoading = useAppSelector(state => state.common.loading);
  const loadingText = useAppSelector(state => state.common.loadingText);
  const isNetworkErrorShown = useAppSelector(state => state.common.isShowNetworkErrorModal);
  const refreshControl = useRefresh(onRefresh);
  const { scroll, faults } = useFaults(ref);

  const leave = () => (onLeave ? onLeave() : back());
  const tryToLeave = () => checkForUnsavedData({ hasChanges, leave });
  const isGuarded = isFocused && (hasChanges || Boolean(onLeave));
  const goBack = useEffectEvent(tryToLeave);
  useEffect(
    () =>
      isGuarded
        ? onBack(() => {
            goBack();
            return true;
          })
        : undefined,
    [isGuarded],
  );

  const bottom = { paddingBottom: footer ? 0 : insets.bottom };
  const isCovered = isLoading || isNetworkErrorShown || Boolean(result);
  return (
    <View style={styles.fill}>
      {/* Android's screen reader would reach what is covered. Not collapsable: to begin hiding would take the keyboard from its field. */}
      <View
        collapsable={false}
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
        style={[styles.screen, isWhite && styles.white, { paddingLeft: insets.left, paddingRight: insets.right }]}
      >
        {header === undefined ? (
          <Header {...bar} onBack={tryToLeave} style={bar.isTransparent && styles.over} />
        ) : (
          header
        )}
        {canScroll ? (
          <KeyboardAwareScrollView
            ref={scroll}
            bottomOffset={space.xl}
            keyboardShouldPersistTaps="handled"
            refreshControl={refreshControl}
            style={styles.fill}
            contentContainerStyle={[styles.content, { paddingBottom: bottom.paddingBottom + space.l }, style]}
          >
            <Faults value={faults}>
              <ReturnKeys onSubmit={onSubmit}>{children}</ReturnKeys>
            </Faults>
          </KeyboardAwareScrollView>
        ) : (
          <View style={[styles.fill, bottom, style]}>{children}</View>
        )}
        {footer ? (
          <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, space.m) }]}>
            <View style={styles.footerContent}>{footer}</View>
          </View>
        ) : null}
      </View>
      <LoadingModal isVisible={isLoading && isFocused} text={loadingText} onClose={giveUp} />
      <AlertModal result={isFocused && !isLoading && !isNetworkErrorShown ? result : null} onClose={onResultClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
  white: { backgroundColor: COLOR.WHITE },
  fill: { flex: 1 },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    padding: space.m,
    gap: space.m,
  },
  footer: {
    paddingTop: space.m,
    paddingHorizontal: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    backgroundColor: COLOR.WHITE,
  },
  footerContent: { width: '100%', maxWidth: MAX_CONTENT_WIDTH - 2 * space.m, alignSelf: 'center', gap: space.s },
});
