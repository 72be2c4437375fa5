import { useRef, useState } from 'react';
import { askFor } from '@/actions/request';
import { labels } from '@/i18n/labels';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import type { Option } from '@/components/window/OptionRow';
import { OptionSheet } from '@/components/window/OptionSheet';
import { PickerControl } from './PickerControl';
import type { Opening } from '@/components/window/useOpening';
import { useAppDispatch } from '@/store';

type PickerWithLabelProps<Key, Item extends Option<Key>> = LabelledFieldProps & {
  options: readonly Item[];
  /** The key of the chosen option, compared exactly. */
  value?: Key | null;
  onChange: (key: Key, option: Item) => void;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  /** For long lists. */
  canSearch?: boolean;
  searchPlaceholder?: string;
  /** Runs before a list without options opens, which follows if it gives something: they are loaded now. */
  onEmpty?: () => Promise<unknown>;
  /** Tells of the same choice again, too: what follows from it may have failed. */
  canRepeat?: boolean;
};

/** A field that opens a list of options. */
export function PickerWithLabel<Key, Item extends Option<Key>>({
  options,
  value,
  onChange,
  placeholder = '',
  canSearch,
  searchPlaceholder,
  onEmpty,
  canRepeat = false,
  ...frame
}: PickerWithLabelProps<Key, Item>) {
  const dispatch = useAppDispatch();
  const sheet = useRef<Opening>(null);
  const [isLoading, setLoading] = useState(false);
  // What was just chosen stays in sight until the owner passes another value or other options.
  const [chosen, setChosen] = useState<{ option: Item; value?: Key | null; options: readonly Item[] }>();
  const isHeld = chosen?.value === value && chosen?.options === options;
  if (chosen && !isHeld) setChosen(undefined);
  const load = async () => {
    setLoading(true);
    const isThere = onEmpty && (await dispatch(askFor(() => onEmpty())));
    setLoading(false);
    return isThere;
  };
  const openList = async () => {
    if (options.length || !onEmpty || (await load())) sheet.current?.open();
  };
  const selected = isHeld ? chosen.option : options.find(({ key }) => key === value);

  return (
    <LabelledField {...frame}>
      <PickerControl
        label={frame.label}
        text={selected?.label}
        placeholder={isLoading ? labels.loading : placeholder}
        hasError={Boolean(frame.error)}
        onPress={openList}
      />
      <OptionSheet
        ref={sheet}
        title={frame.label || placeholder}
        options={options}
        selectedKey={selected?.key}
        canSearch={canSearch}
        searchPlaceholder={searchPlaceholder}
        onSelect={option => {
          // Forms let other fields follow from a choice, but not from one that stays.
          if (option.key === selected?.key && !canRepeat) return;
          setChosen({ option, value, options });
          onChange(option.key, option);
        }}
      />
    </LabelledField>
  );
}
