import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import type { DateValue } from '@/utils/time/day';
import { dateHasPassed, formatSecondsToNow, getSecondsToDate } from '@/utils/time/durations';
import { Text } from '@/components/basics/Text';

type CountdownTimerProps = { timestamp: DateValue; onCountdownEnd?: () => void };

/** The days, hours, minutes and seconds until a moment. */
export function CountdownTimer({ timestamp, onCountdownEnd }: CountdownTimerProps) {
  // eslint-disable-next-line no-restricted-syntax -- its own timer moves it on, and stops at the end
  const [now, setNow] = useState(() => new Date());
  const end = useEffectEvent(() => onCountdownEnd?.());
  useEffect(() => {
    const timer = setInterval(() => {
      setNow(new Date());
      if (!dateHasPassed(timestamp, new Date())) return;
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [timestamp]);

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
