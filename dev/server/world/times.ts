const DAY = 86_400_000;

/** A moment as the servers write it: UTC without saying so. */
export const timestamp = (time: number | Date = Date.now()) =>
  new Date(time).toISOString().slice(0, 19).replace('T', ' ');

/** The world is told in days before now, so it never looks old. */
export const daysAgo = (days: number) => timestamp(Date.now() - days * DAY);

/** Lessons begin at the same hour, which is an afternoon in Australia and in China. */
export const lessonTime = (days: number) => `${daysAgo(days).slice(0, 10)} 06:00:00`;

export const bornYearsAgo = (years: number) => daysAgo(years * 365.25 + 100).slice(0, 10);
