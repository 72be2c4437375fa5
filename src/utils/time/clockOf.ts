const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** How far clocks are ahead of UTC at a moment, in milliseconds. */
export type Clock = (moment: number) => number;

/** The clock of this phone. */
export const here: Clock = moment => new Date(moment).getTimezoneOffset() * -60_000;

/**
 * Where clocks change, the likeliest first: from which to which hour ahead of UTC the standard time lies, and the days of
 * the year, such as 325 for 25 March, from which the next Sunday begins and ends the summer time.
 */
const SUMMERS = [
  [-9, -5, 308, 1101], // North America
  [0, 2, 325, 1025], // Europe
  [9.5, 10, 1001, 401], // Australia
  [12, 12.75, 924, 401], // New Zealand
  [-12, 14, 0, 0], // where clocks never change
  [-4, -3.5, 308, 1101], // Eastern Canada
  [-4, -4, 902, 402], // Chile
] as const;

/** Clocks change early on a Sunday, so the latest Sunday tells whether it is summer. */
const summerClock =
  (standard: number, [, , from, to]: (typeof SUMMERS)[number]): Clock =>
  moment => {
    const time = moment + standard - 2 * HOUR;
    const sunday = new Date(time - new Date(time).getUTCDay() * DAY);
    const date = (sunday.getUTCMonth() + 1) * 100 + sunday.getUTCDate();
    const isSummer = from > to ? date >= from || date < to : date >= from && date < to;
    return isSummer ? standard + HOUR : standard;
  };

/** The clocks that are furthest ahead: the Chatham Islands in summer. A midnight after theirs is Honolulu's. */
const FURTHEST = 13.75 * HOUR;

/**
 * The clock of the place where a period of whole days was made: it shows midnight at both ends. This phone's own comes
 * first, and stands in where none does. Phones can't search the time zones that they know.
 */
export function clockOf({ start, end }: { start: Date; end: Date }): Clock {
  const midnights = [start, end].map(date => Math.round(date.getTime() / (HOUR / 4)) * (HOUR / 4));
  const ahead = FURTHEST - ((midnights[0] + FURTHEST) % DAY);
  const others = SUMMERS.flatMap(summer =>
    [ahead, ahead - HOUR]
      .filter(standard => standard >= summer[0] * HOUR && standard <= summer[1] * HOUR)
      .map(standard => summerClock(standard, summer)),
  );
  return [here, ...others].find(clock => midnights.every(time => shownBy(clock, time) % DAY === 0)) ?? here;
}

/** What a clock shows at a moment, as if it were UTC. */
export const shownBy = (clock: Clock, moment: number) => moment + clock(moment);

/** When a clock shows this time. An hour that the day lacks comes an hour later. */
export function momentOf(shown: number, clock: Clock) {
  const likely = shown - clock(shown - DAY);
  return new Date(shown - clock(shown - clock(likely)));
}
