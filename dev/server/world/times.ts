import type { Period } from '@/api/lesson';

export const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** A moment as the platform writes it: UTC without saying so. */
export const timestamp = (time: number | Date = Date.now()) =>
  new Date(time).toISOString().slice(0, 19).replace('T', ' ');

/** The same moment as the exam board writes it, and the platform in what concerns events: with its time zone. */
export const zoned = (time: string) => `${time.replace(' ', 'T')}Z`;

/** The world is told in days before now, so it never looks old. */
export const daysAgo = (days: number) => timestamp(Date.now() - days * DAY);

export const periodFrom = (start: number, minutes: number): Period => ({
  start_date_time: new Date(start).toISOString(),
  end_date_time: new Date(start + minutes * MINUTE).toISOString(),
});

/** Lessons begin at the same hour, which is an afternoon in Australia and in China. */
export const startOn = (days: number, hour = 6) => new Date(Date.now() + days * DAY).setUTCHours(hour, 0, 0, 0);

export const bornYearsAgo = (years: number) => daysAgo(years * 365.25 + 100).slice(0, 10);
