import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { DatePicker } from './DatePicker';
import { LabelledField } from '@/components/form/LabelledField';
import { PickerValue } from '@/components/form/PickerValue';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { TimePicker } from './TimePicker';
import { DurationField } from '@/components/lesson/DurationField';
import { startRange, type LessonFormState } from '@/components/lesson/useLessonForm';
import { SectionHeader } from '@/components/list/SectionHeader';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getRecurringDaysInWeek } from '@/store/selectors';
import { earliestEnd, earliestFor, endOf, movedTo, repeated, type Plan } from '@/utils/lesson/lessonPlan';
import { formateShortTime, formateShortTimeWithTime, formatLocalNaturalDateWithDay } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { useNow } from '@/utils/useNow';

/** When a lesson takes place, once or again and again. */
export function TimeFields(form: LessonFormState) {
  const { terms, offer, faults } = form;
  const { plan } = offer;
  const now = useNow();
  const repeats = useAppSelector(getRecurringDaysInWeek);
  const change = (changed: Plan) => form.change({ plan: changed });
  /** Another time brings the length that is fixed by now, but leaves open times as long as they are. */
  const begin = (changed: Plan) => {
    const { hasFixedMinutes, defaultMinutes: minutes } = terms;
    const isOpenTime = plan.minutes > offer.minutes;
    form.change(
      hasFixedMinutes ? { minutes, plan: isOpenTime ? changed : { ...changed, minutes } } : { plan: changed },
    );
  };

  const earliest = earliestFor(plan, now);
  const end = endOf(plan);
  const isOverMidnight = !day(end).isSame(plan.start, 'day');
  return (
    <View style={styles.fields}>
      <SectionHeader title={labels.lessonSlots} />
      <DateField
        label={plan.repeat === 0 ? labels.date : labels.startDate}
        value={plan.start}
        minDate={day(now).startOf('day').toDate()}
        onChange={date => {
          if (!day(date).isSame(plan.start, 'day')) begin(movedTo(date, plan, new Date()));
        }}
      />
      <View style={styles.row}>
        <LabelledField label={labels.slotStart} isRequired error={faults.start} style={styles.part}>
          <TimePicker
            label={`${labels.slotStart}, ${formateShortTime(plan.start)}`}
            value={plan.start}
            minTime={earliest}
            minuteInterval={5}
            tooEarlyMessage={startRange(earliest)}
            onChange={start => begin({ ...plan, start, isProposed: false })}
          >
            <PickerValue text={formateShortTime(plan.start)} hasError={Boolean(faults.start)} />
          </TimePicker>
        </LabelledField>
        <TextDisplayWithLabel
          label={labels.slotEnd}
          value={isOverMidnight ? formateShortTimeWithTime(end) : formateShortTime(end)}
          style={styles.part}
        />
      </View>
      <DurationField {...form} />
      {plan.until ? (
        <DateField
          label={labels.endDate}
          value={plan.until}
          minDate={earliestEnd(plan, now)}
          isEnd
          error={faults.until}
          onChange={until => change({ ...plan, until })}
        />
      ) : null}
      <PickerWithLabel<Plan['repeat'], (typeof repeats)[number]>
        label={labels.slotRecurringDay}
        options={repeats}
        value={plan.repeat}
        onChange={repeat => change(repeated(plan, repeat, new Date()))}
      />
    </View>
  );
}

type DateFieldProps = Omit<ComponentProps<typeof DatePicker>, 'children'> & { value: Date; error?: string };

function DateField({ label, error, ...picker }: DateFieldProps) {
  const text = formatLocalNaturalDateWithDay(picker.value);
  return (
    <LabelledField label={label} isRequired error={error}>
      <DatePicker {...picker} label={`${label}, ${text}`}>
        <PickerValue text={text} hasError={Boolean(error)} />
      </DatePicker>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.m },
  row: { flexDirection: 'row', gap: space.m },
  part: { flex: 1, alignSelf: 'flex-start' },
});
