import type { UnknownAction } from '@reduxjs/toolkit';
import type { Dispatch, State, Thunk } from '@/store';
import { unseen, untilGivenUp } from '@/api/client';
import { GivenUp, NoAnswer } from '@/api/failures';
import { ERROR } from '@/constants/values';
import { common } from '@/reducers/common';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { wayBack } from '@/utils/navigation';
import { alert, dropAlerts } from '@/utils/platform/alert';

const { appStartsLoading, appDoneLoading, logoutUserSuccess, updateCommonStates } = common.actions;

/** What work has given; work without an answer gives true. */
type Done<Answer> = [Answer] extends [void] ? true : Answer;

/**
 * Runs `work` under the loading sign and gives its answer. Its failure ends here and gives null: after an alert with the
 * text `failure`, or quietly with `null`, unless somebody has asked for it. The alert is headed "Error", or as `title` says.
 * With `isNeeded` the scene is of no use without it and is left after the alert; anything else that follows then is `onFail`.
 */
export const request =
  <Answer>(
    failure: string | null,
    work: Thunk<Promise<Answer>>,
    {
      title = labels.error,
      isNeeded = false,
      onFail,
    }: { title?: string; isNeeded?: boolean; onFail?: () => void } = {},
  ): Thunk<Promise<Done<Answer> | null>> =>
  async dispatch => {
    const goOn = isNeeded ? wayBack() : onFail;
    try {
      const answer = dispatch(work);
      if (failure === null) void tellWhoAsks(answer);
      return ((await dispatch(wait(answer))) ?? true) as Done<Answer>;
    } catch (error) {
      console.warn('request failed:', describe(error));
      if (dispatch(tellIfLost(error))) goOn?.();
      else if (failure) alert(title, failure, goOn && [{ text: labels.ok, onPress: goOn }]);
      return null;
    }
  };

/** Tells of a lost connection in the window for that. Answers whether the person knows by now why there is no answer. */
export const tellIfLost =
  (error: unknown): Thunk<boolean> =>
  dispatch => {
    if (!(error instanceof NoAnswer)) return false;
    if (!(error instanceof GivenUp)) dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: true }));
    return true;
  };

/** What the loading sign shows for. */
const waits = new Set<object>();

/** Shows the loading sign until the answer is there. The answer or the failure goes on to the caller. */
export const wait =
  <Answer>(answer: Promise<Answer>): Thunk<Promise<Answer>> =>
  async dispatch => {
    waits.add(answer);
    dispatch(appStartsLoading());
    try {
      return await answer;
    } finally {
      if (waits.delete(answer) && !waits.size) dispatch(appDoneLoading());
    }
  };

/** What the loading sign says of the next wait, until it ends. */
export const waitWith = (loadingText: string) => updateCommonStates({ prop: 'loadingText', value: loadingText });

/** For somebody who signs in or out: what the former person waited for may never come. */
export const endWaits = (): Thunk => dispatch => {
  waits.clear();
  dispatch(appDoneLoading());
};

/** What is open as long as the same person is signed in. */
const connections = new Set<() => void>();
export const untilSignOut = (close: () => void) => {
  connections.add(close);
  return () => void connections.delete(close);
};
export const endSession = (): Thunk => dispatch => {
  for (const close of connections) close();
  connections.clear();
  listeners.clear();
  dropAlerts();
  dispatch(logoutUserSuccess());
};

/** Waits for something outside the app. Like an answer of the server it never comes once the person has signed out. */
export const ours =
  <Value>(outside: Promise<Value>): Thunk<Promise<Value>> =>
  async (_, getState) => {
    const { session } = getState().auth;
    try {
      return await outside;
    } finally {
      if (getState().auth.session !== session) await new Promise(() => {});
    }
  };

/** For each who waits for what they have asked for: hears why something that begins to load meanwhile can't be had. */
const listeners = new Set<(failure: unknown) => unknown>();

/** For what loads in the background, but because a person has asked for it: that it can't be had is told, once. */
export const askFor =
  <Answer>(work: Thunk<Promise<Answer>>): Thunk<Promise<Answer | null>> =>
  async dispatch => {
    let isTold = false;
    const tell = (failure: unknown) => {
      if (!isTold && !dispatch(tellIfLost(failure))) alert(labels.error, messages.somethingWrong);
      isTold = true;
      return orNull(failure);
    };
    listeners.add(tell);
    try {
      return await dispatch(work);
    } catch (failure) {
      return tell(failure);
    } finally {
      listeners.delete(tell);
    }
  };

/** Passes an answer on. If somebody has asked for it, they hear of a failure, whatever becomes of that here. */
export const tellWhoAsks = <Answer>(answer: Promise<Answer>) => {
  const tell = [...listeners].at(-1);
  if (tell) answer.catch(tell);
  return answer;
};

/** Loads something in the background: no loading sign, and a failure leaves what is there. */
export const load =
  (work: Thunk<Promise<unknown>>): Thunk<Promise<boolean>> =>
  async dispatch => {
    try {
      await tellWhoAsks(unseen(() => dispatch(work)));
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

/** No longer than that a deed waits for what is looked up before it. */
const PATIENCE = 15_000;

export const inTime = <Answer>(answer: Promise<Answer>) =>
  new Promise<Answer | null>((resolve, reject) => {
    const timer = setTimeout(() => resolve(null), PATIENCE);
    void answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** What a deed can do without: null where it can't be had in time. Who gives it up gives up the deed, too. */
export const ifThere = <Answer>(answer: Promise<Answer>) =>
  inTime(answer).catch((error: unknown) => {
    if (error instanceof GivenUp) throw error;
    return orNull(error);
  });

/** What was to be deleted is gone already, as after a lost answer: `await erase().catch(unlessGone)`. */
export const unlessGone = (failure: unknown) => {
  if (failure !== ERROR.NOT_FOUND) throw failure;
};

/** What was to be changed is so by now, as after a lost answer: `await change().catch(unlessSo(isSo))`. */
export const unlessSo = (isSo: () => Promise<boolean>) => async (failure: unknown) => {
  // Whoever has given up doesn't wait for this either.
  if (failure instanceof GivenUp || !(await untilGivenUp(isSo()).catch(orNull))) throw failure;
};

/**
 * For what is loaded again and again: an answer is kept until one to a later question is there, and never takes the place
 * of that. `mark` tells the store that an answer is awaited. Gives whether it has come; `orFail` passes the failure on.
 */
export const loader = (mark?: (isLoading: boolean) => UnknownAction) => {
  let latest = 0;
  let kept = 0;
  const orFail =
    <Answer>(
      ask: () => Promise<Answer>,
      keep: (answer: Answer, dispatch: Dispatch, getState: () => State) => void,
    ): Thunk<Promise<void>> =>
    async (dispatch, getState) => {
      const question = ++latest;
      if (mark) dispatch(mark(true));
      try {
        const answer = await dispatch(ours(ask()));
        if (question < kept) return;
        kept = question;
        keep(answer, dispatch, getState);
      } finally {
        if (mark && question === latest) dispatch(mark(false));
      }
    };
  const inBackground = <Answer>(...question: Parameters<typeof orFail<Answer>>) => load(orFail(...question));
  return Object.assign(inBackground, { orFail });
};
