import { useEffect } from 'react';
import { getStudentListForTeacher, resetStudentList } from '@/actions/account/students';
import type { Student } from '@/api/user';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { ProfileImage } from '@/components/people/ProfileImage';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';
import { labelled } from '@/utils/punctuation';

export function TeacherStudentListScreen() {
  const dispatch = useAppDispatch();
  const students = useAppSelector(state => state.user.studentList);
  useEffect(
    () => () => {
      dispatch(resetStudentList());
    },
    [dispatch],
  );

  return (
    <Screen title={labels.studentList} canScroll={false}>
      <PagedList
        data={students}
        load={() => dispatch(getStudentListForTeacher())}
        emptyText={messages.noStudentAdded}
        renderItem={({ item }) => <StudentRow student={item} />}
      />
    </Screen>
  );
}

const genders: Record<string, string> = { male: labels.male, female: labels.female };

function StudentRow({ student: { id, firstName, lastName, mobile, gender, avatarUrl } }: { student: Student }) {
  const photo = <ProfileImage uri={avatarUrl} name={formatName(firstName, lastName)} size="m" />;
  return (
    <ListRow
      // One that can be enlarged is pressed by itself.
      photo={avatarUrl ? photo : null}
      picture={avatarUrl ? null : photo}
      title={formatName(firstName.toUpperCase(), lastName.toUpperCase())}
      notes={[
        labelled(labels.mobile, mobile ?? ''),
        labelled(labels.genderShort, genders[gender ?? ''] ?? gender ?? ''),
      ]}
      onPress={() => open('studentProfileEditScreen', { studentId: id })}
    />
  );
}
