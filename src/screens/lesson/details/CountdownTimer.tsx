import { Fragment, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import type { DateValue } from '@/utils/time/day';
import { dateHasPassed, formatSecondsToNow, getSecondsToDate } from '@/utils/time/durations';
import { useNow } from '@/utils/useNow';
import { Text } from '@/components/basics/Text';

type CountdownTimerProps = { timestamp: DateValue; onCountdownEnd?: () => void };

/** The days, hours, minutes and seconds until a moment. */
export function CountdownTimer({ timestamp, onCountdownEnd }: CountdownTimerProps) {
  const now = useNow(1);
  const isOver = dateHasPassed(timestamp, now);
  const end = useEffectEvent(() => onCountdownEnd?.());
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);

  const { days, hours, minutes, seconds } = formatSecondsToNow(Math.max(0, getSecondsToDate(timestamp, now) ?? 0));
  const figures = [
    [days, labels.days],
    [hours, labels.hours],
    [minutes, labels.minutes],
    [seconds, labels.seconds],
  ] as const;
  return (
    <View accessible role="timer" aria-label={figures.map(figure => figure.join(' ')).join(', ')} style={styles.band}>
      {figures.map(([figure, label], place) => (
        <Fragment key={place}>
          {place ? (
            <Text style={styles.figure} maxFontSizeMultiplier={1}>
              :
            </Text>
          ) : null}
          <View style={styles.column}>
            <Text style={styles.figure} maxFontSizeMultiplier={1}>
              {figure}
            </Text>
            <Text kind="caption" style={styles.label} maxFontSizeMultiplier={1.2}>
              {label}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    paddingVertical: space.s,
    paddingHorizontal: space.xs,
    borderRadius: radius.l,
    backgroundColor: COLOR.LIGHT_BLUE,
  },
  column: { flex: 1, alignItems: 'center' },
  figure: { fontSize: 36, lineHeight: 44, fontVariant: ['tabular-nums'] },
  label: { textTransform: 'uppercase' },
});
