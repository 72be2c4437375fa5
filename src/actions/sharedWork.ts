import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { State, Thunk } from '@/store';
import { unlessSo, wait, waitWith } from './request';
import { End, result } from './results';
import { findOutIfLost, isRefused } from './tries';

type SharedWork = {
  title: string;
  /** Takes in what others have changed since it was loaded, if that can be had. Answers whether there was anything. */
  catchUp: () => Thunk<Promise<boolean | null>>;
  /** The same as the server has it; null is what differs from it here. */
  saved: (state: State) => unknown[];
  /** Whether it has been handed in, by whomever. */
  isHandedIn: (state: State) => Promise<boolean>;
  /** Loads the list again that shows whether it has been handed in. */
  reload: () => Thunk<Promise<unknown>>;
};

/** What a student and a teacher both work on until one of them hands it in: an exam, an evaluation, a performance. */
export function sharedWork({ title, catchUp, saved, isHandedIn, reload }: SharedWork) {
  /** Ends the task with the reason if the other one has handed it in, else with the failure itself. */
  const explain =
    (failure: unknown): Thunk<Promise<never>> =>
    async (dispatch, getState) => {
      await unlessSo(() => isHandedIn(getState()))(failure);
      void dispatch(reload());
      throw new End(result('alert', title, messages.handedInAlready));
    };

  const explained =
    (sent: Promise<unknown>): Thunk<Promise<unknown>> =>
    dispatch =>
      sent.catch((failure: unknown) => {
        if (isRefused(failure)) return dispatch(explain(failure));
        throw failure;
      });

  /** Ends the task where others have changed something: nobody hands in what they haven't seen. `show` leads to it. */
  const endAtNews =
    (show?: () => void): Thunk<Promise<void>> =>
    async dispatch => {
      if (!(await dispatch(catchUp()))) return;
      const news = result('alert', title, messages.changedElsewhere, show ? { onClose: show } : { canRepeat: true });
      await dispatch(explain(new End(news)));
    };

  return {
    /** Before its fields are checked. */
    review: (): Thunk<Promise<void>> => dispatch => dispatch(wait(dispatch(endAtNews()))),

    save:
      (how: (state: State) => Promise<unknown>): Thunk<Promise<unknown>> =>
      (dispatch, getState) => {
        dispatch(waitWith(labels.saving));
        return dispatch(wait(dispatch(explained(dispatch(catchUp()).then(() => how(getState()))))));
      },

    /** `show` leads to what others have changed, from a screen that doesn't show it. */
    handIn:
      (how: (state: State) => Promise<unknown>, show?: () => void): Thunk<Promise<unknown>> =>
      (dispatch, getState) => {
        dispatch(waitWith(labels.submitting));
        const sent = dispatch(endAtNews(show)).then(() => how(getState()));
        const lookUp = async () => {
          if (!(await isHandedIn(getState()))) return null;
          if ((await dispatch(catchUp())) === null) throw new Error('not read again');
          return !saved(getState()).includes(null) || null;
        };
        // An earlier try of one's own whose answer was lost is a success, not somebody else's.
        const handedIn = dispatch(findOutIfLost<unknown>(sent, title, { lookUp, canRepeat: true }));
        return dispatch(wait(dispatch(explained(handedIn)))).finally(() => void dispatch(reload()));
      },
  };
}
