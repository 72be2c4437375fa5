import { useRef, useState, type ComponentRef, type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { OptionRow, type Option } from './OptionRow';
import { Touchable } from './Touchable';
import type { Opening } from './useOpening';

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
export function Popover<Key, Item extends Option<Key>>({ ref, label, trigger, options = [], onSelect, children, width = 240, hasShade = true }: PopoverProps<Key, Item>) {
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const screen = useWindowDimensions();
  const [place, setPlace] = useState<{ x: number; y: number; width: number; height: number }>();

  const open = () => anchor.current?.measureInWindow((x, y, ...[anchorWidth, height]) => setPlace({ x, y, width: anchorWidth, height }));
  const close = () => setPlace(undefined);
  useImperativeHandle(ref, () => ({ open, close }));

  const choose = (option: Item) => {
    close();
    onSelect?.(option);
  };

  return (
    <>
      <View ref={anchor} collapsable={false}>
        {label ? <Touchable aria-label={label} aria-haspopup="menu" aria-expanded={Boolean(place)} onPress={open}>{trigger}</Touchable> : trigger}
      </View>
      {place ? (
        <Modal transparent visible animationType="fade" statusBarTranslucent navigationBarTranslucent onRequestClose={close}>
          <Pressable role="button" aria-label={labels.close} onPress={close} style={[StyleSheet.absoluteFill, hasShade && styles.shade]} />
          <Panel place={place} screen={screen} width={width}>
            {options.map(option => <OptionRow key={String(option.key)} option={option} onPress={() => choose(option)} />)}
            {children}
          </Panel>
        </Modal>
      ) : null}
    </>
  );
}

type Box = { width: number; height: number };

function Panel({ place, screen, width, children }: { place: Box & { x: number; y: number }; screen: Box; width: number; children: ReactNode }) {
  const left = Math.max(space.s, Math.min(place.x + place.width / 2 - width / 2, screen.width - width - space.s));
  const below = place.y + place.height + space.s;
  const isBelow = below < screen.height * 0.6;
  const room = isBelow ? screen.height - below : place.y - space.s;
  return (
    <ScrollView
      alwaysBounceVertical={false}
      style={[styles.panel, { left, width, maxHeight: room - space.l }, isBelow ? { top: below } : { bottom: screen.height - place.y + space.s }]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  panel: { position: 'absolute', borderRadius: radius.m, backgroundColor: COLOR.WHITE, boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)' },
});
