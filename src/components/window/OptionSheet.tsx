import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Modal } from './Modal';
import { OptionRow, type Option } from './OptionRow';
import { Text } from '@/components/basics/Text';
import type { OpeningProps } from './useOpening';

type OptionSheetProps<Key, Item extends Option<Key>> = OpeningProps & {
  title?: string;
  options: readonly Item[];
  /** The option marked as chosen. */
  selectedKey?: Key;
  /** Puts a search field over the list; then only a choice or the cancel button closes it. */
  canSearch?: boolean;
  searchPlaceholder?: string;
  onSelect: (option: Item) => void;
};

/** The app's one list of options: for pickers, menus and questions such as "camera or album". */
export function OptionSheet<Key, Item extends Option<Key>>({
  canSearch = false,
  title,
  isVisible,
  onClose,
  ref,
  ...list
}: OptionSheetProps<Key, Item>) {
  return (
    <Modal
      ref={ref}
      isVisible={isVisible}
      onClose={onClose}
      kind="sheet"
      title={title}
      isLocked={canSearch}
      canScroll={false}
    >
      {close => <OptionList {...list} canSearch={canSearch} close={close} />}
    </Modal>
  );
}

type OptionListProps<Key, Item extends Option<Key>> = Omit<
  OptionSheetProps<Key, Item>,
  keyof OpeningProps | 'title'
> & { close: () => void };

function OptionList<Key, Item extends Option<Key>>({
  options,
  selectedKey,
  canSearch,
  searchPlaceholder = labels.searchHere,
  onSelect,
  close,
}: OptionListProps<Key, Item>) {
  const [term, setTerm] = useState('');
  const [searched, setSearched] = useState(options);
  if (searched !== options) {
    setSearched(options);
    setTerm('');
  }
  const { height } = useWindowDimensions();
  const wanted = term.toLowerCase();
  const found = wanted
    ? options.filter(
        ({ label, searchKey }) => label.toLowerCase().includes(wanted) || searchKey?.toLowerCase().includes(wanted),
      )
    : options;

  const choose = (option: Item) => {
    close();
    onSelect(option);
  };

  return (
    <>
      {canSearch ? (
        <LabelledInput
          placeholder={searchPlaceholder}
          value={term}
          onChange={setTerm}
          canClear
          returnKeyType="search"
          style={styles.search}
        />
      ) : null}
      <FlatList
        // What is found shows from its beginning.
        key={term}
        data={found}
        keyExtractor={({ key }, place) => `${place} ${key}`}
        keyboardShouldPersistTaps="handled"
        style={canSearch ? { height: height * 0.6 } : { maxHeight: height * 0.7 }}
        ListEmptyComponent={
          <Text kind="note" style={styles.none}>
            {labels.noMatches}
          </Text>
        }
        renderItem={({ item }) => (
          <OptionRow
            option={item}
            isSelected={selectedKey === undefined ? undefined : item.key === selectedKey}
            onPress={() => choose(item)}
          />
        )}
      />
      <Button kind="plain" title={labels.cancel} onPress={close} canRepeat style={styles.cancel} />
    </>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: space.m, paddingBottom: space.s },
  none: { padding: space.l, textAlign: 'center' },
  cancel: {
    // Its line lies on that of the last option.
    marginTop: -1 - StyleSheet.hairlineWidth,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    borderRadius: 0,
  },
});
