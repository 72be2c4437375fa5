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
import { planOn } from '@/utils/lesson/lessonPlan';
import { termsOfLesson } from '@/utils/lesson/lessonTerms';
import { backTo } from '@/utils/navigation';
import { LessonForm } from './LessonForm';
import { ForStudent, Students } from './Students';
import { useStudents } from './useStudents';

/** A teacher offers a lesson, and tells students of it. */
export function CreateLessonScreen() {
  const [options, setOptions] = useState<LessonOptions>();
  return (
    <AwaitWallet title={labels.createLesson}>
      <Await
        title={labels.createLesson}
        isThere={options !== undefined}
        load={() => getLessonTypesAndDetailsV3().then(setOptions)}
      >
        {options ? <NewLesson {...options} /> : null}
      </Await>
    </AwaitWallet>
  );
}

function NewLesson({ forUser, ...options }: LessonOptions) {
  const terms = termsOfLesson(
    options,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const chooser = useRef<Opening>(null);
  const { students, choose, canBeFree } = useStudents();
  const [isEverybody, setEverybody] = useState(false);
  const [first] = useState(() => ({
    plan: planOn(new Date(), terms.defaultMinutes),
    fee: terms.defaultFee,
    minutes: terms.defaultMinutes,
  }));
  const form = useLessonForm({
    terms,
    first,
    canBeFree,
    send: offer =>
      createNewLessonV3({
        ...offer,
        currencyCode: terms.currencyCode,
        requestRequired: false,
        notifyList: forUser ? [{ id: forUser.id }] : students,
        fixedTeacherPrice: (students.length === 1 && students[0].fixedTeacherPrice) || null,
      }),
    onDone: () => backTo('landingScreen'),
  });

  return (
    <LessonForm title={labels.createLesson} form={form} hasChanges={students.length > 0}>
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
            isFree={form.isFree}
          />
        </>
      )}
    </LessonForm>
  );
}
