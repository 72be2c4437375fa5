import { useState, type ReactNode } from 'react';
import { schoolForm } from '@/actions/school/founding';
import type { Result, Task } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { LocationField } from '@/components/form/LocationField';
import { placeField } from '@/components/form/placeField';
import { useForm } from '@/components/form/useForm';
import { ProfilePhotoPicker } from '@/components/people/ProfilePhotoPicker';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { back } from '@/utils/navigation';

type SchoolFormProps = {
  title: string;
  /** On the button. */
  actionTitle: string;
  send: () => Task;
  firstNotice?: Result | null;
  /** Of the drawing that stands in for a photo. */
  color?: string;
  maxDescription: number;
  /** Above the fields, and below them. */
  head?: ReactNode;
  children?: ReactNode;
};

/** What a school says of itself. */
export function SchoolForm({
  title,
  actionTitle,
  send,
  firstNotice,
  color,
  maxDescription,
  head,
  children,
}: SchoolFormProps) {
  const { submit, frame, ...form } = useForm(schoolForm, send, back, firstNotice);
  const { values, choice, field } = form;
  const said = JSON.stringify({ ...values, error: null });
  const [before] = useState(said);
  const isNew = !values.id;
  const photo = choice('avatarPath');
  const place = <LocationField {...placeField(form)} isRequired />;
  return (
    <Screen
      {...frame}
      title={title}
      hasChanges={said !== before}
      action={<Button title={actionTitle} onPress={submit} canRepeat />}
    >
      {head}
      <ProfilePhotoPicker
        isRequired
        of="school"
        color={color}
        uri={values.avatarPath || values.avatarUrl}
        error={photo.error}
        onChange={photo.onChange}
      />
      <LabelledInput
        {...field('schoolName')}
        label={labels.schoolName}
        isRequired
        autoCapitalize="words"
        maxLength={100}
      />
      <LabelledInput
        {...field('description')}
        label={labels.schoolOrgIntroduction}
        isRequired
        isMultiline
        autoCapitalize="sentences"
        hasCounter
        maxLength={maxDescription}
      />
      <LabelledInput
        {...field('address')}
        label={labels.schoolOrgAddress}
        isRequired
        isMultiline
        numberOfLines={2}
        autoCapitalize="words"
        maxLength={300}
      />
      {isNew ? null : place}
      <LabelledInput
        {...field('yearFounded')}
        label={labels.yearFounded}
        isRequired
        keyboardType="number-pad"
        maxLength={4}
      />
      {isNew ? place : null}
      {children}
    </Screen>
  );
}
