import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, INPUT, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { back } from '@/utils/navigation';
import { StatusBar } from '@/utils/platform/StatusBar';
import { Spinner } from '@/components/basics/Spinner';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

export type HeaderProps = {
  /** A text, or a view in its place. */
  title?: ReactNode;
  /** The title takes all the room between the controls, in place of the middle. */
  isFilled?: boolean;
  /** Something turns beside the title while what the screen shows is brought up to date. */
  isBusy?: boolean;
  /** What the back arrow does; without it the scene before is shown. */
  onBack?: () => void;
  /** Stands beside the back arrow where it leads to something else than the scene before. */
  backLabel?: string;
  /** In place of the back arrow; `null` leaves the place empty. */
  left?: ReactNode;
  /** One or more `HeaderButton`s. */
  right?: ReactNode;
  /** See-through, also for touches; the content of a `Screen` then begins behind it. */
  isTransparent?: boolean;
  /** Of the title and the arrow, for bars that are dark or see-through. */
  color?: string;
  isStatusBarHidden?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The bar at the top of a screen. */
export function Header({
  title,
  isFilled = false,
  isBusy = false,
  onBack = back,
  backLabel,
  left,
  right,
  isTransparent = false,
  color = COLOR.BLACK,
  isStatusBarHidden = false,
  style,
}: HeaderProps) {
  const { top, left: leftEdge, right: rightEdge } = useSafeAreaInsets();
  // Both sides are as wide as the wider one, which keeps the title in the middle.
  const [side, setSide] = useState(TOUCH_SIZE);
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setSide(widest => Math.max(widest, Math.ceil(nativeEvent.layout.width)));
  const minWidth = isFilled ? space.s : side;

  return (
    <View
      style={[
        styles.container,
        !isTransparent && styles.solid,
        { paddingTop: top, paddingLeft: leftEdge, paddingRight: rightEdge },
        style,
      ]}
      pointerEvents={isTransparent ? 'box-none' : 'auto'}
    >
      <StatusBar hidden={isStatusBarHidden} barStyle={color === COLOR.BLACK ? 'dark-content' : 'light-content'} />
      <View style={styles.bar} pointerEvents="box-none">
        <View style={[styles.side, { minWidth }]} pointerEvents="box-none">
          <View style={styles.controls} onLayout={measure}>
            {left === undefined ? (
              <HeaderButton
                icon="arrow-back"
                title={backLabel ?? labels.back}
                hasText={Boolean(backLabel)}
                color={color}
                onPress={onBack}
                canRepeat
              />
            ) : (
              left
            )}
          </View>
        </View>
        <View style={styles.title} pointerEvents="box-none">
          {typeof title === 'string' ? (
            <View style={styles.words}>
              {title ? (
                <Text
                  kind="subtitle"
                  role="heading"
                  aria-level={1}
                  numberOfLines={2}
                  maxFontSizeMultiplier={1.4}
                  style={[styles.titleText, { color }]}
                >
                  {title}
                </Text>
              ) : null}
              {isBusy ? <Spinner size="small" color={COLOR.SYSTEM_GRAY} /> : null}
            </View>
          ) : (
            title
          )}
        </View>
        <View style={[styles.side, styles.right, { minWidth }]} pointerEvents="box-none">
          <View style={styles.controls} onLayout={measure}>
            {right}
          </View>
        </View>
      </View>
    </View>
  );
}

type HeaderButtonProps = {
  /** Shown as text, or read out with `icon`. */
  title: string;
  icon?: IconName;
  /** The text stands beside its icon. */
  hasText?: boolean;
  /** Marks that something new waits behind it. */
  hasDot?: boolean;
  color?: string;
  onPress?: () => void;
  isDisabled?: boolean;
  canRepeat?: boolean;
};

/** A control at an end of the header: a text or an icon. */
export function HeaderButton({
  title,
  icon,
  hasText = !icon,
  hasDot = false,
  color,
  onPress,
  isDisabled = false,
  canRepeat = false,
}: HeaderButtonProps) {
  const Area = canRepeat ? Touchable : TouchableOpacityDebounce;
  return (
    <Area
      aria-label={hasDot ? `${title}, ${labels.unread}` : title}
      onPress={onPress}
      disabled={isDisabled || !onPress}
      style={[styles.button, isDisabled && styles.disabled]}
    >
      {icon ? <Icon name={icon} color={color} /> : null}
      {hasText ? (
        <Text kind="strong" maxFontSizeMultiplier={1.4} style={{ color: color ?? INPUT.EDIT_BLUE }}>
          {title}
        </Text>
      ) : null}
      {hasDot ? <View style={styles.dot} /> : null}
    </Area>
  );
}

const styles = StyleSheet.create({
  container: { zIndex: 1 },
  solid: {
    backgroundColor: COLOR.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: space.xs },
  side: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  controls: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, alignItems: 'center', paddingVertical: space.xs },
  words: { flexDirection: 'row', alignItems: 'center', gap: space.s, maxWidth: '100%' },
  // Also a single long word breaks.
  titleText: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
  button: {
    flexDirection: 'row',
    gap: space.s,
    minWidth: TOUCH_SIZE,
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.s,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.4 },
  dot: {
    position: 'absolute',
    right: 9,
    bottom: 9,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.BLUE,
  },
});
