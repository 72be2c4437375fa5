import { messages } from '@/i18n/messages';
import type { Modal } from '@/reducers/slice';
import type { Thunk } from '@/store';
import { describe } from './request';

/** How a task ended, for the screen that began it to show. */
export type Result = Modal;

export const result = (mode: Result['mode'], title: string, content: string): Result => ({
  mode,
  title,
  content,
  visible: true,
});

/** Goes through the steps of a task. Gives its result, or null when the person gave up. */
export const inSteps =
  <End extends Result | null>(steps: Thunk<Promise<End>>): Thunk<Promise<End | Result>> =>
  async dispatch => {
    try {
      return await dispatch(steps);
    } catch (end) {
      if (end instanceof Error) throw end;
      return end as Result;
    }
  };

/** Ends the task when the current step fails: `await order().catch(endWith(title, content))`. */
export const endWith =
  (title: string, content: string) =>
  (error: unknown): never => {
    console.warn('ended:', describe(error));
    throw result('error', title, content);
  };

/** With these a gateway says that the server behind it hasn't answered. */
const UNANSWERED = [502, 504];

/**
 * The same for the request that moves money. Without an answer nobody knows whether it was moved, so nobody should try
 * again before looking.
 */
export const endUnlessDone =
  (title: string, content: string) =>
  (error: unknown): never => {
    if (typeof error === 'number' && !UNANSWERED.includes(error)) return endWith(title, content)(error);
    throw result('alert', title, messages.notConfirmed);
  };
