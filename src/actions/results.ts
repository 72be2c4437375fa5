import { NoAnswer, NoFile } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { messages, type MessageKey } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { alert } from '@/utils/platform/alert';
import { describe, tellIfLost } from './request';

/** How a task ended, for the screen that began it to show. */
export type Result = {
  mode: 'success' | 'error' | 'alert';
  title: string;
  content: string;
  /** The part of the content that a button copies, such as a link. */
  copy?: string;
  /** On the button, in place of "OK". */
  button?: string;
  /** Another way on. */
  other?: { title: string; onPress: () => void };
  /** The form stays, to be sent again. */
  canRepeat?: boolean;
  /** Where closing it leads, in place of the screen's own way on. */
  onClose?: () => void;
};

export const result = (
  mode: Result['mode'],
  title: string,
  content: string,
  more: Pick<Result, 'copy' | 'button' | 'other' | 'canRepeat' | 'onClose'> = {},
): Result => ({ mode, title, content, ...more });

/** Gives its result, or null when there is nothing more to tell: the person gave up, or has to mend a field. */
export type Task = Thunk<Promise<Result | null>>;

/** Ends a task with what is to be shown, or with nothing when the person gave up. */
export class End extends Error {
  constructor(readonly result: Result | null) {
    super(result?.content);
  }
}

/** Ends it where nobody can tell yet whether it was done. */
export class InDoubt extends End {}

/** Runs the steps of a task. Whichever of them fails, the person is told once. */
export const task =
  (steps: Task): Task =>
  async dispatch => {
    try {
      return await dispatch(steps);
    } catch (error) {
      if (error instanceof End) return error.result;
      console.warn('task failed:', describe(error));
      return dispatch(tellIfLost(error)) ? null : result('error', labels.error, messages.somethingWrong);
    }
  };

/** Runs a task without a screen to show its result: an alert tells what went wrong. */
export const alone =
  (steps: Task): Thunk<Promise<void>> =>
  async dispatch => {
    const end = await dispatch(task(steps));
    if (end) alert(end.title, end.content);
  };

/** Says what it means for the person when a step fails: `await dispatch(wait(order())).catch(endWith(title, text))`. */
export const endWith =
  (title: string, text: string | ((refusal: unknown) => string)) =>
  (error: unknown): never => {
    if (error instanceof End || error instanceof NoAnswer) throw error;
    console.warn('ended:', describe(error));
    if (error instanceof NoFile) throw new End(result('error', title, messages.fileIsGone));
    throw new End(result('error', title, typeof text === 'string' ? text : text(error)));
  };

/** What a step is called, and what is said once it is done, or couldn't be. */
type StepTexts = readonly [title: keyof typeof labels, done: MessageKey, failed: MessageKey];

/** Tasks that differ in what is sent and said: their texts stand in a table, and its step runs one of them. */
export const stepsOf =
  <Step extends string>(texts: Record<Step, StepTexts>, failedTitle?: keyof typeof labels) =>
  (step: Step, work: Thunk<Promise<unknown>>) =>
    task(async dispatch => {
      const [title, done, failed] = texts[step];
      await dispatch(work).catch(endWith(labels[failedTitle ?? title], messages[failed]));
      return result('success', labels[title], messages[done]);
    });
