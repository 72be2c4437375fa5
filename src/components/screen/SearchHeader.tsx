import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { MAX_CONTENT_WIDTH } from '@/constants/theme';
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
  const { width } = useWindowDimensions();
  return (
    <Header
      onBack={onBack}
      isFilled={width <= MAX_CONTENT_WIDTH}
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
          // All words fit on the narrowest phones, too.
          isSmall={width < 360}
          style={styles.field}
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

const styles = StyleSheet.create({ field: { padding: 0 } });
