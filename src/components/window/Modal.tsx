import { useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  useWindowDimensions,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Backdrop } from '@/utils/platform/Backdrop';
import { KeyboardAvoidingView } from '@/utils/platform/keyboard';
import { Window } from '@/utils/platform/Window';
import { hasNativeDriver, useAppearing } from '@/utils/useAppearing';
import { Text } from '@/components/basics/Text';
import { ReturnKeys } from '@/components/form/ReturnKeys';
import { useRefresh } from '@/components/list/useRefresh';
import { useOpening, type OpeningProps } from './useOpening';
import { useYielding } from './useYielding';
import { WindowForm } from './WindowForm';

type ModalProps = OpeningProps & {
  /** Drawers and pages don't show it; screen readers say it. */
  title?: string;
  /** What screen readers say without one; else it is the name of the button that has opened the window. */
  'aria-label'?: string;
  /** `card`: in the middle. `sheet`: slides in from below. `drawer`: from a side. `page`: covers the whole screen. */
  kind?: 'card' | 'sheet' | 'drawer' | 'page';
  /** Of a drawer: where its button is. */
  side?: 'left' | 'right';
  /** Only its own buttons close it: no back button, no touch beside it. `outside`: the back button does. */
  isLocked?: boolean | 'outside';
  /** False when the content scrolls by itself, as a `WindowForm` does above its buttons. Pages and drawers never scroll. */
  canScroll?: boolean;
  /** Pulling the content down runs it. */
  onRefresh?: () => Promise<unknown>;
  /** It turns with the phone, also where the screens stay upright. */
  canTurn?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The content, or what gives it when the content closes the window itself. */
  children: ReactNode | ((close: () => void) => ReactNode);
};

/** A window over everything else. A scene that opens meanwhile covers it. */
export function Modal({
  title,
  'aria-label': label = title,
  kind = 'card',
  side = 'left',
  isLocked = false,
  canScroll = true,
  onRefresh,
  canTurn,
  style,
  children,
  ...opening
}: ModalProps) {
  const { isOpen, close } = useOpening(opening);
  const leave = isLocked === true ? undefined : close;
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { shown, isGone } = useAppearing(useYielding(isOpen, isLocked ? undefined : close));
  const refreshControl = useRefresh(onRefresh);

  const [pulled] = useState(() => new Animated.Value(0));
  const start = useRef({ y: 0, time: 0 });
  const beginPull = ({ nativeEvent }: GestureResponderEvent) => {
    start.current = { y: nativeEvent.pageY, time: nativeEvent.timestamp };
  };
  const pull = ({ nativeEvent }: GestureResponderEvent) =>
    pulled.setValue(Math.max(0, nativeEvent.pageY - start.current.y));
  const letGo = () => Animated.timing(pulled, { toValue: 0, duration: 150, useNativeDriver: hasNativeDriver }).start();
  const endPull = ({ nativeEvent }: GestureResponderEvent) => {
    const way = nativeEvent.pageY - start.current.y;
    if (way > 80 || (way > 20 && way / (nativeEvent.timestamp - start.current.time) > 0.8)) close();
    letGo();
  };

  if (isGone) return null;
  const isCard = kind === 'card';
  const isDrawer = kind === 'drawer';
  const moving = isCard
    ? { opacity: shown, transform: [{ scale: shown.interpolate({ inputRange: [0, 1], outputRange: [0.95, 1] }) }] }
    : isDrawer
      ? {
          alignSelf: side === 'left' ? ('flex-start' as const) : ('flex-end' as const),
          transform: [
            {
              translateX: shown.interpolate({
                inputRange: [0, 1],
                outputRange: [side === 'left' ? -DRAWER_WIDTH : DRAWER_WIDTH, 0],
              }),
            },
          ],
        }
      : {
          transform: [
            { translateY: Animated.add(pulled, shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] })) },
          ],
        };
  const content = <ReturnKeys>{typeof children === 'function' ? children(close) : children}</ReturnKeys>;
  const heading =
    title && kind !== 'page' && !isDrawer ? (
      <Text kind="subtitle" role="heading" aria-level={1} style={styles.title}>
        {title}
      </Text>
    ) : null;
  return (
    <Window aria-label={label} transparent animationType="none" canTurn={canTurn} onRequestClose={leave}>
      <View style={styles.fill}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity: shown }]}>
          <Backdrop label={labels.close} onPress={isLocked ? undefined : close} />
        </Animated.View>
        {/* The keyboard's padding would replace that of the view inside. */}
        <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.fill}>
          <View
            pointerEvents="box-none"
            style={[
              styles.fill,
              isCard
                ? [styles.middle, { paddingTop: insets.top + space.m, paddingBottom: insets.bottom + space.m }]
                : !isDrawer && styles.bottom,
            ]}
          >
            <Animated.View
              style={[
                styles[kind],
                kind === 'sheet' && {
                  maxHeight: height - insets.top - space.l,
                  paddingBottom: Math.max(insets.bottom, space.m),
                },
                moving,
                style,
              ]}
            >
              {kind === 'sheet' ? (
                <View
                  onStartShouldSetResponder={() => !isLocked}
                  onResponderGrant={beginPull}
                  onResponderMove={pull}
                  onResponderRelease={endPull}
                  onResponderTerminate={letGo}
                  style={styles.handle}
                >
                  <View style={styles.grip} />
                  {heading}
                </View>
              ) : (
                heading
              )}
              {canScroll && kind !== 'page' && !isDrawer ? (
                <WindowForm refreshControl={refreshControl}>{content}</WindowForm>
              ) : (
                content
              )}
            </Animated.View>
          </View>
        </KeyboardAvoidingView>
      </View>
    </Window>
  );
}

const DRAWER_WIDTH = 340;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { backgroundColor: COLOR.SHADE },
  middle: { justifyContent: 'center', alignItems: 'center', paddingHorizontal: space.m },
  bottom: { justifyContent: 'flex-end', alignItems: 'center' },
  title: { maxWidth: '100%', paddingHorizontal: space.l, textAlign: 'center' },
  card: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    paddingVertical: space.l,
    gap: space.m,
    borderRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  sheet: {
    flexShrink: 1,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  drawer: { flex: 1, width: '80%', maxWidth: DRAWER_WIDTH, backgroundColor: COLOR.WHITE },
  page: { width: '100%', height: '100%', backgroundColor: COLOR.WHITE },
  handle: {
    alignItems: 'center',
    paddingTop: space.s,
    paddingBottom: space.m,
    paddingHorizontal: space.m,
    gap: space.s,
  },
  grip: { width: 36, height: 5, borderRadius: radius.round, backgroundColor: COLOR.SYSTEM_MID_GRAY },
});
