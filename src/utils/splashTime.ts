const SPLASH_TIME = 2000;

let end: Promise<void> | undefined;

/** Gives the splash its time, counted from the first call: when it is drawn. */
export const splashTime = () =>
  (end ??= new Promise(resolve => {
    setTimeout(resolve, SPLASH_TIME);
  }));
