import { useState } from 'react';
import { useCorrection } from '@/components/form/useCorrection';
import type { LessonFormState } from '@/components/lesson/useLessonForm';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';

const inMinutes = (minutes: number) => fillIn(labels.nMinutes, minutes);

/** The length of a lesson that begins now, which is typed and held within its limits. */
export function useTypedLength({ terms, offer, change, submitTo }: LessonFormState) {
  const { min, max } = terms.minutesNow;
  const [entry, setEntry] = useState({ value: String(offer.minutes), error: '' });
  const finished = String(offer.minutes);
  const correct = useCorrection(entry.value, value => setEntry({ value, error: '' }));
  const range = fillIn(messages.pleasePickTimeBetweenAAndBOnly, inMinutes(min), inMinutes(max));
  return {
    field: {
      value: entry.value,
      error: entry.error,
      onChange: (value: string) => {
        const minutes = Math.min(Math.max(Number(value), min), max);
        setEntry({ value, error: '' });
        change({ minutes, plan: { ...offer.plan, minutes } });
      },
      onBlur: () => correct(finished),
    },
    submitTo: (send: Parameters<typeof submitTo>[0]) => {
      const isSeen = Number(entry.value) === offer.minutes;
      setEntry({ value: finished, error: isSeen ? '' : range });
      if (isSeen) submitTo(send);
    },
  };
}
