import { useState, type Ref } from 'react';
import type { ChosenSlot } from '@/api/lesson';
import type { MeetSlot } from '@/api/meet';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { PriceRow } from '@/components/wallet/PriceRow';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { WindowForm } from '@/components/window/WindowForm';
import { labels } from '@/i18n/labels';
import {
  choicesIn,
  lengthIn,
  minutesOf,
  proposedLength,
  toChosen,
  type FreeTime,
  type Span,
} from '@/utils/lesson/freeTimes';
import { totalOf } from '@/utils/money/fees';
import { formatFee } from '@/utils/money/money';
import { formateShortTime, formatShortDateNaturalSpace } from '@/utils/time/dates';
import { day } from '@/utils/time/day';

type SlotFormProps = {
  free: FreeTime<MeetSlot>;
  /** What the student has asked for. */
  wanted?: Span;
  onTimeSlotSelect: (chosen: ChosenSlot) => void;
  /** Keeps the time and goes on to others. */
  onBookMore?: (chosen: ChosenSlot) => void;
};
type BookLessonSlotModalProps = Omit<SlotFormProps, 'free'> & { ref: Ref<Opening>; free?: SlotFormProps['free'] };

/** What booking a free time means: when, how long, for how much. */
export const BookLessonSlotModal = ({ ref, free, ...rest }: BookLessonSlotModalProps) => (
  <Modal ref={ref} title={labels.bookLesson} isLocked canScroll={false}>
    {close => (free ? <SlotForm {...rest} free={free} close={close} /> : null)}
  </Modal>
);

/** Proposes one lesson. Of a long time a later or longer part can be taken. */
function SlotForm({ free, wanted, onTimeSlotSelect, onBookMore, close }: SlotFormProps & { close: () => void }) {
  const [start, setStart] = useState(
    () => choicesIn(free).starts.findLast(time => wanted && time <= wanted.start) ?? free.start,
  );
  const [length, setLength] = useState(() => (wanted ? minutesOf(wanted) : proposedLength(free)));
  const { starts, lengths } = choicesIn(free, start);
  const minutes = lengthIn(free, length, start);
  const end = day(start).add(minutes, 'minute').toDate();
  const chosen = toChosen({ ...free, start, end });
  const { currencyCode, priceBeforeDiscount = 0, shouldShowDiscountDetails } = chosen.price;
  const fee = totalOf([chosen]);
  const feeBefore = totalOf([{ ...chosen, price: { totalFee: priceBeforeDiscount } }]);
  const priceOf = (amount: number) => formatFee(currencyCode, amount);

  const goOn = (how: typeof onTimeSlotSelect) => () => {
    close();
    how(chosen);
  };

  return (
    <WindowForm
      buttons={
        <>
          {shouldShowDiscountDetails && feeBefore > fee ? (
            <PriceRow isReplaced label="" value={priceOf(feeBefore)} />
          ) : null}
          <PriceRow isTotal label={labels.fee2} value={priceOf(fee)} />
          <Button title={labels.book} onPress={goOn(onTimeSlotSelect)} />
          {onBookMore ? <Button kind="outline" title={labels.bookMoreLessons} onPress={goOn(onBookMore)} /> : null}
          <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
        </>
      }
    >
      <TextDisplayWithLabel label={labels.date} value={formatShortDateNaturalSpace(start)} />
      <Choice
        label={labels.slotStart}
        options={starts.map(time => ({ key: time.getTime(), label: timeOf(time) }))}
        value={start.getTime()}
        onChange={time => setStart(new Date(time))}
      />
      <TextDisplayWithLabel label={labels.slotEnd} value={timeOf(end)} />
      <Choice
        label={labels.tDuration}
        options={lengths.map(length => ({ key: length, label: `${length} ${labels.minutes.toLowerCase()}` }))}
        value={minutes}
        onChange={setLength}
      />
    </WindowForm>
  );
}

type ChoiceProps = {
  label: string;
  options: { key: number; label: string }[];
  value: number;
  onChange: (key: number) => void;
};

const Choice = ({ options, ...rest }: ChoiceProps) =>
  options.length > 1 ? (
    <PickerWithLabel options={options} {...rest} />
  ) : (
    <TextDisplayWithLabel label={rest.label} value={options[0].label} />
  );

const timeOf = (time: Date) => formateShortTime(time).toUpperCase();
