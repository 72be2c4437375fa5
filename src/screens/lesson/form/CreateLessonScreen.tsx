import { useRef, useState } from 'react';
import { createNewLessonV3, getLessonTypesAndDetailsV3 } from '@/actions/lesson/ownLesson';
import type { LessonOptions } from '@/api/lesson';
import { NotifyModal } from './NotifyModal';
import { useLessonForm } from '@/components/lesson/useLessonForm';
import { Await } from '@/components/screen/Await';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { planFor } from '@/utils/lesson/lessonPlan';
import { termsOfLesson } from '@/utils/lesson/lessonTerms';
import { backTo, type SceneProps } from '@/utils/navigation';
import { useNow } from '@/utils/useNow';
import { LessonForm } from './LessonForm';
import { ForStudent, Students } from './Students';
import { askedBy, useStudents } from './useStudents';

type Params = SceneProps<'createLessonScreen'>['route']['params'];

/** A teacher offers a lesson, and tells students of it. It may be for the one who has asked for it. */
export function CreateLessonScreen({ route: { params } }: SceneProps<'createLessonScreen'>) {
  const [options, setOptions] = useState<LessonOptions>();
  const { forUserId } = params;
  return (
    <AwaitWallet title={labels.createLesson}>
      <Await
        title={labels.createLesson}
        isThere={options !== undefined}
        load={() => getLessonTypesAndDetailsV3({ forUserId }).then(setOptions)}
      >
        {options ? <NewLesson {...params} options={options} /> : null}
      </Await>
    </AwaitWallet>
  );
}

function NewLesson({ options, ...params }: Params & { options: LessonOptions }) {
  const { forUser } = options;
  const { perMinutes, ...others } = termsOfLesson(
    options,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  // A fixed fee is that of a lesson of the usual length, which is sent whatever is chosen.
  const fixedMinutes = others.fixedFee && others.defaultMinutes;
  const terms = { ...others, perMinutes: perMinutes ?? fixedMinutes };
  const now = useNow();
  const chooser = useRef<Opening>(null);
  const begunFor = askedBy(params);
  const { students, choose, canBeFree } = useStudents(begunFor && [begunFor]);
  const [isEverybody, setEverybody] = useState(false);
  const [first] = useState(() => {
    const { hasFixedMinutes, defaultMinutes, defaultFee: fee } = terms;
    const asked = planFor(params.lessonRequest, hasFixedMinutes ? defaultMinutes : 30, now);
    const plan = fixedMinutes ? { ...asked, minutes: fixedMinutes } : asked;
    return { plan, fee, minutes: plan.minutes };
  });
  const form = useLessonForm({
    terms,
    first,
    canBeFree,
    send: offer =>
      createNewLessonV3({
        ...offer,
        minutes: fixedMinutes ?? offer.minutes,
        currencyCode: terms.currencyCode,
        requestRequired: false,
        notifyList: forUser ? [{ id: forUser.id }] : students,
        lessonRequestId: params.lessonRequest?.id,
        fixedTeacherPrice: (students.length === 1 && students[0].fixedTeacherPrice) || null,
      }),
    onDone: () => backTo('landingScreen'),
  });

  return (
    <LessonForm title={labels.createLesson} form={form} hasChanges={students.some(({ id }) => id !== begunFor?.id)}>
      {forUser ? (
        <ForStudent {...forUser} />
      ) : (
        <>
          <Students
            title={[labels.notifyStudents, students.length && isEverybody && labels.selectedAll]
              .filter(Boolean)
              .join(' ')}
            students={students}
            text={students.length ? undefined : labels.availableForEveryone}
            choose={() => chooser.current?.open()}
            clear={() => choose([])}
          />
          <NotifyModal
            ref={chooser}
            value={students}
            onChange={(chosen, isAll) => {
              choose(chosen);
              setEverybody(isAll);
            }}
            initial={begunFor}
            isFree={form.isFree}
          />
        </>
      )}
    </LessonForm>
  );
}
