import { useEffect, useEffectEvent, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { checkForUnsavedData } from '@/actions/common';
import { stopTransfer } from '@/actions/transfer';
import type { Result } from '@/actions/results';
import { giveUp } from '@/api/client';
import { COLOR } from '@/constants/theme';
import { useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import { onBack } from '@/utils/platform/back';
import { useUnfinished } from '@/utils/unfinished';
import { AlertModal } from '@/components/window/AlertModal';
import { Header, type HeaderProps } from './Header';
import { HeaderAbove } from './HeaderAbove';
import { LoadingModal } from './LoadingModal';
import { Page, type PageProps } from './Page';
import { RoomBelow } from './RoomBelow';
import { FaultyPages, useScreenFaults, type ScreenRef } from '@/components/form/useFaults';

/** Lists, tabs and calls fill the height themselves, and bring their own buttons. */
type Filling = { canScroll: false; action?: undefined; onRefresh?: undefined };

type ScreenProps = Omit<HeaderProps, 'onBack' | 'style'> &
  PageProps &
  ({ canScroll?: true } | Filling) & {
    ref?: Ref<ScreenRef>;
    /** Replaces the header; `null` leaves it out. */
    header?: ReactNode;
    /** Runs in place of going back, for the header's arrow and the phone's back button. */
    onLeave?: () => void;
    /** Asks before what was typed is lost. */
    hasChanges?: boolean;
    /** They are edits of what stays as it was. */
    isEdit?: boolean;
    /** Its content runs to both sides of a phone that is held sideways, and keeps clear of the notch itself. */
    runsToSides?: boolean;
    /** How a task ended, and what follows: both come from `useTask`. */
    result?: Result | null;
    onResultClose?: () => void;
  };

/** The frame of every screen: header, content, the wait while a request runs, results and the question before changes are lost. */
export function Screen({
  ref,
  header,
  onLeave,
  hasChanges,
  isEdit,
  canScroll = true,
  runsToSides = false,
  result = null,
  onResultClose,
  action,
  onSubmit,
  onRefresh,
  style,
  children,
  ...bar
}: ScreenProps) {
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isLoading = useAppSelector(state => state.common.loading);
  const loadingText = useAppSelector(state => state.common.loadingText);
  const percent = useAppSelector(state => state.common.loadingPercent);
  const isNetworkErrorShown = useAppSelector(state => state.common.isShowNetworkErrorModal);
  const pages = useScreenFaults(ref);
  const [isOverContent, setOverContent] = useState(false);

  const leave = () => (onLeave ? onLeave() : back());
  const tryToLeave = () => checkForUnsavedData({ hasChanges, isEdit, leave });
  const isGuarded = isFocused && Boolean(hasChanges || onLeave);
  const goBack = useEffectEvent(() => {
    if (isGuarded) tryToLeave();
    return isGuarded;
  });
  // Once, from its beginning: the last to listen is asked first, and that has to stay the call around its boards.
  useEffect(() => onBack(() => goBack()), []);

  const isCovered = isLoading || isNetworkErrorShown || Boolean(result);
  // A form that doesn't say whether it has changes may have some.
  useUnfinished(isCovered || (hasChanges ?? Boolean(action)));
  return (
    <View style={styles.fill}>
      {/* Android's screen reader would reach what is covered. Not collapsable: to begin hiding would take the keyboard from its field. */}
      <View
        collapsable={false}
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
        style={styles.screen}
      >
        {header === undefined ? (
          <Header
            {...bar}
            onBack={tryToLeave}
            style={bar.isTransparent && [styles.over, isOverContent && styles.ground]}
          />
        ) : (
          header
        )}
        <RoomBelow value={null}>
          <FaultyPages value={pages}>
            <HeaderAbove value={bar.isTransparent ? setOverContent : undefined}>
              <View
                style={[
                  styles.fill,
                  !runsToSides && { paddingLeft: insets.left, paddingRight: insets.right },
                  canScroll ? action !== undefined && styles.form : style,
                ]}
              >
                {canScroll ? (
                  <Page action={action} onSubmit={onSubmit} onRefresh={onRefresh} style={style}>
                    {children}
                  </Page>
                ) : (
                  children
                )}
              </View>
            </HeaderAbove>
          </FaultyPages>
        </RoomBelow>
      </View>
      <LoadingModal
        isVisible={isLoading && isFocused}
        text={loadingText}
        percent={percent}
        onClose={percent === null ? giveUp : stopTransfer}
      />
      <AlertModal result={isFocused && !isLoading && !isNetworkErrorShown ? result : null} onClose={onResultClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
  // What transparent headers hold is white.
  ground: { backgroundColor: COLOR.BLACK },
  fill: { flex: 1 },
  form: { backgroundColor: COLOR.WHITE },
});
