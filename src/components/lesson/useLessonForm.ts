import { useState } from 'react';
import type { Task } from '@/actions/results';
import { useTask } from '@/components/form/useTask';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { earliestOn } from '@/utils/lesson/lessonPlan';
import { feeToSend, type LessonOffer, type LessonTerms } from '@/utils/lesson/lessonTerms';
import { formateShortTime } from '@/utils/time/dates';
import { day } from '@/utils/time/day';

type Options = {
  terms: LessonTerms;
  /** What the form begins with. */
  first: LessonOffer;
  /** It is offered already, so its first time may have passed. */
  isOffered?: boolean;
  /** It begins at the moment of the press. */
  isImmediate?: boolean;
  /** Whether the chosen students may book it free. If not, they have been taken back. */
  canBeFree?: () => boolean;
  send: (offer: LessonOffer) => Task;
  onDone: () => void;
};

/** Says which starts a day still has. */
export const startRange = (earliest: Date) =>
  fillIn(
    messages.pleasePickTimeBetweenAAndBOnly,
    formateShortTime(earliest),
    formateShortTime(day(earliest).hour(23).minute(55)),
  );

const noFaults = { fee: '', start: '' };

/** The form for what a teacher offers. What has to be put right on sending is seen before it is sent. */
export function useLessonForm({
  terms,
  isOffered = false,
  isImmediate = false,
  canBeFree = () => true,
  send,
  onDone,
  ...begin
}: Options) {
  const [first] = useState(() => ({ ...begin.first, fee: Number(begin.first.fee).toFixed(2) }));
  const [offer, setOffer] = useState<LessonOffer>(first);
  const [faults, setFaults] = useState(noFaults);
  const { run, frame } = useTask(onDone);

  const change = (part: Partial<LessonOffer>) => {
    setOffer(now => ({ ...now, ...part }));
    setFaults(noFaults);
  };
  const makeFree = (isFree: boolean) => {
    change({ fee: isFree ? '0.00' : String(terms.defaultFee) });
    if (isFree) canBeFree();
  };

  const submitTo = (send: Options['send']) => {
    const { plan, fee: typed } = offer;
    const { min, max } = terms.limits;
    const fee = feeToSend(terms, typed);
    const isSeen = terms.fixedFee !== null || (typed !== '' && Number(typed) === Number(fee));
    const now = new Date();
    const hasPassed = !isImmediate && plan.start < now && !(isOffered && plan.start === first.plan.start);
    const start = isImmediate ? now : hasPassed ? earliestOn(now, now) : plan.start;
    const right = { ...offer, fee, plan: { ...plan, start } };

    setOffer(right);
    setFaults({
      fee: isSeen ? '' : fillIn(messages.priceRange, min, max),
      start: hasPassed ? startRange(start) : '',
    });
    const isGood = isSeen && !hasPassed && (Number(fee) > 0 || canBeFree());
    void run(isGood ? send(right) : async () => null);
  };

  const fee = terms.fixedFee?.amount ?? offer.fee;
  const isFree = fee !== '' && Number(fee) === 0;
  const submit = () => submitTo(send);
  return { terms, offer, isFree, faults, change, makeFree, submit, submitTo, run, frame, hasChanges: offer !== first };
}

export type LessonFormState = ReturnType<typeof useLessonForm>;
