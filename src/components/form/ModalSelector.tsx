import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { Option } from '@/components/window/OptionRow';
import { OptionSheet } from '@/components/window/OptionSheet';
import { Touchable } from '@/components/basics/Touchable';
import type { Opening } from '@/components/window/useOpening';

export type ModalSelectorProps<Key, Item extends Option<Key>> = {
  /** Names the list, also for screen readers. */
  label: string;
  options: readonly Item[];
  selectedKey?: Key;
  onSelect: (option: Item) => void;
  /** Told at first and whenever other options are offered. */
  onOptionsChanged?: (options: readonly Item[]) => void;
  /** What the person sees and touches. */
  children: ReactNode;
};

/** Its content opens a searchable list of options. */
export function ModalSelector<Key, Item extends Option<Key>>({
  label,
  options,
  selectedKey,
  onSelect,
  onOptionsChanged,
  children,
}: ModalSelectorProps<Key, Item>) {
  const sheet = useRef<Opening>(null);
  const keys = options.map(({ key }) => key).join();
  const report = useEffectEvent(() => onOptionsChanged?.(options));
  useEffect(() => {
    report();
  }, [keys]);
  const open = () => {
    Keyboard.dismiss();
    sheet.current?.open();
  };

  return (
    <>
      <Touchable aria-label={label} aria-haspopup="dialog" onPress={open}>
        {children}
      </Touchable>
      <OptionSheet
        ref={sheet}
        title={label}
        canSearch
        options={options}
        selectedKey={selectedKey}
        onSelect={onSelect}
      />
    </>
  );
}
