import { result } from '@/actions/results';
import {
  deleteStudentFromStudentList,
  getStudentProfileForTeacher,
  resetStudentProfile,
  studentForm,
  validateAndSaveStudentProfile,
} from '@/actions/account/students';
import { Await } from '@/components/screen/Await';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { useForm } from '@/components/form/useForm';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { checkEmail } from '@/utils/form/checks';
import { confirm } from '@/utils/confirm';
import { back, type SceneProps } from '@/utils/navigation';
import { ProfileEditor } from './ProfileEditor';

type Params = SceneProps<'studentProfileEditScreen'>['route']['params'];

/** A teacher corrects the profile of a student or removes the student from the list. */
export function StudentProfileEditScreen({ route: { params } }: SceneProps<'studentProfileEditScreen'>) {
  const dispatch = useAppDispatch();
  const { studentId } = params;
  const isLoaded = useAppSelector(state => state.user.studentProfile.id === studentId);
  useOwnRecord(resetStudentProfile);

  return (
    <Await
      title={labels.studentProfile}
      isThere={isLoaded}
      load={() => dispatch(getStudentProfileForTeacher({ studentId }))}
    >
      <StudentEditor {...params} />
    </Await>
  );
}

function StudentEditor({ studentId, message, goOn }: Params) {
  const hasChanges = useAppSelector(state => state.user.hasUserChanged);

  const { submit, run, frame, ...form } = useForm(
    studentForm,
    validateAndSaveStudentProfile,
    () => {
      back();
      goOn?.();
    },
    message ? result('error', labels.uploadProfilePhoto, message) : null,
  );
  const askToRemove = () =>
    confirm(
      labels.removeStudent,
      messages.confirmRemoveStudentFromList,
      () => run(deleteStudentFromStudentList(studentId)),
      { isDestructive: true },
    );

  const { email, dob, privateStudioId } = form.values;
  return (
    <ProfileEditor
      {...frame}
      title={labels.studentProfile}
      hasChanges={hasChanges}
      form={form}
      account={<TextDisplayWithLabel label={labels.email} value={checkEmail(email)} />}
      dateOfBirth={<TextDisplayWithLabel label={labels.dateOfBirth} value={dob ?? ''} />}
      action={<Button title={labels.updateProfile} onPress={submit} canRepeat />}
      end={<Button kind="outline" title={labels.removeThisStudent} onPress={askToRemove} canRepeat />}
    >
      <TextDisplayWithLabel label={labels.teacherId} value={privateStudioId ?? ''} />
    </ProfileEditor>
  );
}
