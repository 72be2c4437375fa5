import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { PriceTextInput } from '@/components/form/PriceTextInput';
import { SectionHeader } from '@/components/list/SectionHeader';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { formatFee, getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { alert } from '@/utils/platform/alert';
import { DurationField } from './DurationField';
import type { LessonFormState } from './useLessonForm';

/** What a lesson costs, and the length that this pays for, unless that stands in a field of its own. */
export function FeeFields({ hasLength = true, ...form }: LessonFormState & { hasLength?: boolean }) {
  const { terms, offer, isFree, faults, change, makeFree } = form;
  const { fixedFee, currencyCode, limits, perMinutes } = terms;
  // Narrower ones would cut off an amount, and stand below each other instead.
  const { fontScale } = useWindowDimensions();
  const part = [styles.part, { flexBasis: 132 * fontScale }];
  return (
    <View style={styles.fields}>
      <SectionHeader
        title={fixedFee?.isForTeacher ? labels.lessonFeeForTeacher : labels.lessonFee}
        right={
          <Button
            kind="plain"
            title={labels.details}
            onPress={() => alert(labels.lessonFee, messages.lessonRateInfo)}
            canRepeat
          />
        }
      />
      {terms.schoolName !== null ? (
        <Text kind="note">{fillIn(messages.youAreUnableToAlterLessonSettingDueToOrgPolicy, terms.schoolName)}</Text>
      ) : null}
      <View style={styles.row}>
        {fixedFee ? (
          <TextDisplayWithLabel
            label={labels.fee2}
            value={[formatFee(currencyCode, fixedFee.shown), perMinutes && fillIn(labels.nMinutes, perMinutes)]
              .filter(Boolean)
              .join(' / ')}
            style={part}
          />
        ) : (
          <PriceTextInput
            label={labels.fee2}
            currencySign={getCurrencySignByCurrencyCode(currencyCode)}
            currencyCode={currencyCode}
            value={offer.fee}
            onChange={fee => change({ fee })}
            error={faults.fee}
            {...limits}
            style={part}
          />
        )}
        {hasLength && !(fixedFee && perMinutes) ? <DurationField {...form} isOfFee style={part} /> : null}
      </View>
      {!fixedFee && limits.canBeZero ? (
        <CheckBoxWithText label={labels.makeThisLessonFree} value={isFree} onChange={makeFree} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.s },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  part: { flexGrow: 1, flexShrink: 1, alignSelf: 'flex-start' },
});
