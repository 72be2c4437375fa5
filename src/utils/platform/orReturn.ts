import { onAppState } from './appState';

const PATIENCE = 3000;

/** What another app answers, or `missing` once the person has come back from it and still no answer is there. */
export const orReturn = <Value>(answer: Promise<Value>, missing: Value) =>
  new Promise<Value>((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = onAppState(isInFront => {
      clearTimeout(timer);
      if (isInFront) timer = setTimeout(() => finish(() => resolve(missing)), PATIENCE);
    });
    const finish = (end: () => void) => {
      stop();
      clearTimeout(timer);
      end();
    };
    answer.then(
      value => finish(() => resolve(value)),
      error => finish(() => reject(error)),
    );
  });
