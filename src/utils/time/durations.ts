import { day, type DateValue } from './day';

const twoDigits = (value: number) => String(value).padStart(2, '0').slice(-2);

/** A position in a video, "02:05"; hours are not shown. */
export function formatDuration(seconds?: number | null) {
  const whole = Math.floor(seconds || 0);
  return `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
}

export function millisToMinutesAndSeconds(ms: number) {
  const seconds = Math.round(ms / 1000);
  return `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
}

export function formatSecondsToNow(seconds?: number | null) {
  const count = seconds || 0;
  return {
    days: Math.floor(count / 86400),
    hours: Math.floor(count / 3600) % 24,
    minutes: Math.floor(count / 60) % 60,
    seconds: Math.floor(count) % 60,
  };
}

/** Whole seconds until the date, negative once it has passed. */
export const getSecondsToDate = (date: DateValue, now: Date) => (date ? day(date).diff(now, 'second') : null);

/** Whole minutes until the date, negative once it has passed, 0 without one. */
export const minutesToNow = (date: DateValue, now: Date) => (date ? day(date).diff(now, 'minute') : 0);

export const dateHasPassed = (date: DateValue, now: Date) => day(date).isBefore(now);

/** Whether the date lies ahead or at most so many whole hours back. */
export const isPastNHourFromNow = (date: DateValue, hour: number, now: Date) => -day(date).diff(now, 'hour') <= hour;

/** "00:01:05" */
export const formatClock = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, Math.floor(seconds) % 60].map(twoDigits).join(':');

/** The clock of a running lesson, " 00:01:05"; with a minus sign until it starts. */
export function getLessonTimerString(startTime: DateValue, now: Date) {
  if (!startTime) return null;
  const elapsed = day(now).diff(startTime, 'second');
  return `${elapsed < 0 ? '-' : ''} ${formatClock(Math.abs(elapsed))}`;
}

export const delay = (ms: number) =>
  new Promise<void>(resolve => {
    setTimeout(resolve, ms);
  });
