import { useState } from 'react';
import { deleteLesson, teacherGetLessonDetailForEdit, teacherUpdateLessonV3 } from '@/actions/lesson/ownLesson';
import { useLessonForm } from '@/components/lesson/useLessonForm';
import { Await } from '@/components/screen/Await';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { termsOfLesson } from '@/utils/lesson/lessonTerms';
import { back, type SceneProps } from '@/utils/navigation';
import { LessonForm } from './LessonForm';
import { OfferButtons } from './OfferButtons';
import { ForStudent } from './Students';

type Loaded = Awaited<ReturnType<typeof teacherGetLessonDetailForEdit>>;

/** A teacher changes, shares or deletes a lesson that is offered. */
export function TeacherEditLessonScreen({ route: { params } }: SceneProps<'teacherEditLessonScreen'>) {
  const [loaded, setLoaded] = useState<Loaded>();
  return (
    <AwaitWallet title={labels.updateLesson}>
      <Await
        title={labels.updateLesson}
        isThere={loaded !== undefined}
        load={() => teacherGetLessonDetailForEdit({ id: params.lessonId }).then(setLoaded)}
      >
        {loaded ? <Lesson {...loaded} /> : null}
      </Await>
    </AwaitWallet>
  );
}

function Lesson({ options, lesson, first }: Loaded) {
  const { id, requestRequired, shareUrl, forUser } = lesson;
  const terms = termsOfLesson(
    options,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const { currencyCode } = terms;
  const form = useLessonForm({
    terms,
    first,
    send: offer => teacherUpdateLessonV3({ ...offer, id, currencyCode, requestRequired }),
    onDone: back,
  });
  return (
    <LessonForm title={labels.updateLesson} form={form}>
      {forUser ? <ForStudent {...forUser} /> : null}
      <OfferButtons url={shareUrl} remove={() => form.run(deleteLesson({ id }))} />
    </LessonForm>
  );
}
