import { useRef } from 'react';
import { getMyRelatedStudentList } from '@/actions/people/relations';
import { StudentCell } from '@/components/people/StudentCell';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getLumarisProfileId } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { AddPersonSheet } from './AddPersonSheet';
import { Home } from './Home';

export function TeacherHome({ goToExplore }: { goToExplore: () => void }) {
  const dispatch = useAppDispatch();
  const { studentList, page, maxPage, canAddStudentFromSearch } = useAppSelector(
    state => state.lumarisProfile.myRelatedStudents,
  );
  const teachId = useAppSelector(getLumarisProfileId);
  const adding = useRef<Opening>(null);
  const add = () => adding.current?.open();
  return (
    <>
      <Home
        onAddStudent={add}
        menu={[
          { icon: 'search', title: labels.search, color: COLOR.COBALT_BLUE, onPress: goToExplore },
          {
            icon: 'videocam',
            title: labels.start,
            color: COLOR.EMERALD_GREEN,
            onPress: () => open('immediateMeetScreen'),
          },
          {
            icon: 'calendar-clock',
            title: labels.schedule,
            color: COLOR.DARK_ORANGE,
            onPress: () => open('createMeetScheduleScreen'),
          },
          { icon: 'calendar', title: labels.lessons, color: COLOR.LUMARIS_RED, onPress: () => open('myLessonScreen') },
        ]}
        title={labels.myStudents}
        people={studentList}
        page={page}
        maxPage={maxPage}
        load={page => dispatch(getMyRelatedStudentList({ page }))}
        renderPerson={student =>
          student === 'add' ? (
            <StudentCell item={{ id: 'ADD_STUDENT' }} onPress={add} />
          ) : (
            <StudentCell item={student} />
          )
        }
        noPeople={{ text: messages.noStudentAdded, action: labels.addStudent, onPress: add }}
        request={{ title: labels.iWantToTeach, text: labels.iWantToTeachBannerTagline, purpose: 1 }}
      />
      <AddPersonSheet
        ref={adding}
        title={labels.addStudent}
        search={labels.searchStudent}
        onSearch={() => open('searchStudentScreen', { shouldPromptAddRelation: canAddStudentFromSearch })}
        onShare={teachId ? () => open('profilePreviewScreen', { teachId, shouldShareProfile: true }) : undefined}
      />
    </>
  );
}
