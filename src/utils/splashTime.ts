import { delay } from './time/durations';

const SPLASH_TIME = 2000;

let end: Promise<void> | undefined;
let rest: Promise<void> | undefined;

/** Gives the splash its time, counted from the first call: when it is drawn. */
export const splashTime = () => (end ??= delay(SPLASH_TIME));

/** For what isn't needed at first: the scene behind the splash can be used by then. Where no splash is, at once. */
export const sceneInUse = async () => end && (rest ??= end.then(() => delay(500)));
