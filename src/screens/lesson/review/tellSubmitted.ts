import { result, type Task } from '@/actions/results';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';

/** Sends a review and says so once the server has it. */
export const tellSubmitted =
  (send: Thunk<Promise<true | null>>): Task =>
  async dispatch =>
    (await dispatch(send)) ? result('success', '', messages.reviewSuccess) : null;
