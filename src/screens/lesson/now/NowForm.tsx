import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LabelledInput } from '@/components/form/LabelledInput';
import { DurationField } from '@/components/lesson/DurationField';
import { FeeFields } from '@/components/lesson/FeeFields';
import { useLessonForm, type LessonFormState } from '@/components/lesson/useLessonForm';
import { Screen } from '@/components/screen/Screen';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { priceOf, type LessonTerms } from '@/utils/lesson/lessonTerms';
import { endOf } from '@/utils/lesson/lessonPlan';
import { formatPrice } from '@/utils/money/money';
import { formatDayInFull, formatTimeSpan } from '@/utils/time/dates';
import { useNow } from '@/utils/useNow';
import { NowLinks } from './NowLinks';
import { useTypedLength } from './useTypedLength';

type NowFormProps = Pick<Parameters<typeof useLessonForm>[0], 'canBeFree' | 'send'> & {
  terms: LessonTerms;
  /** On the button that begins it. */
  button: string;
  /** Nobody is there whom it could begin with. */
  isDisabled?: boolean;
  /** Another way to begin it. */
  other?: { title: string; send: Parameters<LessonFormState['submitTo']>[0] };
  /** Asks who comes. */
  children: ReactNode | ((form: LessonFormState) => ReactNode);
};

/** The form for what begins as soon as it is sent. */
export function NowForm({ terms, button, isDisabled, send, other, children, ...rest }: NowFormProps) {
  const now = useNow(10);
  const minutes = terms.defaultMinutes;
  const form = useLessonForm({
    ...rest,
    send,
    terms,
    isImmediate: true,
    first: { plan: { start: now, minutes, repeat: 0, until: null }, fee: terms.defaultFee, minutes },
    onDone: () => {},
  });
  const { field, submitTo } = useTypedLength(form);
  return (
    <Screen
      {...form.frame}
      title={labels.create}
      action={
        <>
          <View style={styles.sum}>
            <View style={styles.times}>
              <Text>{formatDayInFull(now)}</Text>
              <Text>{formatTimeSpan(now, endOf({ start: now, minutes: form.offer.minutes }))}</Text>
            </View>
            <Text kind="strong">{formatPrice(terms.currencyCode, priceOf(terms, form.offer))}</Text>
          </View>
          <Button icon="video" title={button} onPress={() => submitTo(send)} isDisabled={isDisabled} />
          {other ? (
            <Button kind="outline" icon="share" title={other.title} onPress={() => submitTo(other.send)} />
          ) : null}
        </>
      }
    >
      {typeof children === 'function' ? children(form) : children}
      {terms.hasFixedMinutes ? (
        <>
          <FeeFields {...form} />
          <DurationField {...form} />
        </>
      ) : (
        <>
          <LabelledInput
            {...field}
            label={labels.tDuration}
            suffix={labels.minShort}
            keyboardType="number-pad"
            maxLength={3}
          />
          <FeeFields {...form} hasLength={false} />
        </>
      )}
      <NowLinks />
    </Screen>
  );
}

const styles = StyleSheet.create({
  sum: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  times: { flex: 1 },
});
