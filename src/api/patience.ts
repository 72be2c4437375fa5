export const RequestErrors = {
  RETRY_LIMIT_EXCEEDED: { code: 'RETRY_LIMIT_EXCEEDED', message: 'Exceeded retry limit count.' },
} as const;

/**
 * Waits for one request in at most `retryLimit` windows of `timeout` milliseconds; the request is sent once.
 * A failure in the last window, whatever its cause, becomes RETRY_LIMIT_EXCEEDED; an earlier one is passed on.
 */
export async function executePromiseWithTimeoutAndRetry<Value>({
  retryLimit,
  timeout,
  promise,
}: {
  retryLimit: number;
  timeout: number;
  promise: Promise<Value>;
}): Promise<Value> {
  const { code, message } = RequestErrors.RETRY_LIMIT_EXCEEDED;
  const giveUp = () => Object.assign(new Error(message), { code });
  for (let attempt = 1; attempt <= retryLimit; attempt++) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const isLate = Symbol('late');
    const late = new Promise<typeof isLate>(resolve => {
      timer = setTimeout(() => resolve(isLate), timeout);
    });
    try {
      const value = await Promise.race([promise, late]);
      if (value !== isLate) return value as Value;
    } catch (failure) {
      throw attempt === retryLimit ? giveUp() : failure;
    } finally {
      clearTimeout(timer);
    }
  }
  throw giveUp();
}
