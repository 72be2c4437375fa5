import { useEffect } from 'react';
import { updateCommonStates } from '@/actions/common';
import { openUpShareLesson, updateShareLessonModal } from '@/actions/lesson/sharedLesson';
import { getMeetDetailForModal, updateMeetDetailModalState } from '@/actions/lesson/sharedMeet';
import { Button } from '@/components/basics/Button';
import { MeetDisplayModal } from '@/components/lesson/MeetDisplayModal';
import { NetworkErrorModal } from '@/components/window/NetworkErrorModal';
import { Screen } from '@/components/screen/Screen';
import { ShareLessonModal } from '@/components/lesson/ShareLessonModal';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { signIn } from './signIn';

/** Of the teacher's offers. What they lead to depends on who asks: &user=xiaoyu@example.com waits for an answer, new@example.com is no student yet. */
const codes = { lessons: ['L0000041', 'L0000042', 'unknown1'], meets: ['L0000051', 'unknown1'] };
const user = new URLSearchParams(location.search).get('user') ?? undefined;

export function Invitations() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void signIn(user);
  }, []);
  const type = () => {
    dispatch(updateMeetDetailModalState({ prop: 'mode', value: 3 }));
    dispatch(updateMeetDetailModalState({ prop: 'visible', value: true }));
  };
  const typeLesson = () => {
    dispatch(updateShareLessonModal({ prop: 'mode', value: 3 }));
    dispatch(updateShareLessonModal({ prop: 'visible', value: true }));
  };
  return (
    <>
      <Screen title={labels.viewLesson}>
        <Button kind="outline" title="type a meet" onPress={type} canRepeat />
        <Button kind="outline" title="type a lesson" onPress={typeLesson} canRepeat />
        {codes.lessons.map(code => (
          <Button
            key={code}
            kind="outline"
            title={`lesson ${code}`}
            onPress={() => dispatch(openUpShareLesson(code))}
            canRepeat
          />
        ))}
        {codes.meets.map(code => (
          <Button
            key={code}
            kind="outline"
            title={`meet ${code}`}
            onPress={() => dispatch(getMeetDetailForModal({ query: { u: code } }))}
            canRepeat
          />
        ))}
        <Button
          kind="outline"
          title="network error"
          onPress={() => dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: true }))}
          canRepeat
        />
      </Screen>
      <ShareLessonModal />
      <MeetDisplayModal />
      <NetworkErrorModal />
    </>
  );
}
