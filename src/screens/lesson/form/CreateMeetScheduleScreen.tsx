import { useRef, useState } from 'react';
import { createNewMeetSchedule, getTeacherMeetSettings } from '@/actions/lesson/meetSchedule';
import type { MeetSettings } from '@/api/meet';
import { NotifyModal } from './NotifyModal';
import { useLessonForm } from '@/components/lesson/useLessonForm';
import type { Invited } from '@/screens/lesson/ContactsPage';
import { Await } from '@/components/screen/Await';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { planFor } from '@/utils/lesson/lessonPlan';
import { termsOfMeet } from '@/utils/lesson/lessonTerms';
import { backTo, type SceneProps } from '@/utils/navigation';
import { useNow } from '@/utils/useNow';
import { LessonForm } from './LessonForm';
import { MaxStudents } from './MaxStudents';
import { openTo } from './openTo';
import { Students } from './Students';
import { askedBy, useStudents } from './useStudents';

type Params = SceneProps<'createMeetScheduleScreen'>['route']['params'];

/** A teacher offers a meet: to anybody, to some students, or to the one who has asked for it. */
export function CreateMeetScheduleScreen({ route: { params } }: SceneProps<'createMeetScheduleScreen'>) {
  const [settings, setSettings] = useState<MeetSettings>();
  const { forUserId } = params;
  return (
    <AwaitWallet title={labels.createLesson}>
      <Await
        title={labels.createLesson}
        isThere={settings !== undefined}
        load={() => getTeacherMeetSettings({ forUserId }).then(({ meetSettings }) => setSettings(meetSettings))}
        failedText={messages.getMeetSettingsFailed}
      >
        {settings ? <NewSchedule {...params} settings={settings} /> : null}
      </Await>
    </AwaitWallet>
  );
}

function NewSchedule({ settings, ...params }: Params & { settings: MeetSettings }) {
  const { forUser, min_participant, max_participant } = settings;
  const terms = termsOfMeet(
    settings,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const now = useNow();
  const chooser = useRef<Opening>(null);
  const { fromUser, lessonRequest } = params;
  const begunFor = forUser ?? askedBy(params);
  const { students: invitees, choose, canBeFree } = useStudents(begunFor && [begunFor]);
  const [maxParticipants, setMaxParticipants] = useState(Math.max(1, min_participant));
  const invite = (students: Invited[]) => {
    choose(students);
    setMaxParticipants(max => Math.max(max, students.length));
  };

  const [first] = useState(() => {
    const { perMinutes, defaultMinutes } = terms;
    const plan = planFor(lessonRequest, lessonRequest ? 30 : (perMinutes ?? defaultMinutes), now);
    return { plan, fee: terms.defaultFee, minutes: plan.minutes };
  });
  const form = useLessonForm({
    terms,
    first,
    canBeFree,
    send: offer => createNewMeetSchedule({ ...offer, terms, invitees, maxParticipants }),
    onDone: () => backTo('landingScreen'),
  });

  return (
    <LessonForm title={labels.createLesson} form={form} hasChanges={invitees.some(({ id }) => id !== begunFor?.id)}>
      <Students
        title={fillIn(labels.selectStudentsCount, invitees.length)}
        students={invitees}
        text={invitees.length ? labels.onlyForTheFollowingStudents : openTo(form.offer.plan, now)}
        button={labels.select}
        choose={() => chooser.current?.open()}
        clear={() => choose([])}
      />
      <MaxStudents
        value={maxParticipants}
        onChange={setMaxParticipants}
        settings={settings}
        invited={invitees.length}
      />
      <NotifyModal
        ref={chooser}
        value={invitees}
        onChange={invite}
        initial={fromUser && begunFor}
        isFree={form.isFree}
        maxSelected={max_participant}
      />
    </LessonForm>
  );
}
