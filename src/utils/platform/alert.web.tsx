import { useEffect, useLayoutEffect, useRef, useSyncExternalStore, type KeyboardEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { COLOR, fontSize, INPUT, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { addWindow } from '@/utils/openWindows';
import { useOpener } from './useOpener';

type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

type Item = { id: number; title: string; text?: string; buttons: AlertButton[] };

let waiting: Item[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function update(items: Item[]) {
  waiting = items;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Shows the alert once those before it are closed. */
export function alert(title: string, text?: string, buttons?: AlertButton[]) {
  update([...waiting, { id: ++lastId, title, text, buttons: buttons?.length ? buttons : [{ text: labels.ok }] }]);
}

/** For whoever signs in or out: what the former person was told or asked goes with them. */
export const dropAlerts = () => update([]);

function close(button: AlertButton) {
  update(waiting.slice(1));
  button.onPress?.();
}

const wayOut = (item?: Item) => item?.buttons.find(button => button.style === 'cancel');

/** A no may bring the next question. A phone's own alerts stay until they are answered. */
function giveWay() {
  for (let way = wayOut(waiting[0]); way; way = wayOut(waiting[0])) close(way);
}

export function AlertHost() {
  const item = useSyncExternalStore(subscribe, () => waiting[0]);
  const isOpen = item !== undefined;
  useEffect(() => (isOpen ? addWindow(giveWay) : undefined), [isOpen]);
  return item ? <AlertDialog key={item.id} {...item} /> : null;
}

function AlertDialog(item: Item) {
  const { title, text, buttons } = item;
  const dialog = useRef<HTMLDialogElement>(null);
  const isStacked = buttons.length > 2 || buttons.some(button => button.text.length > 14);

  useOpener();
  useLayoutEffect(() => {
    const shown = dialog.current;
    shown?.showModal();
    return () => shown?.close();
  }, []);

  const goBack = () => {
    const way = buttons.length === 1 ? buttons[0] : wayOut(item);
    if (way) close(way);
  };
  // Both halves of the key press stay here: the screen below listens for Escape too.
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    event.stopPropagation();
    if (event.type === 'keyup') goBack();
  };

  return (
    <dialog
      ref={dialog}
      // Keeps the keyboard inside when the text is touched.
      tabIndex={-1}
      role="alertdialog"
      aria-label={title || text}
      aria-describedby={text ? 'alertText' : undefined}
      style={frame}
      onKeyDown={onKey}
      onKeyUp={onKey}
      onCancel={event => {
        event.preventDefault();
        goBack();
      }}
    >
      <View style={styles.card}>
        <View style={styles.texts}>
          {title ? (
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          ) : null}
          {text ? (
            <Text nativeID="alertText" style={styles.text}>
              {text}
            </Text>
          ) : null}
        </View>
        <View style={isStacked ? styles.column : styles.row}>
          {buttons.map((button, place) => (
            <Pressable
              key={place}
              role="button"
              onPress={() => close(button)}
              style={({ pressed }) => [
                styles.button,
                !isStacked && styles.share,
                !isStacked && place > 0 && styles.apart,
                pressed && styles.pressed,
              ]}
            >
              <Text
                style={[
                  styles.buttonText,
                  button.style === 'cancel' && styles.cancel,
                  button.style === 'destructive' && styles.destructive,
                ]}
              >
                {button.text}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </dialog>
  );
}

const frame = {
  padding: 0,
  border: 0,
  borderRadius: radius.m,
  width: 'min(300px, calc(100vw - 32px))',
  maxHeight: 'calc(100vh - 32px)',
  backgroundColor: COLOR.WHITE,
} as const;

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  texts: { padding: space.m, gap: space.s },
  title: { fontSize: fontSize.subtitle, fontWeight: '600', textAlign: 'center', color: COLOR.BLACK },
  text: { fontSize: fontSize.small, lineHeight: 20, textAlign: 'center', color: COLOR.BLACK },
  row: { flexDirection: 'row' },
  column: {},
  share: { flex: 1 },
  apart: { borderLeftWidth: StyleSheet.hairlineWidth },
  button: {
    minHeight: TOUCH_SIZE,
    padding: space.s,
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  pressed: { backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  buttonText: { fontSize: fontSize.body, textAlign: 'center', color: INPUT.EDIT_BLUE },
  cancel: { fontWeight: '600' },
  destructive: { color: COLOR.ERROR_TEXT },
});
