import { useState } from 'react';
import { updateMyDescription } from '@/actions/people/ownProfile';
import { Text } from '@/components/basics/Text';
import { LabelledInput } from '@/components/form/LabelledInput';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

export function EditDescriptionScreen({ route: { params } }: SceneProps<'editDescriptionScreen'>) {
  const before = params.description ?? '';
  const [description, setDescription] = useState(before);
  return (
    <PartEditor
      title={labels.aboutMe}
      hasChanges={description !== before}
      canHideKeyboard
      save={() => updateMyDescription({ description })}
    >
      <Text>{labels.aboutMeLong}</Text>
      <LabelledInput
        placeholder={labels.aboutMe}
        value={description}
        onChange={setDescription}
        isMultiline
        autoFocus
        hasCounter
        maxLength={params.maxLength}
      />
    </PartEditor>
  );
}
