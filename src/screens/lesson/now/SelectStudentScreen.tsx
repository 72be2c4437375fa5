import { loadMostRecentStudent, selectImmediateStudent } from '@/actions/lesson/now';
import { orNull } from '@/actions/request';
import { Button } from '@/components/basics/Button';
import { useRenewal } from '@/components/screen/useRenewal';
import { ContactsPage, type Invited } from '@/screens/lesson/ContactsPage';
import { PersonCheckBox } from '@/screens/lesson/PersonCheckBox';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { canBeFree } from '@/utils/lesson/canBeFree';
import { back, open, type SceneProps } from '@/utils/navigation';
import { byLastName } from '@/utils/people/studentSections';
import { canChoose } from './canChoose';

/** Chooses the student of a lesson that begins at once. */
export function SelectStudentScreen({
  route: {
    params: { popToScene = 'selectLessonTypeScreen', shouldExcludeZeroFeeDisabledStudent: isFree = false },
  },
}: SceneProps<'selectStudentScreen'>) {
  const dispatch = useAppDispatch();
  const { studentList, selectedStudentUid } = useAppSelector(state => state.lesson.immediateLesson);
  const renew = () => void dispatch(loadMostRecentStudent()).catch(orNull);
  useRenewal(renew);
  const choose = (student: Invited) => {
    if (!canChoose(student, isFree)) return;
    dispatch(selectImmediateStudent(student.id));
    back();
  };
  return (
    <ContactsPage
      title={labels.selectStudent}
      contacts={studentList}
      toSections={byLastName}
      renderContact={contact => (
        <PersonCheckBox
          item={contact}
          isChecked={contact.id === selectedStudentUid}
          isBarred={isFree && !canBeFree(contact)}
          onPress={() => choose(contact)}
        />
      )}
      bar={
        <Button
          kind="outline"
          icon="person-add"
          title={labels.add}
          onPress={() => open('searchStudentScreen', { popToScene, shouldPromptAddRelation: true })}
          style={{ flex: 1 }}
        />
      }
      retry={renew}
    />
  );
}
