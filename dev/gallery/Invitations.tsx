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

/** Codes that the stand-in server knows. */
const codes = ['newtime1', 'askedfor', 'accepted', 'finished', 'students', 'unknown1'];

export function Invitations() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void signIn();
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
        {codes.map(code => (
          <Button
            key={code}
            kind="outline"
            title={`lesson ${code}`}
            onPress={() => dispatch(openUpShareLesson(code))}
            canRepeat
          />
        ))}
        {codes.map(code => (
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
