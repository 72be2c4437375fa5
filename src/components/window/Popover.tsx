import { useEffect, useImperativeHandle, useRef, useState, type ComponentRef, type ReactNode, type Ref } from 'react';
import { Dimensions, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Backdrop } from '@/utils/platform/Backdrop';
import { Window } from '@/utils/platform/Window';
import { OptionRow, type Option } from './OptionRow';
import { Touchable } from '@/components/basics/Touchable';
import type { Opening } from './useOpening';
import { useYielding } from './useYielding';

type PopoverProps<Key, Item extends Option<Key>> = {
  ref?: Ref<Opening>;
  /** Names the control that opens it. Without a label only the reference does. */
  label?: string;
  /** What it opens beside. */
  trigger: ReactNode;
  /** Makes it a menu. */
  options?: readonly Item[];
  onSelect?: (option: Item) => void;
  /** Makes it a note. */
  children?: ReactNode;
  width?: number;
  hasShade?: boolean;
};

/** A small panel below its trigger, or above it where there is more room. */
export function Popover<Key, Item extends Option<Key>>({
  ref,
  label,
  trigger,
  options = [],
  onSelect,
  children,
  width = 240,
  hasShade = true,
}: PopoverProps<Key, Item>) {
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const screen = useWindowDimensions();
  const [place, setPlace] = useState<Box & { left: number; top: number }>();

  const open = () =>
    anchor.current?.measureInWindow((left, top, ...size) => setPlace({ left, top, width: size[0], height: size[1] }));
  const close = () => setPlace(undefined);
  useImperativeHandle(ref, () => ({ open, close }));
  const isOpen = place !== undefined;
  const isShown = useYielding(isOpen, close);
  // Once the phone is turned its trigger stands elsewhere.
  useEffect(() => {
    const turning = isOpen ? Dimensions.addEventListener('change', () => setPlace(undefined)) : undefined;
    return () => turning?.remove();
  }, [isOpen]);

  const choose = (option: Item) => {
    close();
    onSelect?.(option);
  };

  return (
    <>
      <View ref={anchor} collapsable={false}>
        {label ? (
          <Touchable
            aria-label={label}
            aria-haspopup="menu"
            aria-expanded={isOpen}
            onPress={open}
            style={styles.trigger}
          >
            {trigger}
          </Touchable>
        ) : (
          trigger
        )}
      </View>
      {place && isShown ? (
        <Window transparent animationType="fade" onRequestClose={close}>
          <View style={[StyleSheet.absoluteFill, hasShade && styles.shade]}>
            <Backdrop label={labels.close} onPress={close} />
          </View>
          <Panel place={place} screen={screen} width={width}>
            {options.length ? (
              <View style={styles.options}>
                {options.map(option => (
                  <OptionRow key={String(option.key)} option={option} onPress={() => choose(option)} />
                ))}
              </View>
            ) : null}
            {children}
          </Panel>
        </Window>
      ) : null}
    </>
  );
}

type Box = { width: number; height: number };

function Panel({
  place,
  screen,
  width,
  children,
}: {
  place: Box & { left: number; top: number };
  screen: Box;
  width: number;
  children: ReactNode;
}) {
  const left = Math.max(space.s, Math.min(place.left + place.width / 2 - width / 2, screen.width - width - space.s));
  const below = place.top + place.height + space.s;
  const isBelow = below < screen.height * 0.6;
  const room = isBelow ? screen.height - below : place.top - space.s;
  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={styles.content}
      style={[
        styles.panel,
        { left, width, maxHeight: room - space.l },
        isBelow ? { top: below } : { bottom: screen.height - place.top + space.s },
      ]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  trigger: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  content: { overflow: 'hidden' },
  // The rule of the last one falls outside.
  options: { marginBottom: -2 },
  panel: {
    position: 'absolute',
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)',
  },
});
