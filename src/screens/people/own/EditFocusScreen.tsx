import { useState } from 'react';
import { updateFocus } from '@/actions/people/ownProfile';
import { LabelledInput } from '@/components/form/LabelledInput';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

export function EditFocusScreen({ route: { params } }: SceneProps<'editFocusScreen'>) {
  const before = params.focus ?? '';
  const [focus, setFocus] = useState(before);
  return (
    <PartEditor title={labels.areaOfFocus} hasChanges={focus !== before} save={() => updateFocus({ focus })}>
      <LabelledInput
        placeholder={labels.areaOfFocus}
        value={focus}
        onChange={setFocus}
        isMultiline
        autoFocus
        hasCounter
        maxLength={params.maxLength}
      />
    </PartEditor>
  );
}
