import { useState } from 'react';
import { sendRequest } from '@/actions/people/userRequest';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import type { SceneProps } from '@/utils/navigation';

const purposes = [
  { key: 0 as const, label: labels.wantToLearn, hint: messages.learnSubRequestDesc },
  { key: 1 as const, label: labels.wantToTeach, hint: messages.teachSubRequestDesc },
];

/** Asks the platform for a teacher whom the search doesn't find, or offers to teach. */
export function SubjectRequestScreen({ route: { params } }: SceneProps<'subjectRequestScreen'>) {
  const dispatch = useAppDispatch();
  const [selectedIndex, select] = useState(params?.selectedIndex ?? 0);
  const [subjects, setSubjects] = useState('');
  const [description, setDescription] = useState('');
  const [isChecked, setChecked] = useState(false);
  const { label, hint } = purposes[selectedIndex];
  const errorOf = (text: string) => (isChecked && !text ? messages.fieldCannotEmpty : '');

  const submit = () => {
    setChecked(true);
    if (subjects && description) void dispatch(sendRequest({ subjects, description, selectedIndex }));
  };
  return (
    <Screen
      title={label}
      hasChanges={Boolean(subjects || description)}
      action={<Button title={labels.submit} onPress={submit} canRepeat />}
      onSubmit={submit}
    >
      <RadioGroupWithLabel label={labels.purpose} options={purposes} value={selectedIndex} onChange={select} />
      <LabelledInput label={labels.subjects} value={subjects} onChange={setSubjects} error={errorOf(subjects)} />
      <LabelledInput
        label={labels.description}
        value={description}
        onChange={setDescription}
        error={errorOf(description)}
        isMultiline
        maxLength={4000}
        hasCounter
      />
      <Text kind="note">{hint}</Text>
    </Screen>
  );
}
