import { useState } from 'react';
import type { Task } from '@/actions/results';
import { useTask } from '@/components/form/useTask';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { earliestOn, hasPassed, takesPlace, upToDate } from '@/utils/lesson/lessonPlan';
import { feeToSend, type LessonOffer, type LessonTerms } from '@/utils/lesson/lessonTerms';
import { finishedPrice } from '@/utils/money/priceEntry';
import { formateShortTime } from '@/utils/time/dates';
import { useAppSelector } from '@/store';
import { getRecurringDaysInWeek } from '@/store/selectors';
import { day } from '@/utils/time/day';
import { useNow } from '@/utils/useNow';

type Options = {
  terms: LessonTerms;
  /** What the form begins with. */
  first: LessonOffer;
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

const noFaults = { fee: '', start: '', until: '' };

/** The form for what a teacher offers. What has to be put right on sending is seen before it is sent. */
export function useLessonForm({ terms, isImmediate = false, canBeFree = () => true, send, onDone, ...begin }: Options) {
  const [first] = useState(() => ({ ...begin.first, fee: finishedPrice(begin.first.fee, {}) }));
  const [offer, setOffer] = useState<LessonOffer>(first);
  const [faults, setFaults] = useState(noFaults);
  const [hasChanges, setChanged] = useState(false);
  const repeats = useAppSelector(getRecurringDaysInWeek);
  const { run, frame } = useTask(onDone);

  const change = (part: Partial<LessonOffer>) => {
    setOffer(now => ({ ...now, ...part }));
    setFaults(noFaults);
    setChanged(true);
  };
  // A start that nobody has chosen follows the time.
  const plan = upToDate(offer.plan, useNow(1));
  if (plan !== offer.plan) {
    setOffer({ ...offer, plan });
    setFaults({ ...faults, start: '' });
  }

  const makeFree = (isFree: boolean) => {
    change({ fee: isFree ? '0.00' : terms.defaultFee });
    if (isFree) canBeFree();
  };

  const submitTo = (send: Options['send']) => {
    const now = new Date();
    const { min, max } = terms.limits;
    const fee = feeToSend(terms, offer.fee);
    const isSeen = terms.fixedFee !== null || (offer.fee !== '' && Number(offer.fee) === Number(fee));
    const plan = isImmediate ? { ...offer.plan, start: now } : upToDate(offer.plan, now);
    // What is offered already may have begun.
    const isKept = plan.offered && plan.start.getTime() === first.plan.start.getTime();
    const isLate = !isImmediate && !isKept && hasPassed(plan, now);
    const start = isLate ? earliestOn(now, now) : plan.start;
    const right = { ...offer, fee, plan: isLate ? { ...plan, start, isProposed: true } : plan };
    const weekday = takesPlace(right.plan) ? undefined : repeats.find(({ key }) => key === plan.repeat);

    setOffer(right);
    setFaults({
      fee: isSeen ? '' : fillIn(messages.priceRange, min, max),
      start: isLate ? startRange(start) : '',
      until: weekday ? fillIn(messages.noSuchWeekday, weekday.label) : '',
    });
    const isGood = isSeen && !isLate && !weekday && (Number(fee) > 0 || canBeFree());
    void run(isGood ? send(right) : async () => null);
  };

  const fee = terms.fixedFee?.amount ?? offer.fee;
  const isFree = fee !== '' && Number(fee) === 0;
  const submit = () => submitTo(send);
  return { terms, offer, isFree, faults, change, makeFree, submit, submitTo, run, frame, hasChanges };
}

export type LessonFormState = ReturnType<typeof useLessonForm>;
