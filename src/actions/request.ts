import type { UnknownAction } from '@reduxjs/toolkit';
import type { Dispatch, State, Thunk } from '@/store';
import { ERROR } from '@/constants/values';
import { common } from '@/reducers/common';
import { labels } from '@/i18n/labels';
import { back } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';

const { appStartsLoading, appDoneLoading } = common.actions;

/**
 * Runs `work` under the loading sign. Its failure ends here: as an alert with the text `failure`, or quietly with `null`.
 * With `isNeeded` the scene is of no use without it and is left after the alert. Gives whether the work succeeded.
 */
export const request =
  (failure: string | null, work: Thunk<Promise<unknown>>, { isNeeded = false } = {}): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(appStartsLoading());
    try {
      await dispatch(work);
      return true;
    } catch (error) {
      console.warn('request failed:', describe(error));
      // A 401 here means that the session has ended, which the client has told.
      if (error === ERROR.UNAUTHORIZED || isTold(error, getState())) {
        if (isNeeded) back();
      } else if (failure && isNeeded) alert(labels.error, failure, [{ text: labels.ok, onPress: back }]);
      else if (failure) alert(labels.error, failure);
      return false;
    } finally {
      dispatch(appDoneLoading());
    }
  };

/** Whether the user knows of a failure: a lost connection has its own window, which opens before an action hears of it. */
export const isTold = (error: unknown, { common }: State) => error instanceof Error && common.isShowNetworkErrorModal;

/** Shows the loading sign until the answer is there. The answer or the failure goes on to the caller. */
export const wait =
  <Answer>(answer: Promise<Answer>): Thunk<Promise<Answer>> =>
  async dispatch => {
    dispatch(appStartsLoading());
    try {
      return await answer;
    } finally {
      dispatch(appDoneLoading());
    }
  };

/** Loads something in the background: no loading sign, and a failure leaves what is there. */
export const load =
  (work: Thunk<Promise<unknown>>): Thunk<Promise<boolean>> =>
  async dispatch => {
    try {
      await dispatch(work);
      return true;
    } catch (error) {
      console.warn('not loaded:', describe(error));
      return false;
    }
  };

/** A failure as the logs may show it: a status or an error's message. */
export const describe = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** Goes on without what can't be had: `await ask().catch(orNull)`. */
export const orNull = (error: unknown) => {
  console.warn('not loaded:', describe(error));
  return null;
};

/**
 * For what is loaded again and again: only the answer to the latest question is kept. One that comes late, or after
 * another person has signed in, is dropped. `mark` tells the store that an answer is awaited.
 */
export const loader = (mark?: (isLoading: boolean) => UnknownAction) => {
  let latest = 0;
  return <Answer>(
      ask: () => Promise<Answer>,
      keep: (answer: Answer, dispatch: Dispatch, getState: () => State) => void,
    ): Thunk<Promise<boolean>> =>
    async (dispatch, getState) => {
      const question = ++latest;
      const userId = getState().user.user.id;
      const isAwaited = () => question === latest && getState().user.user.id === userId;
      if (mark) dispatch(mark(true));
      const isLoaded = await dispatch(
        load(async () => {
          const answer = await ask();
          if (isAwaited()) keep(answer, dispatch, getState);
        }),
      );
      if (mark && question === latest) dispatch(mark(false));
      return isLoaded;
    };
};
