import { useState } from 'react';
import { updateAreaOfFocus } from '@/actions/people/ownProfile';
import type { TeachingSubject } from '@/api/user';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { open, type SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';
import { SubjectParts } from './SubjectParts';

/** One of the own subjects. Its regions and levels have editors of their own. */
export function EditSubjectScreen({ route: { params } }: SceneProps<'editSubjectScreen'>) {
  const subjects = useAppSelector(state => state.user.user.subjects ?? none);
  // They may change places when the profile is loaded again.
  const [id] = useState(subjects[params.sIndex]?.subjectProfileId);
  const subject = subjects.find(({ subjectProfileId }) => subjectProfileId === id);
  return subject ? (
    <SubjectEditor subject={subject} />
  ) : (
    <Screen title={labels.subjects}>
      <Notice text={labels.noSubject} />
    </Screen>
  );
}

const none: TeachingSubject[] = [];

/** It travels in an address, where a Chinese character takes the room of nine letters. */
const LONGEST_FOCUS = 500;

function SubjectEditor({ subject }: { subject: TeachingSubject }) {
  const { subjectProfileId, region, level } = subject;
  const before = subject.areaOfFocus ?? '';
  const [focus, setFocus] = useState(before);
  const choose = (editType: 'region' | 'level') => () =>
    open('editMultiSelectionScreen', { editType, subjectProfileId, selected: { region, level }[editType] });
  return (
    <PartEditor
      title={labels.subjects}
      hasChanges={focus !== before}
      save={() => updateAreaOfFocus({ subjectProfileId, focus })}
    >
      <SubjectParts
        subject={subject}
        regionTitle={labels.region}
        editRegion={choose('region')}
        editLevel={choose('level')}
      >
        <LabelledInput
          placeholder={labels.areaOfFocus}
          value={focus}
          onChange={setFocus}
          isMultiline
          hasCounter
          maxLength={LONGEST_FOCUS}
        />
      </SubjectParts>
    </PartEditor>
  );
}
