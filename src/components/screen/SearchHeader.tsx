import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { labels } from '@/i18n/labels';
import { Header, HeaderButton } from './Header';
import { SearchBar } from '@/components/form/SearchBar';

type SearchHeaderProps = {
  value: string;
  onChange: (value: string) => void;
  /** Runs for the button and for the keyboard's search key. */
  onSearch: () => void;
  /** In place of the button; then only the key searches. */
  right?: ReactElement;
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
  right,
  isSearchDisabled,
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
          style={styles.field}
        />
      }
      right={
        right ?? (
          <HeaderButton
            icon="search"
            title={labels.search}
            onPress={onSearch}
            isDisabled={isSearchDisabled}
            canRepeat
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ field: { padding: 0 } });
