import { useState } from 'react';
import type { TimeChanges } from '@/actions/lesson/timeChange';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { DateTimePickerWithLabel } from '@/components/form/DateTimePickerWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { ClashPanel } from '@/components/lesson/ClashPanel';
import { useClash } from '@/components/lesson/useClash';
import { WindowForm } from '@/components/window/WindowForm';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { endOf } from '@/utils/lesson/lessonPlan';
import { formatDateTime } from '@/utils/time/dates';
import { dateHasPassed } from '@/utils/time/durations';
import { roundUpMinutes } from '@/utils/time/slotTimes';
import { useNow } from '@/utils/useNow';

/** What somebody has filled in; it is still there when the form is opened again, also after it was sent. */
export const noWish = { start: new Date(0), notes: '' };

type TimeChangeFormProps = {
  wish: typeof noWish;
  change: (part: Partial<typeof noWish>) => void;
  minutes: number;
  subject: TimeChanges['subject'];
  send: (wish: Parameters<TimeChanges['create']>[0]) => void;
  close: () => void;
};

/** Proposes another time of the same length. */
export function TimeChangeForm({ wish, change, minutes, subject, send, close }: TimeChangeFormProps) {
  const now = useNow();
  const earliest = roundUpMinutes(now);
  // What was chosen stays while it is ahead.
  const start = wish.start > now ? wish.start : earliest;
  const [refused, setRefused] = useState<Date>();
  const end = endOf({ start, minutes });
  const clash = useClash({ ...subject, start, end });

  const submit = () => {
    close();
    send({ startDateTime: start, endDateTime: end, notes: wish.notes });
  };
  const ask = () => {
    if (dateHasPassed(start, new Date())) setRefused(start);
    else if (clash.clash)
      confirm(labels.requestTimeChange, messages.overlapBookingExistCreateRequestConfirmation, submit);
    else submit();
  };

  return (
    <WindowForm
      buttons={
        <>
          <Button title={labels.sendRequest} onPress={ask} canRepeat />
          <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
        </>
      }
    >
      <DateTimePickerWithLabel
        label={labels.startDate}
        value={start}
        minimum={earliest}
        minuteInterval={15}
        onChange={time => change({ start: time })}
        error={refused?.getTime() === start.getTime() ? messages.thisLessonHasExpired : undefined}
      />
      <TextDisplayWithLabel label={labels.endDate} value={formatDateTime(end)} />
      <LabelledInput
        label={labels.notes}
        hint={labels.pleaseStateYourChangeRequestReason}
        value={wish.notes}
        onChange={notes => change({ notes })}
        isMultiline
        numberOfLines={3}
        hasCounter={200}
      />
      <ClashPanel {...clash} close={close} />
    </WindowForm>
  );
}
