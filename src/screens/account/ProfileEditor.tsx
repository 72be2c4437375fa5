import type { ComponentProps, ReactNode } from 'react';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledInput } from '@/components/form/LabelledInput';
import { LocationField } from '@/components/form/LocationField';
import { placeField } from '@/components/form/placeField';
import { ProfilePhotoPicker } from '@/components/people/ProfilePhotoPicker';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { Screen } from '@/components/screen/Screen';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { padLeft } from '@/utils/text';
import type { ProfileFields } from './profileFields';
import { NameFields } from './NameFields';

const genders = [
  { key: 'male', label: labels.male },
  { key: 'female', label: labels.female },
  { key: 'other', label: labels.other },
];

type ProfileEditorProps = ComponentProps<typeof Screen> & {
  form: ProfileFields;
  isTeacher?: boolean;
  /** Below the account's number. */
  account: ReactNode;
  dateOfBirth: ReactNode;
  /** Below the mobile number. */
  children?: ReactNode;
  /** Below the newsletter. */
  end?: ReactNode;
};

/** What the editors of the own profile and of a student's have in common. */
export function ProfileEditor({
  form,
  isTeacher = false,
  account,
  dateOfBirth,
  children,
  end,
  ...screen
}: ProfileEditorProps) {
  const { values: profile, change, field, choice } = form;
  return (
    <Screen {...screen}>
      <ProfilePhotoPicker uri={profile.avatarUrl} onChange={path => change('avatarUrl', path)} />
      <TextDisplayWithLabel
        label={isTeacher ? labels.teacherId : labels.candidateId}
        value={(isTeacher ? 'T' : 'C') + padLeft(profile.id, 5)}
      />
      {account}
      <NameFields field={field} />
      <RadioGroupWithLabel {...choice('gender')} label={labels.genderShort} isRequired options={genders} />
      {dateOfBirth}
      <LocationField {...placeField(form)} isRequired />
      <LabelledInput {...field('mobile')} label={labels.mobile} isRequired maxLength={20} keyboardType="phone-pad" />
      {children}
      <CheckBoxWithText
        label={messages.agreeForSubscription}
        value={profile.subscribed}
        onChange={value => change('subscribed', value)}
      />
      {end}
    </Screen>
  );
}
