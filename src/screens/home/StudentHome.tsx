import { useRef } from 'react';
import { askToCompleteProfile } from '@/actions/account/askToCompleteProfile';
import { updateMeetDetailModalState } from '@/actions/lesson/sharedMeet';
import { getMyRelatedTeacherList } from '@/actions/people/relations';
import { TeacherCell } from '@/components/people/TeacherCell';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getLumarisProfileId, isIncompleteProfileAccount } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { AddPersonSheet } from './AddPersonSheet';
import { Home } from './Home';

const BY_LINK = 3;

export function StudentHome({ goToExplore }: { goToExplore: () => void }) {
  const dispatch = useAppDispatch();
  const { teacherList, page, maxPage } = useAppSelector(state => state.lumarisProfile.myRelatedTeachers);
  const learnId = useAppSelector(getLumarisProfileId);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);
  const adding = useRef<Opening>(null);
  const add = () => (isIncomplete ? askToCompleteProfile() : adding.current?.open());
  const join = () => {
    dispatch(updateMeetDetailModalState({ prop: 'mode', value: BY_LINK }));
    dispatch(updateMeetDetailModalState({ prop: 'visible', value: true }));
  };
  return (
    <>
      <Home
        menu={[
          { icon: 'search', title: labels.search, color: COLOR.COBALT_BLUE, onPress: goToExplore },
          {
            icon: 'add',
            title: labels.deposit,
            color: COLOR.EMERALD_GREEN,
            onPress: () => (isIncomplete ? askToCompleteProfile() : open('topUpFundScreen')),
          },
          {
            icon: 'open-in-new',
            title: labels.joinLesson,
            color: COLOR.DARK_ORANGE,
            onPress: join,
          },
          { icon: 'calendar', title: labels.lessons, color: COLOR.LUMARIS_RED, onPress: () => open('myClassScreen') },
        ]}
        title={labels.myTeachers}
        people={teacherList}
        page={page}
        maxPage={maxPage}
        load={page => dispatch(getMyRelatedTeacherList({ page }))}
        renderPerson={teacher =>
          teacher === 'add' ? (
            <TeacherCell item={{ id: 'ADD_TEACHER' }} onPress={add} />
          ) : (
            <TeacherCell item={teacher} />
          )
        }
        noPeople={{ text: messages.noTeacherFound, action: labels.addTeacher, onPress: add }}
        onNobody={goToExplore}
        request={{ title: labels.iWantToLearn, text: labels.contactAdmin, purpose: 0 }}
      />
      <AddPersonSheet
        ref={adding}
        title={labels.addTeacher}
        search={labels.searchTeacher}
        onSearch={goToExplore}
        onShare={learnId ? () => open('profilePreviewScreen', { learnId, shouldShareProfile: true }) : undefined}
      />
    </>
  );
}
