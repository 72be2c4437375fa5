import type { ComponentProps } from 'react';
import { labels } from '@/i18n/labels';
import { LabelledInput } from './LabelledInput';

/** The field that searches the list below it. */
export function SearchBar(props: Omit<ComponentProps<typeof LabelledInput>, 'label' | 'canClear' | 'icon'>) {
  return (
    <LabelledInput
      role="searchbox"
      placeholder={labels.searchHere}
      returnKeyType="search"
      {...props}
      icon="search"
      canClear
    />
  );
}
