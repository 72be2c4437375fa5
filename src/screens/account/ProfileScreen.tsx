import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetEditEmailField } from '@/actions/account/changeEmail';
import { result } from '@/actions/results';
import { enterHome } from '@/actions/account/session';
import {
  asksForConsent,
  asksForEmail,
  getProfileRole,
  getUserProfileInfo,
  leaveUserProfile,
  profileForm,
  validateAndSaveUserProfile,
} from '@/actions/account/user';
import { Button } from '@/components/basics/Button';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { DatePickerWithLabel } from './DatePickerWithLabel';
import { HeaderButton } from '@/components/screen/Header';
import { LabelledInput } from '@/components/form/LabelledInput';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { useForm } from '@/components/form/useForm';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { checkEmail } from '@/utils/form/checks';
import { back, open, type SceneProps } from '@/utils/navigation';
import { useNow } from '@/utils/useNow';
import { NewEmailFields } from './NewEmailFields';
import { ProfileEditor } from './ProfileEditor';
import { ReferralCodeField } from './ReferralCodeField';
import { TeachingFields } from './TeachingFields';

const { ROLE } = STRING;

/** Edits the own profile and completes a basic account. `message` says what that is needed for. */
export function ProfileScreen({
  route: {
    params: { message, goOn },
  },
}: SceneProps<'candidateProfileScreen' | 'teacherProfileScreen'>) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(state => state.user.user);
  const upgradeRole = useAppSelector(state => state.user.upgradeAccountRole);
  const hasUserChanged = useAppSelector(state => state.user.hasUserChanged);
  const hasNewEmail = useAppSelector(state => state.user.editEmailFields.newEmail !== '');
  const now = useNow();
  const needsConsent = useAppSelector(state => asksForConsent(state, now));
  const isTeacher = useAppSelector(getProfileRole) === ROLE.TEACHER;
  const isBasic = useAppSelector(isIncompleteProfileAccount);
  const [wasBasic] = useState(isBasic);

  useEffect(() => {
    void dispatch(getUserProfileInfo());
    return () => {
      dispatch(leaveUserProfile());
      dispatch(resetEditEmailField());
    };
  }, [dispatch]);

  const { submit, frame, ...form } = useForm(
    profileForm,
    validateAndSaveUserProfile,
    () => {
      // Typed since it was sent.
      if (hasUserChanged) return;
      if (wasBasic) dispatch(enterHome(user));
      else if (goOn || !isTeacher) back();
      goOn?.();
    },
    message ? result('error', labels.updateProfile, message) : null,
  );
  // The teacher of a student; it needs a field only once it has been refused.
  const teacherId = form.field('privateStudioId');
  const isTeacherAsked = Boolean(teacherId.error) || teacherId.value !== user.privateStudioId;

  return (
    <ProfileEditor
      {...frame}
      title={labels.myProfile}
      hasChanges={hasUserChanged || hasNewEmail}
      form={form}
      isTeacher={isTeacher}
      account={
        <>
          <Email canChange={!wasBasic} />
          <Button kind="outline" title={labels.changePassword} onPress={() => open('changePasswordScreen')} />
        </>
      }
      dateOfBirth={
        <DatePickerWithLabel
          {...form.choice('dob')}
          label={labels.dateOfBirth}
          isRequired
          placeholder={labels.selectDateOfBirth}
          maxDate={now}
        />
      }
      end={
        upgradeRole === ROLE.TEACHER ? (
          <CheckBoxWithText
            label={messages.areYouWillingToProvideFreeTrial}
            value={Boolean(form.values.isAllowFreeTrial)}
            onChange={value => form.change('isAllowFreeTrial', value)}
          />
        ) : null
      }
      action={<Button title={labels.updateProfile} onPress={submit} canRepeat />}
    >
      {isTeacher ? <TeachingFields {...form} /> : null}
      {isTeacherAsked ? <LabelledInput {...teacherId} label={labels.teacherId} /> : null}
      {isBasic && !form.values.hasFilledReferralCode ? (
        <ReferralCodeField value={form.values.referralCode} onChange={code => form.change('referralCode', code)} />
      ) : null}
      {needsConsent ? (
        <CheckBoxWithText
          label={messages.atLeastThirteenYearsOld}
          value={Boolean(form.values.permitted)}
          onChange={value => form.change('permitted', value)}
        />
      ) : null}
    </ProfileEditor>
  );
}

function Email({ canChange }: { canChange: boolean }) {
  const email = useAppSelector(state => state.user.user.email);
  const needsPassword = useAppSelector(state => state.user.user.noPassword);
  const isMissing = useAppSelector(asksForEmail);
  if (isMissing) return <NewEmailFields label={labels.email} maxLength={64} />;
  const edit = () =>
    needsPassword
      ? confirm('', messages.passwordNeededForEmail, () => open('changePasswordScreen'), { no: labels.later })
      : open('editEmailScreen');
  return (
    <View style={styles.email}>
      <TextDisplayWithLabel label={labels.email} value={checkEmail(email)} style={styles.address} />
      {canChange ? <HeaderButton icon="edit" title={labels.changeEmail} onPress={edit} canRepeat /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  email: { flexDirection: 'row', alignItems: 'center' },
  address: { flex: 1 },
});
