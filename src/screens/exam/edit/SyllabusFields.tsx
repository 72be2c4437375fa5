import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { labels } from '@/i18n/labels';

type Id = number | string | null;
type Choice = {
  options: readonly { key: number; label: string }[];
  value: Id;
  error?: string;
  onChange: (key: number) => void;
  onEmpty?: () => Promise<unknown>;
};

type SyllabusFieldsProps = {
  musicType: Choice;
  musicTitle: Choice;
};

/** Chooses a piece of the syllabus. */
export const SyllabusFields = ({ musicType, musicTitle }: SyllabusFieldsProps) => (
  <>
    <PickerWithLabel<Id, Choice['options'][number]>
      {...musicType}
      onChange={(_, { key }) => musicType.onChange(key)}
      label={labels.musicType}
      isRequired
      placeholder={labels.selectMusicType}
    />
    <PickerWithLabel<Id, Choice['options'][number]>
      {...musicTitle}
      onChange={(_, { key }) => musicTitle.onChange(key)}
      label={labels.musicTitle}
      isRequired
      placeholder={labels.selectMusicTitle}
      canSearch
      searchPlaceholder={labels.searchHereOrSelectMusicTitle}
    />
  </>
);
