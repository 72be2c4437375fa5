import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { space, TOUCH_SIZE } from '@/constants/theme';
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
          style={[styles.field, right === null && styles.wide]}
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
  // Headers keep as much room at the right as the arrow takes.
  wide: { width: 'auto', alignSelf: 'stretch', marginRight: space.s - TOUCH_SIZE },
});
