import { NoAnswer } from '@/api/failures';
import type { Thunk } from '@/store';
import { delay } from '@/utils/time/durations';
import { ours } from '@/actions/request';

let latest = 0;

/** Tells the server that the user comes or goes: again and again without a connection, until there is more to tell. */
export const tellVisit =
  (send: () => Promise<unknown>): Thunk<Promise<void>> =>
  async dispatch => {
    const visit = ++latest;
    while (visit === latest) {
      try {
        await send();
        return;
      } catch (error) {
        if (!(error instanceof NoAnswer)) throw error;
        await dispatch(ours(delay(5000)));
      }
    }
  };
