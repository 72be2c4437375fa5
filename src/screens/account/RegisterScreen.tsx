import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTeachLocationList } from '@/actions/common';
import {
  asksForGuardian,
  asksForInstitution,
  fullForms,
  validateMultipleFields,
  type RegistrationRole,
} from '@/actions/account/registration';
import { Button } from '@/components/basics/Button';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { DatePickerWithLabel } from './DatePickerWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PhotoPickerModal } from '@/components/form/PhotoPickerModal';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { ProfileImage } from '@/components/people/ProfileImage';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { Screen } from '@/components/screen/Screen';
import { useCountries } from '@/components/form/useCountries';
import { space } from '@/constants/theme';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { useNow } from '@/utils/useNow';
import { EmailInput } from './EmailInput';
import { PersonFields } from './PersonFields';
import { useRegistration } from './useRegistration';

const { ROLE } = STRING;

export const CandidateRegisterScreen = () => <RegisterScreen role={ROLE.STUDENT} />;
export const TeacherRegisterScreen = () => <RegisterScreen role={ROLE.TEACHER} />;

/** Registers a full account in one go. */
function RegisterScreen({ role }: { role: RegistrationRole }) {
  const dispatch = useAppDispatch();
  const countries = useCountries();
  const { countryStates, institutionTypes } = useAppSelector(state => state.common);
  const {
    values: form,
    change,
    field,
    choice,
    submit,
    frame,
  } = useRegistration(fullForms[role], () => validateMultipleFields(role));
  const isTeacher = role === ROLE.TEACHER;
  const now = useNow();

  const needsInstitutions = isTeacher && !institutionTypes.length;
  useEffect(() => {
    if (needsInstitutions) void dispatch(getTeachLocationList());
  }, [dispatch, needsInstitutions]);

  const name = { isRequired: true, autoCapitalize: 'words' } as const;
  return (
    <Screen
      {...frame}
      title={isTeacher ? labels.registerAsTeacher : labels.registerAsCandidate}
      action={<Button title={labels.register} onPress={submit} canRepeat />}
    >
      <View style={styles.photo}>
        <ProfileImage uri={form.avatarUrl} />
        <PhotoPickerModal side={1200} onImageSelect={({ path }) => change('avatarUrl', path)}>
          {pick => <Button kind="outline" title={labels.uploadProfilePhoto} onPress={pick} />}
        </PhotoPickerModal>
      </View>
      <EmailInput {...field('email')} label={labels.email} isRequired maxLength={100} />
      <PersonFields field={field} />
      <RadioGroupWithLabel
        {...choice('gender')}
        label={labels.genderShort}
        isRequired
        options={[
          { key: 'male', label: labels.male },
          { key: 'female', label: labels.female },
        ]}
      />
      <DatePickerWithLabel {...choice('dob')} label={labels.dateOfBirth} isRequired maxDate={now} />
      <LabelledInput
        {...field('address1')}
        label={labels.addressLine1}
        isRequired
        maxLength={100}
        autoComplete="address-line1"
      />
      <LabelledInput {...field('address2')} label={labels.addressLine2} maxLength={100} autoComplete="address-line2" />
      <LabelledInput {...field('suburb')} {...name} label={labels.suburb} />
      <LabelledInput
        {...field('postcode')}
        label={labels.postcode}
        isRequired
        maxLength={6}
        keyboardType="numeric"
        autoComplete="postal-code"
      />
      <PickerWithLabel
        {...choice('countryRegion', 'countryState')}
        label={labels.country}
        isRequired
        canSearch
        placeholder={labels.selectCountry}
        options={countries}
      />
      {form.countryRegion === 'AU' ? (
        <PickerWithLabel
          {...choice('countryState')}
          label={labels.state}
          isRequired
          placeholder={labels.selectState}
          options={countryStates}
        />
      ) : form.countryRegion ? (
        <LabelledInput {...field('countryState')} {...name} label={labels.state} maxLength={64} />
      ) : null}
      <LabelledInput {...field('landline')} label={labels.landLine} maxLength={12} keyboardType="phone-pad" />
      <LabelledInput
        {...field('mobile')}
        label={labels.mobile}
        isRequired
        maxLength={12}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      {isTeacher ? (
        <>
          <PickerWithLabel
            {...choice('institutionType', 'teachAddress')}
            label={labels.institutionType}
            isRequired
            placeholder={labels.selectInstitutionType}
            options={institutionTypes}
          />
          {asksForInstitution(form) ? (
            <LabelledInput
              {...field('teachAddress')}
              {...name}
              label={labels.pleaseStateYourInstitutionType}
              maxLength={64}
            />
          ) : null}
          <LabelledInput {...field('qualification')} label={labels.qualification} isRequired maxLength={255} />
        </>
      ) : asksForGuardian(form, now) ? (
        <LabelledInput {...field('guardianName')} {...name} label={labels.guardianName} />
      ) : null}
      <CheckBoxWithText
        label={messages.agreeForSubscription}
        value={form.subscribed}
        onChange={isChecked => change('subscribed', isChecked)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ photo: { alignItems: 'center', gap: space.m } });
