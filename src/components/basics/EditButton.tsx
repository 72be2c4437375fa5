import { labels } from '@/i18n/labels';
import { Button } from './Button';

type EditButtonProps = { title?: string; onPress: () => void };

/** Opens the editing of a section; stands at the right of a `SectionHeader`. */
export function EditButton({ title = labels.edit, onPress }: EditButtonProps) {
  return <Button kind="plain" icon="edit" title={title} onPress={onPress} canRepeat />;
}
