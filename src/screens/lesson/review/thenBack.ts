import type { Task } from '@/actions/results';
import type { Thunk } from '@/store';
import { wayBack } from '@/utils/navigation';

/** Sends what a form holds, which is left once the server has it. */
export const thenBack =
  (send: Thunk<Promise<true | null>>): Task =>
  async dispatch => {
    const leave = wayBack();
    if (await dispatch(send)) leave();
    return null;
  };
