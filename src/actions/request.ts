import type { Dispatch, State, Thunk } from '@/store';
import { common } from '@/reducers/common';
import { labels } from '@/i18n/labels';
import { alert } from '@/utils/platform/alert';

const { appStartsLoading, appDoneLoading } = common.actions;

/**
 * Runs `work` under the loading sign. Its failure ends here: as an alert with the text `failure`, or quietly with `null`.
 * Gives whether the work succeeded.
 */
export const request = (failure: string | null, work: (dispatch: Dispatch, getState: () => State) => Promise<unknown>): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(appStartsLoading());
    try {
      await work(dispatch as Dispatch, getState);
      return true;
    } catch (error) {
      console.warn('request failed:', describe(error));
      if (failure) alert(labels.error, failure);
      return false;
    } finally {
      dispatch(appDoneLoading());
    }
  };

/** Loads something in the background: no loading sign, and a failure leaves what is there. */
export const load = (work: (dispatch: Dispatch, getState: () => State) => Promise<unknown>): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      await work(dispatch as Dispatch, getState);
      return true;
    } catch (error) {
      console.warn('not loaded:', describe(error));
      return false;
    }
  };

/** A failure as the logs may show it: a status or an error's message. */
export const describe = (error: unknown) => error instanceof Error ? error.message : String(error);
