import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { getRefineOptions, switchRefineModalType } from '@/actions/findTeacher';
import { getTeacherLessonBookingSlotDetails, updateLessonState } from '@/actions/lesson';
import type { LessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { AboutEditModal } from '@/components/AboutEditModal';
import { AboutModal } from '@/components/AboutModal';
import { AgreementModal } from '@/components/AgreementModal';
import { AutoFadeButton } from '@/components/AutoFadeButton';
import { Button } from '@/components/Button';
import { CountdownTimer } from '@/components/CountdownTimer';
import { Icon } from '@/components/Icon';
import { LessonCompleteModal } from '@/components/LessonCompleteModal';
import { LessonRequestModal } from '@/components/LessonRequestModal';
import { LessonRequestPreviewModal } from '@/components/LessonRequestPreviewModal';
import { NotifyModal } from '@/components/NotifyModal';
import { RefineSelectionModal } from '@/components/RefineSelectionModal';
import { Screen } from '@/components/Screen';
import { SimpleCounter } from '@/components/SimpleCounter';
import { SingleReview } from '@/components/SingleReview';
import { SolidItemContainer } from '@/components/SolidItemContainer';
import { Text } from '@/components/Text';
import type { Opening } from '@/components/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { updateUserState } from '@/actions/user';
import { signIn } from './signIn';

const MINUTE = 60_000;
const later = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();

const about = 'I teach beginners of any age and prepare students for grade exams. We start with songs that you like and build technique from there, a little every week.\n\nLessons are in English or Mandarin.';
const profile: OtherProfile = {
  role: 'teacher',
  user: { id: 2, firstName: 'Daniel', lastName: 'Okafor', avatarUrl: null, level: 3, pidHashed: 'p0000002', qualification: 'Bachelor of Music (Piano)' },
  lumarisRoleProfile: { id: 202, user_id: 2, profile_status_id: 1, average_rating: '4.8', total_rating: 40, rating_count: 9, description: about, focus: 'Classical piano, sight reading, theory' },
  answers: [{ id: 1, teach_question: 'Languages', answer: [{ id: 1, answer: 'English' }, { id: 2, answer: 'Mandarin' }, { id: 3, answer: 'Igbo' }] }],
};

const request: LessonRequest = {
  id: 1, lesson_request_status_id: 1, description: 'Could we look at the Chopin together?', for_user_id: 1, teach_profile_id: 202, start_date_time: later(3000), end_date_time: later(3045),
  firstName: 'Daniel', lastName: 'Okafor', avatarUrl: null, studentFirstName: 'Maximiliana', studentLastName: 'Konstantinopolou-Featherstonehaugh', studentAvatarUrl: null,
};
const requests = {
  awaiting: request,
  accepted: { ...request, lesson_request_status_id: 2, description: null },
  rejected: { ...request, lesson_request_status_id: 3 },
  expired: { ...request, start_date_time: later(-16) },
};

/** The windows and small parts of the lesson and profile screens. `as=teacher` signs in the teacher. */
export function Dialogs() {
  const dispatch = useAppDispatch();
  const isTeacher = new URLSearchParams(location.search).get('as') === 'teacher';
  const name = useAppSelector(state => state.user.user.firstName);
  useEffect(() => {
    void signIn(isTeacher ? 'teacher@example.com' : 'student@example.com').then(() => {
      dispatch(updateUserState({ prop: 'profileAnswers', value: [{ id: 1, teach_question: 'Languages', answer: profile.answers[0].answer }] }));
      dispatch(updateUserState({ prop: 'description', value: about }));
      if (isTeacher) void dispatch(getTeacherLessonBookingSlotDetails({ id: 72 }));
      void dispatch(getRefineOptions());
    });
  }, [dispatch, isTeacher]);

  const aboutWindow = useRef<Opening>(null);
  const aboutEdit = useRef<Opening>(null);
  const agreement = useRef<Opening>(null);
  const lessonRequest = useRef<Opening>(null);
  const notify = useRef<Opening>(null);
  const invite = useRef<Opening>(null);
  const [isRefining, setRefining] = useState(false);
  const [shown, setShown] = useState<LessonRequest>();
  const [isPreviewing, setPreviewing] = useState(false);
  const [chosen, setChosen] = useState<ComponentProps<typeof NotifyModal>['value']>([]);
  const [count, setCount] = useState(2);
  const [end] = useState(() => later(1501.6));
  const openButton = (title: string, onPress: () => void) => <Button key={title} kind="outline" title={title} onPress={onPress} canRepeat />;

  return (
    <>
      <Screen title={name || '...'}>
        <SolidItemContainer>
          <CountdownTimer timestamp={end} />
          <CountdownTimer timestamp={later(-1)} />
          <SimpleCounter label={labels.maxStudent} value={count} min={1} max={3} onChange={setCount} />
          <SingleReview isLoading />
          <SingleReview review={{ rating: 4.25, review_text: 'Lovely playing. The left hand is much calmer than last week.' }} />
          <SingleReview review={{ rating: 3, review_text: '   ' }} />
          <View style={{ flexDirection: 'row', gap: 24 }}>
            {[false, true].map(isBright => <AutoFadeButton key={String(isBright)} label={labels.share} isBright={isBright} onPress={() => setCount(1)}><Icon name="groups" size={48} color={COLOR.GREEN} /></AutoFadeButton>)}
          </View>
        </SolidItemContainer>
        {openButton('about', () => aboutWindow.current?.open())}
        {openButton('about me', () => aboutEdit.current?.open())}
        {openButton('agreement', () => agreement.current?.open())}
        {openButton('request a lesson', () => lessonRequest.current?.open())}
        {Object.entries(requests).map(([title, each]) => openButton(title, () => { setShown(each); setPreviewing(true); }))}
        {openButton('complete a lesson', () => dispatch(updateLessonState({ prop: 'completeLessonPopUp', value: true })))}
        {[0, 1, 2, 3].map(modalType => openButton(`refine ${modalType}`, () => { dispatch(switchRefineModalType({ modalType })); setRefining(true); }))}
        {name && isTeacher ? <>{openButton('notify', () => notify.current?.open())}{openButton('invite 3', () => invite.current?.open())}<Text>{chosen.length}</Text></> : null}
      </Screen>
      <AboutModal ref={aboutWindow} fullProfile={profile} />
      <AboutEditModal ref={aboutEdit} />
      <AgreementModal ref={agreement} onAcceptPress={() => {}} />
      <LessonRequestModal ref={lessonRequest} fullProfile={profile} />
      <LessonRequestPreviewModal isVisible={isPreviewing} onClose={() => setPreviewing(false)} lessonRequest={shown} />
      <LessonCompleteModal />
      <RefineSelectionModal isVisible={isRefining} onClose={() => setRefining(false)} />
      {name && isTeacher ? <NotifyModal ref={notify} value={chosen} onChange={setChosen} isFree /> : null}
      {name && isTeacher ? <NotifyModal ref={invite} value={chosen} onChange={setChosen} initial={{ ID: 5 }} maxSelected={3} /> : null}
    </>
  );
}
