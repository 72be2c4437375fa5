import { useRef, useState } from 'react';
import {
  getMeetScheduleByMeetScheduleId,
  removeAndDeleteMeetSchedule,
  saveMeetSchedule,
} from '@/actions/lesson/meetSchedule';
import { useLessonForm } from '@/components/lesson/useLessonForm';
import { Await } from '@/components/screen/Await';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { backTo, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';
import { useNow } from '@/utils/useNow';
import { InvitationList } from './InvitationList';
import { LessonForm } from './LessonForm';
import { MaxStudents } from './MaxStudents';
import { OfferButtons } from './OfferButtons';
import { openTo } from './openTo';
import { ForStudent, Students } from './Students';

type Loaded = Awaited<ReturnType<typeof getMeetScheduleByMeetScheduleId>>;

/** A teacher changes, shares or deletes a meet that is offered, and invites students to it. */
export function EditMeetScheduleScreen({ route: { params } }: SceneProps<'editMeetScheduleScreen'>) {
  const [loaded, setLoaded] = useState<Loaded>();
  return (
    <Await
      title={labels.updateLesson}
      isThere={loaded !== undefined}
      load={() => getMeetScheduleByMeetScheduleId(params).then(setLoaded)}
    >
      {loaded ? <Schedule {...loaded} {...params} /> : null}
    </Await>
  );
}

function Schedule({ schedule, settings, terms, first, meetScheduleId }: Loaded & { meetScheduleId: number }) {
  const now = useNow();
  const list = useRef<Opening>(null);
  const [invitees, setInvitees] = useState(schedule.invitees);
  const [maxParticipants, setMaxParticipants] = useState(schedule.maxParticipants);
  /** How many the server knows of: every invitation brings a place with it, which stays when it is taken back. */
  const [places, setPlaces] = useState(schedule.maxParticipants);
  const [isTold, setTold] = useState(Number(first.fee) === 0);
  /** Whom a free lesson shuts out stays invited, so the teacher is told once and can go on. */
  const canBeFree = () => {
    const shutOut = invitees.filter(({ canBookFreeLesson }) => !canBookFreeLesson);
    if (isTold || !shutOut.length) return true;
    setTold(true);
    const names = shutOut.map(({ FirstName, LastName }) => formatName(FirstName, LastName)).join(', ');
    alert('', fillIn(messages.invitedButUnableToBookFreeLesson, names));
    return false;
  };
  const form = useLessonForm({
    terms,
    first,
    canBeFree,
    send: offer => saveMeetSchedule({ ...offer, terms, maxParticipants, meetScheduleId }),
    onDone: () => backTo('landingScreen'),
  });

  return (
    <LessonForm title={labels.updateLesson} form={form} hasChanges={maxParticipants !== places}>
      {schedule.forUser ? (
        <ForStudent {...schedule.forUser} />
      ) : (
        <>
          <Students
            title={fillIn(labels.selectStudentsCount, invitees.length)}
            students={invitees}
            text={invitees.length ? undefined : openTo(form.offer.plan, now)}
            button={labels.select}
            choose={() => list.current?.open()}
          />
          <MaxStudents
            value={maxParticipants}
            onChange={setMaxParticipants}
            settings={settings}
            invited={invitees.length}
          />
          <InvitationList
            ref={list}
            meetScheduleId={meetScheduleId}
            invitees={invitees}
            onChange={invited => {
              setInvitees(invited);
              const atLeast = (max: number) => Math.max(max, invited.length);
              setMaxParticipants(atLeast);
              setPlaces(atLeast);
            }}
            maxSelected={settings.max_participant}
            isFree={form.isFree}
          />
        </>
      )}
      <OfferButtons url={schedule.inviteUrl} remove={() => form.run(removeAndDeleteMeetSchedule({ meetScheduleId }))} />
    </LessonForm>
  );
}
