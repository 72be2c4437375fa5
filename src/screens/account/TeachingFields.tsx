import { asksForAbn, asksForInstitution } from '@/actions/account/user';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import type { ProfileFields } from './profileFields';

/** What only teachers tell of themselves. */
export function TeachingFields({ values: profile, change, field, choice }: ProfileFields) {
  const hasAbn = useAppSelector(asksForAbn);
  const chooseInstitution = (key: string) => {
    choice('teachLocation').onChange(key);
    change('teachAddress', '');
  };
  return (
    <>
      <PickerWithLabel
        {...choice('teachLocation')}
        onChange={chooseInstitution}
        label={labels.institutionType}
        isRequired
        placeholder={labels.selectInstitutionType}
        options={profile.teachLocations ?? []}
      />
      {asksForInstitution(profile) ? (
        <LabelledInput
          {...field('teachAddress')}
          label={labels.pleaseStateYourInstitutionType}
          isRequired
          maxLength={64}
        />
      ) : null}
      <LabelledInput
        {...field('qualification')}
        label={labels.qualification}
        isRequired
        isMultiline
        numberOfLines={2}
        maxLength={255}
      />
      {hasAbn ? (
        <>
          <LabelledInput {...field('abn')} label={labels.abn} maxLength={11} keyboardType="number-pad" />
          <CheckBoxWithText
            label={messages.registeredForGST}
            value={Boolean(profile.gst)}
            onChange={value => change('gst', value)}
          />
        </>
      ) : null}
    </>
  );
}
