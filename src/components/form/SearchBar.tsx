import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { LabelledInput } from './LabelledInput';

/** The field that searches the list below it. */
export function SearchBar({ style, ...props }: Omit<ComponentProps<typeof LabelledInput>, 'label' | 'canClear'>) {
  return (
    <LabelledInput
      role="searchbox"
      placeholder={labels.searchHere}
      returnKeyType="search"
      icon="search"
      {...props}
      style={[styles.field, style]}
      canClear
    />
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center', padding: space.m },
});
