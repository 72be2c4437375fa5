import { useState } from 'react';
import { getEndorsement, submitEndorsement } from '@/actions/people/opinions';
import { Button } from '@/components/basics/Button';
import { LabelledField } from '@/components/form/LabelledField';
import { LabelledInput } from '@/components/form/LabelledInput';
import { StarPicker } from '@/components/form/StarPicker';
import { useTask } from '@/components/form/useTask';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { back, type SceneProps } from '@/utils/navigation';

type Props = SceneProps<'writeEndorsementReviewScreen'>['route']['params'];

const nothingYet = { rating: 5, comment: '', maxChar: 300 };

/** What the user thinks of another one. It begins with what was written before, and so waits for that. */
export function WriteEndorsementReviewScreen({ route: { params } }: SceneProps<'writeEndorsementReviewScreen'>) {
  const [before, setBefore] = useState<typeof nothingYet>();
  const load = async () => {
    const written = await getEndorsement({ toUid: params.toUid });
    setBefore(written ? { ...written, comment: written.comment ?? '' } : nothingYet);
  };
  return (
    <Await title={labels.endorse} isThere={before !== undefined} load={load}>
      {before ? <EndorsementForm {...params} before={before} /> : null}
    </Await>
  );
}

function EndorsementForm({ toUid, onSubmitted, before }: Props & { before: typeof nothingYet }) {
  const [rating, setRating] = useState(before.rating);
  const [comment, setComment] = useState(before.comment);
  const { run, frame } = useTask(() => {
    back();
    onSubmitted?.();
  });
  return (
    <Screen
      {...frame}
      title={labels.endorse}
      hasChanges={rating !== before.rating || comment !== before.comment}
      action={
        <Button
          title={labels.submit}
          onPress={() => run(submitEndorsement({ toUid, rating, comment, maxChar: before.maxChar }))}
          canRepeat
        />
      }
    >
      <LabelledField label={labels.rateEndorse}>
        <StarPicker label={labels.rateEndorse} value={rating} onChange={setRating} />
      </LabelledField>
      <LabelledInput
        label={labels.leaveComment}
        placeholder={messages.reviewCommentPH}
        value={comment}
        onChange={setComment}
        isMultiline
        hasCounter={before.maxChar}
      />
    </Screen>
  );
}
