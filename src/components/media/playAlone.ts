let stopLast = () => {};

/** Stops the video that plays, for another one. `stop` does the same to that. */
export function playAlone(stop: () => void) {
  stopLast();
  stopLast = stop;
}
