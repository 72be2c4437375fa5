import type { ComponentProps } from 'react';
import { getMyLessonLearnProfiles, getMyLessonTeachProfiles } from '@/actions/lesson/acquaintances';
import { getMyFavouriteList } from '@/actions/people/favourites';
import { PagedList } from '@/components/list/PagedList';
import { MyLessonProfileItem, StudentCell } from '@/components/people/StudentCell';
import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import { open } from '@/utils/navigation';

/** The teachers with whom a student has lessons, and the favourites. */
export function MyLessonTeacherListScreen() {
  const dispatch = useAppDispatch();
  const teachers = useAppSelector(state => state.lesson.myTeacherList);
  return (
    <Screen title={labels.myTeachers} canScroll={false}>
      <Tabs
        tabs={[
          {
            name: labels.teacher,
            page: (
              <Grid
                data={teachers}
                load={page => dispatch(getMyLessonTeachProfiles({ page }))}
                keyExtractor={teacher => String(teacher.teach_profile_id)}
                renderItem={({ item }) => <MyLessonProfileItem profileItem={item} />}
                emptyText={messages.youHaveBookedAnyLessonWithAnyTeacher}
              />
            ),
          },
          { name: labels.favourite, page: <Favourites emptyText={labels.noFavouriteTeacher} /> },
        ]}
      />
    </Screen>
  );
}

const addStudent = () =>
  open('qrCodeScannerScreen', {
    onlyFindRole: 'learner',
    headerLabel: labels.addStudent,
    shouldPromptAddRelation: true,
  });

/** The students with whom a teacher has lessons, and the teacher's favourites. */
export function MyLessonStudentListScreen() {
  const dispatch = useAppDispatch();
  const students = useAppSelector(state => state.lesson.myStudentList);
  return (
    <Screen title={labels.myStudents} canScroll={false}>
      <Tabs
        tabs={[
          {
            name: labels.student,
            page: (
              <Grid
                data={students.length ? [...students, { id: 'ADD_STUDENT' as const }] : []}
                load={() => dispatch(getMyLessonLearnProfiles())}
                keyExtractor={({ id }) => String(id)}
                renderItem={({ item }) => (
                  <StudentCell item={item} onPress={item.id === 'ADD_STUDENT' ? addStudent : undefined} />
                )}
                emptyIcon="qr-code-scanner"
                emptyText={messages.youDontHaveAnyStudentYet}
                emptyAction={{ title: labels.addStudent, onPress: addStudent }}
              />
            ),
          },
          { name: labels.favourite, page: <Favourites emptyText={messages.youHaveNoFavouriteUserYet} /> },
        ]}
      />
    </Screen>
  );
}

function Favourites({ emptyText }: { emptyText: string }) {
  const dispatch = useAppDispatch();
  const favourites = useAppSelector(state => state.lumarisProfile.myFavouriteTeachers.myFavouriteList);
  return (
    <Grid
      data={favourites}
      load={() => dispatch(getMyFavouriteList())}
      keyExtractor={teacher => String(teacher.teach_profile_id)}
      renderItem={({ item }) => <MyLessonProfileItem profileItem={item} />}
      emptyText={emptyText}
    />
  );
}

const Grid = <Item,>(props: ComponentProps<typeof PagedList<Item>>) => (
  <PagedList numColumns={getNumOfColumns()} emptyAction={{ title: labels.refresh }} {...props} />
);
