import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { MAX_CONTENT_WIDTH, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Header, HeaderButton } from './Header';
import { SearchBar } from '@/components/form/SearchBar';

type SearchHeaderProps = {
  value: string;
  onChange: (value: string) => void;
  /** Runs for the button and for the keyboard's search key. */
  onSearch: () => void;
  /** In place of the button; then only the key searches. */
  right?: ReactNode;
  /** Switches the button off, not the key. */
  isSearchDisabled?: boolean;
  placeholder?: string;
  onBack?: () => void;
  keyboardType?: ComponentProps<typeof SearchBar>['keyboardType'];
};

/** A header that is a search field. */
export function SearchHeader({
  value,
  onChange,
  onSearch,
  isSearchDisabled,
  right,
  placeholder = labels.searchHere,
  onBack,
  keyboardType,
}: SearchHeaderProps) {
  const isNarrow = useWindowDimensions().width <= MAX_CONTENT_WIDTH;
  return (
    <Header
      onBack={onBack}
      title={
        <SearchBar
          autoFocus
          placeholder={placeholder}
          value={value}
          onChange={onChange}
          onSubmitEditing={onSearch}
          keyboardType={keyboardType}
          // Beside the button with the same glyph the field has none.
          icon={right === undefined ? undefined : 'search'}
          style={[styles.field, isNarrow && (right === null ? styles.wide : styles.close)]}
        />
      }
      right={
        right === undefined ? (
          <HeaderButton
            icon="search"
            title={labels.search}
            onPress={onSearch}
            isDisabled={isSearchDisabled}
            canRepeat
          />
        ) : (
          right
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  field: { padding: 0 },
  // In narrow windows it takes what room the header's controls leave, up to their glyphs.
  close: { width: 'auto', alignSelf: 'stretch', marginHorizontal: -space.s },
  // Headers keep as much room at the right as the arrow takes.
  wide: { width: 'auto', alignSelf: 'stretch', marginRight: space.s - TOUCH_SIZE },
});
