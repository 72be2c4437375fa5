import type { StyleProp, ViewStyle } from 'react-native';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import type { LessonFormState } from './useLessonForm';

type DurationFieldProps = Pick<LessonFormState, 'terms' | 'offer' | 'change'> & {
  /** Stands beside the fee, else among the times. */
  isOfFee?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** How long a lesson takes. It is chosen beside the fee, unless that pays for a length of its own. */
export function DurationField({ terms, offer, change, isOfFee = false, style }: DurationFieldProps) {
  const { perMinutes, hasFixedMinutes, durations } = terms;
  const { plan, minutes } = offer;
  const isChosenHere = !hasFixedMinutes && isOfFee === (perMinutes === null);
  const paidFor = perMinutes ?? minutes;
  const shown = isOfFee ? paidFor : plan.minutes;
  if (!isChosenHere && !isOfFee && shown === paidFor) return null;
  if (!isChosenHere)
    return <TextDisplayWithLabel label={labels.tDuration} value={fillIn(labels.nMinutes, shown)} style={style} />;

  const choices = [...new Set([...durations, shown])].sort((one, other) => one - other);
  return (
    <PickerWithLabel
      label={labels.tDuration}
      options={choices.map(key => ({ key, label: fillIn(labels.nMinutes, key) }))}
      value={shown}
      onChange={chosen => change({ minutes: chosen, plan: { ...plan, minutes: chosen } })}
      style={style}
    />
  );
}
