import type { Ref } from 'react';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';

type AddPersonSheetProps = {
  ref: Ref<Opening>;
  title: string;
  search: string;
  /** Left out where nothing can be searched. */
  onSearch?: () => void;
  onShare?: () => void;
};

/** The ways to a new teacher or student: to find somebody, or to be found. */
export const AddPersonSheet = ({ ref, title, search, onSearch, onShare }: AddPersonSheetProps) => (
  <OptionSheet
    ref={ref}
    title={title}
    options={[
      { key: 'search', label: search, icon: 'search', go: onSearch } as const,
      { key: 'share', label: labels.shareProfile, icon: 'share', go: onShare } as const,
    ].filter(({ go }) => go)}
    onSelect={({ go }) => go?.()}
  />
);
