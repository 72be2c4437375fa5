import { useState, type Ref } from 'react';
import { requestLessonFrom } from '@/actions/lesson/lesson';
import type { OtherProfile } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { formatDateTime, getDateTimePattern } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { roundUpMinutes } from '@/utils/time/slotTimes';
import { useNow } from '@/utils/useNow';
import { Button } from '@/components/basics/Button';
import { DateTimePickerWithLabel } from '@/components/form/DateTimePickerWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Modal } from '@/components/window/Modal';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import type { Opening } from '@/components/window/useOpening';
import { WindowForm } from '@/components/window/WindowForm';

type LessonRequestModalProps = {
  ref: Ref<Opening>;
  /** The teacher's. */
  fullProfile: OtherProfile;
  onSent?: (answer: { favourite?: boolean }) => void;
};

const nothingYet = { start: new Date(0), duration: 30, description: '' };

/** Asks a teacher for a lesson at a time that the student proposes. What was filled in is there again the next time. */
export function LessonRequestModal({ ref, fullProfile, onSent }: LessonRequestModalProps) {
  const dispatch = useAppDispatch();
  const [wish, setWish] = useState(nothingYet);
  const send = async (request: Parameters<typeof requestLessonFrom>[1]) => {
    const answer = await dispatch(requestLessonFrom(fullProfile, request));
    if (answer) onSent?.(answer);
  };
  return (
    <Modal ref={ref} title={labels.lessonRequest} canScroll={false}>
      {close => <RequestForm wish={wish} change={part => setWish({ ...wish, ...part })} send={send} close={close} />}
    </Modal>
  );
}

type RequestFormProps = {
  wish: typeof nothingYet;
  change: (part: Partial<typeof nothingYet>) => void;
  send: (request: Parameters<typeof requestLessonFrom>[1]) => void;
  close: () => void;
};

function RequestForm({ wish: { start, duration, description }, change, send, close }: RequestFormProps) {
  const now = useNow(1);
  const earliest = roundUpMinutes(now);
  // What was chosen stays while it is ahead.
  const startDate = start > now ? start : earliest;
  const endDate = day(startDate).add(duration, 'minute').toDate();

  const submit = () => {
    close();
    send({
      modalVisible: true,
      today: earliest,
      startDate,
      endDate,
      duration,
      description,
      defaultFormat: getDateTimePattern(),
    });
  };

  return (
    <WindowForm
      buttons={
        <>
          <Button title={labels.submit} onPress={submit} />
          <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
        </>
      }
    >
      <DateTimePickerWithLabel
        label={labels.slotStart}
        value={startDate}
        minimum={earliest}
        minuteInterval={5}
        onChange={time => change({ start: time })}
      />
      <PickerWithLabel
        label={labels.tDuration}
        options={durations()}
        value={duration}
        onChange={minutes => change({ duration: minutes })}
      />
      <TextDisplayWithLabel label={labels.slotEnd} value={formatDateTime(endDate)} />
      <LabelledInput
        label={labels.description}
        value={description}
        onChange={text => change({ description: text })}
        isMultiline
        numberOfLines={3}
        hasCounter={200}
        canClear
      />
    </WindowForm>
  );
}

const durations = () =>
  [30, 45, 60, 90, 120].map(minutes => ({ key: minutes, label: fillIn(labels.nMinutes, minutes) }));
