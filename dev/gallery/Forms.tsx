import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

const countries = [
  'Australia',
  'Austria',
  'Belgium',
  'China 中国',
  'Democratic Republic of the Congo and some more words that make it long',
  'Malaysia',
].map(label => ({ key: label, label }));

export function Forms() {
  const [text, setText] = useState('');
  const [country, setCountry] = useState<string>();
  const field = { value: text, onChange: setText };
  return (
    <Screen
      title={labels.candidateRegistration}
      hasChanges={text !== ''}
      action={<Button title={labels.register} isDisabled={!text} />}
    >
      <LabelledInput label={labels.firstName} isRequired {...field} autoCapitalize="words" />
      <LabelledInput
        label={labels.email}
        placeholder="name@example.com"
        keyboardType="email-address"
        canClear
        {...field}
        error={text.includes('@') ? '' : messages.unsavedChangesWillBeLost}
      />
      <LabelledInput label={labels.password} hint={messages.passwordMustBeAtLeast8Chars} isSecret canClear {...field} />
      <LabelledInput label={labels.sampleVideoLink} canPaste {...field} />
      <LabelledInput label={labels.amount} prefix="$" suffix="AUD" keyboardType="numeric" {...field} />
      <LabelledInput label={labels.description} isMultiline hasCounter maxLength={200} {...field} />
      <LabelledInput label={labels.teacherId} isReadOnly value="T-1029" />
      <LabelledInput placeholder={labels.enterReferralCode} {...field} />
      <PickerWithLabel
        label={labels.country}
        isRequired
        placeholder={labels.selectCountry}
        options={countries}
        value={country}
        onChange={setCountry}
        canSearch
      />
      <PickerWithLabel
        label={labels.grade}
        placeholder={labels.selectGrade}
        options={countries.slice(0, 3)}
        value={country}
        onChange={setCountry}
        error={messages.unsavedChangesWillBeLost}
      />
    </Screen>
  );
}
