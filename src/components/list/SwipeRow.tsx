import { useRef, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { COLOR, space } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { labelled } from '@/utils/punctuation';

type SwipeRowProps = {
  /** What the row is about, for the names of what can be done with it. */
  label: string;
  onPress: () => void;
  /** Stands before the rest; with `onPress` it is a control of its own. */
  picture?: { onPress?: () => void; image: ReactElement };
  /** What can be done with the row, uncovered by pushing it to the left. Screen readers offer it with the row. */
  actions: readonly {
    icon: IconName;
    title: string;
    /** The title can also be read below the icon. */
    isNamed?: boolean;
    color: string;
    onPress: () => void;
  }[];
  /** Of the row's front. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A row of a list that can be pushed aside. In a list that recycles its rows it needs a `key`. */
export function SwipeRow({ label, onPress, picture, actions, style, children }: SwipeRowProps) {
  const row = useRef<SwipeableMethods>(null);
  // A browser counts the end of a drag as a press.
  const isPushed = useRef(false);
  const unlessPushed = (act: () => void) => () => {
    if (!isPushed.current) act();
  };
  // A row that is pushed aside takes no presses. That it was touched shows by its closing, unless that has another reason.
  const isDragged = useRef(false);
  // Each is told later, and others may follow until then: the keyboard leaves an action as soon as it has reached it.
  const ownClosings = useRef(0);
  const close = () => {
    ownClosings.current += 1;
    row.current?.close();
  };
  return (
    <View>
      <Swipeable
        ref={row}
        overshootRight={false}
        onSwipeableOpenStartDrag={() => {
          isPushed.current = isDragged.current = true;
        }}
        onSwipeableCloseStartDrag={() => {
          isDragged.current = true;
        }}
        onSwipeableWillOpen={() => {
          isDragged.current = false;
        }}
        onSwipeableWillClose={() => {
          if (ownClosings.current) {
            ownClosings.current -= 1;
            return;
          }
          if (!isDragged.current) onPress();
          isDragged.current = false;
        }}
        onSwipeableClose={() => {
          isPushed.current = false;
        }}
        containerStyle={styles.back}
        renderRightActions={() => (
          <View aria-hidden style={styles.actions}>
            {actions.map(({ icon, title, isNamed, color, onPress: act }) => (
              <Touchable
                key={title}
                tabIndex={-1}
                onPress={() => {
                  close();
                  act();
                }}
                style={[styles.action, isNamed && styles.named, { backgroundColor: color }]}
              >
                <Icon name={icon} color={COLOR.WHITE} />
                {isNamed ? (
                  <Text kind="caption" style={styles.name}>
                    {title}
                  </Text>
                ) : null}
              </Touchable>
            ))}
          </View>
        )}
      >
        <View style={[styles.front, style]}>
          {picture ? (
            <MaybeTouchable onPress={picture.onPress && unlessPushed(picture.onPress)} style={styles.picture}>
              {picture.image}
            </MaybeTouchable>
          ) : null}
          <Touchable
            onPress={unlessPushed(onPress)}
            accessibilityActions={actions.map(({ title }) => ({ name: title, label: title }))}
            onAccessibilityAction={({ nativeEvent }) =>
              actions.find(({ title }) => title === nativeEvent.actionName)?.onPress()
            }
            style={styles.content}
          >
            {children}
          </Touchable>
        </View>
      </Swipeable>
      {/* A keyboard gets to them after the row, which then uncovers them. It would take a key pressed within it for a touch. */}
      <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants" style={styles.middle}>
        {actions.map(({ title, onPress: act }) => (
          <Touchable
            key={title}
            aria-label={labelled(title, label)}
            onFocus={() => row.current?.openRight()}
            onBlur={close}
            onPress={act}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  back: { backgroundColor: COLOR.LIGHT_BLACK },
  front: { flexDirection: 'row', backgroundColor: COLOR.WHITE },
  picture: { justifyContent: 'center', paddingLeft: space.m },
  content: { flex: 1 },
  // In sight, or a browser would scroll there.
  middle: { position: 'absolute', top: 0, left: '50%' },
  actions: { flexDirection: 'row' },
  action: { width: 70, alignItems: 'center', justifyContent: 'center' },
  named: { width: 80 },
  name: { color: COLOR.WHITE },
});
