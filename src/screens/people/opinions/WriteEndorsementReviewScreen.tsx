import { useState } from 'react';
import { getEndorsement, submitEndorsement } from '@/actions/people/opinions';
import { OpinionForm } from '@/components/people/OpinionForm';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { back, type SceneProps } from '@/utils/navigation';

const nothingYet = { rating: 5, comment: '', maxChar: 300 };

/** What the user thinks of another one. It begins with what was written before, and so waits for that. */
export function WriteEndorsementReviewScreen({
  route: {
    params: { toUid, onSubmitted },
  },
}: SceneProps<'writeEndorsementReviewScreen'>) {
  const [written, setWritten] = useState<typeof nothingYet>();
  const load = async () => {
    const before = await getEndorsement({ toUid });
    setWritten(before ? { ...before, comment: before.comment ?? '' } : nothingYet);
  };
  return (
    <Await title={labels.endorse} isThere={Boolean(written)} load={load}>
      {written ? (
        <OpinionForm
          title={labels.endorse}
          label={labels.rateEndorse}
          before={written}
          maxChar={written.maxChar}
          send={({ rating, comment }) => submitEndorsement({ toUid, rating, comment, maxChar: written.maxChar })}
          onDone={() => {
            back();
            onSubmitted?.();
          }}
        />
      ) : null}
    </Await>
  );
}
