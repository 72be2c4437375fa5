import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { getRefineOptions, switchRefineModalType } from '@/actions/people/findTeacher';
import { getTeacherLessonBookingSlotDetails, updateLessonState } from '@/actions/lesson/lesson';
import { updateUserState } from '@/actions/account/user';
import type { LessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { AboutEditModal } from '@/screens/people/own/AboutEditModal';
import { AboutModal } from '@/screens/people/preview/AboutModal';
import { AgreementModal } from '@/screens/account/AgreementModal';
import { Button } from '@/components/basics/Button';
import { LessonCompleteModal } from '@/screens/lesson/review/LessonCompleteModal';
import { LessonRequestModal } from '@/components/lesson/LessonRequestModal';
import { LessonRequestPreviewModal } from '@/screens/chat/cards/LessonRequestPreviewModal';
import { NotifyModal } from '@/screens/lesson/form/NotifyModal';
import { RefineSelectionModal } from '@/components/people/RefineSelectionModal';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';
import { useAppDispatch, useAppSelector } from '@/store';
import { signIn } from './signIn';

const MINUTE = 60_000;
const later = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();

const about =
  'I teach beginners of any age and prepare students for grade exams. We start with songs that you like and build technique from there, a little every week.\n\nLessons are in English or Mandarin.';
const profile: OtherProfile = {
  role: 'teacher',
  user: {
    id: 2,
    firstName: 'Daniel',
    lastName: 'Okafor',
    avatarUrl: null,
    level: 3,
    pidHashed: 'p0000002',
    qualification: 'Bachelor of Music (Piano)',
  },
  lumarisRoleProfile: {
    id: 202,
    user_id: 2,
    profile_status_id: 1,
    average_rating: '4.8',
    total_rating: 40,
    rating_count: 9,
    description: about,
    focus: 'Classical piano, sight reading, theory',
  },
  answers: [
    {
      id: 1,
      teach_question: 'Languages',
      answer: [
        { id: 1, answer: 'English' },
        { id: 2, answer: 'Mandarin' },
        { id: 3, answer: 'Igbo' },
      ],
    },
  ],
};

const request: LessonRequest = {
  id: 1,
  lesson_request_status_id: 1,
  description: 'Could we look at the Chopin together?',
  for_user_id: 1,
  teach_profile_id: 202,
  start_date_time: later(3000),
  end_date_time: later(3045),
  firstName: 'Daniel',
  lastName: 'Okafor',
  avatarUrl: null,
  studentFirstName: 'Maximiliana',
  studentLastName: 'Konstantinopolou-Featherstonehaugh',
  studentAvatarUrl: null,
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
      dispatch(
        updateUserState({
          prop: 'profileAnswers',
          value: [{ id: 1, teach_question: 'Languages', answer: profile.answers[0].answer }],
        }),
      );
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

  return (
    <>
      <Screen title={name || '...'}>
        <Open title="about" onPress={() => aboutWindow.current?.open()} />
        <Open title="about me" onPress={() => aboutEdit.current?.open()} />
        <Open title="agreement" onPress={() => agreement.current?.open()} />
        <Open title="request a lesson" onPress={() => lessonRequest.current?.open()} />
        {Object.entries(requests).map(([title, each]) => (
          <Open
            key={title}
            title={title}
            onPress={() => {
              setShown(each);
              setPreviewing(true);
            }}
          />
        ))}
        <Open
          title="complete a lesson"
          onPress={() => dispatch(updateLessonState({ prop: 'completeLessonPopUp', value: true }))}
        />
        {[0, 1, 2, 3].map(modalType => (
          <Open
            key={modalType}
            title={`refine ${modalType}`}
            onPress={() => {
              dispatch(switchRefineModalType({ modalType }));
              setRefining(true);
            }}
          />
        ))}
        {name && isTeacher ? (
          <>
            <Open title="notify" onPress={() => notify.current?.open()} />
            <Open title="invite 3" onPress={() => invite.current?.open()} />
            <Text>{chosen.length}</Text>
          </>
        ) : null}
      </Screen>
      <AboutModal ref={aboutWindow} fullProfile={profile} />
      <AboutEditModal ref={aboutEdit} />
      <AgreementModal ref={agreement} onAccept={() => {}} />
      <LessonRequestModal ref={lessonRequest} fullProfile={profile} />
      <LessonRequestPreviewModal isVisible={isPreviewing} onClose={() => setPreviewing(false)} lessonRequest={shown} />
      <LessonCompleteModal isMeet={false} complete={() => {}} />
      <RefineSelectionModal isVisible={isRefining} onClose={() => setRefining(false)} />
      {name && isTeacher ? <NotifyModal ref={notify} value={chosen} onChange={setChosen} isFree /> : null}
      {name && isTeacher ? (
        <NotifyModal ref={invite} value={chosen} onChange={setChosen} initial={{ id: 5 }} maxSelected={3} />
      ) : null}
    </>
  );
}

const Open = (props: { title: string; onPress: () => void }) => <Button {...props} kind="outline" canRepeat />;
