import { updateImmediateLessonState } from '@/actions/lesson/immediate';
import { ContactsPage, type Invited } from '@/screens/lesson/ContactsPage';
import { PersonCheckBox } from '@/screens/lesson/PersonCheckBox';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { createAnyone } from '@/utils/lesson/createAnyone';
import { back, type SceneProps } from '@/utils/navigation';
import { StudentsToChoose } from './StudentsToChoose';
import { canBeFree, canChoose } from './canChoose';

/** Chooses the student of a lesson that begins at once. */
export function SelectStudentScreen({
  route: {
    params: { popToScene = 'selectLessonTypeScreen', shouldExcludeZeroFeeDisabledStudent: isFree = false },
  },
}: SceneProps<'selectStudentScreen'>) {
  const dispatch = useAppDispatch();
  const { student } = useAppSelector(state => state.lesson.immediateLesson);
  const choose = (value: Invited) => {
    if (!canChoose(value, isFree)) return;
    dispatch(updateImmediateLessonState({ prop: 'student', value }));
    back();
  };
  return (
    <StudentsToChoose title={labels.selectStudent} popToScene={popToScene}>
      {({ contacts, ...page }) => (
        <ContactsPage
          {...page}
          title={labels.selectStudent}
          contacts={[createAnyone(), ...contacts]}
          renderContact={contact => (
            <PersonCheckBox
              item={contact}
              isChecked={contact.id === student?.id}
              isBarred={isFree && !canBeFree(contact)}
              onPress={() => choose(contact)}
            />
          )}
        />
      )}
    </StudentsToChoose>
  );
}
