import { GivenUp } from '@/api/failures';
import { orNull } from './request';
import { End } from './results';

const unlessGivenUp = (failure: unknown) => {
  if (failure instanceof GivenUp) throw new End(null);
  return orNull(failure);
};

/**
 * What the server has by now of a record that others may edit, too. It is read before the record is saved, which would
 * undo what they have done: however long that takes, and once more after a failure. Null where it can't be had. Whoever
 * gives up the wait ends the task, and nothing is sent.
 */
export const readAgain = async <Answer>(read: () => Promise<Answer>) =>
  (await read().catch(unlessGivenUp)) ?? (await read().catch(unlessGivenUp));
