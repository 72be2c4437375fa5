import {
  createAction,
  createReducer,
  type ActionCreatorWithPayload,
  type ActionCreatorWithoutPayload,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { LOGOUT_USER_SUCCESS } from '@/constants/actionTypes';

/** One field of a record with its new value. */
export type Change<Part> = { [Prop in keyof Part]-?: { prop: Prop; value: Part[Prop] } }[keyof Part];
export type ChangeError<Errors> = { prop: keyof Errors; error: string };

type Parts<State, Kind> = { [Part in keyof State]-?: State[Part] extends Kind ? Part : never }[keyof State];
type Item<List> = List extends (infer Entry)[] ? Entry : never;
type ErrorsIn<Part> = Part extends { error: infer Errors } ? Errors : never;

type Rules<State> = {
  /** Sets one field of the slice. */
  set: (type: string) => ActionCreatorWithPayload<Change<State>>;
  /** Replaces the whole of `part`. */
  replace: <Part extends keyof State>(part: Part, type: string) => ActionCreatorWithPayload<State[Part]>;
  /** Sets one field of the record `part`. With `flag`, also notes there that the user has changed something. */
  setIn: <Part extends keyof State>(
    part: Part,
    type: string,
    flag?: Parts<State, boolean>,
  ) => ActionCreatorWithPayload<Change<State[Part]>>;
  /** Sets one field of the entry at `index` of the list in `part`; a missing entry is left alone. */
  setItem: <Part extends keyof State, List extends Parts<State[Part], unknown[]>>(
    part: Part,
    list: List,
    type: string,
  ) => ActionCreatorWithPayload<{ index: number } & Change<Item<State[Part][List]>>>;
  /** Sets one error text of the record `part`; an empty text clears it. */
  errorIn: <Part extends keyof State>(
    part: Part,
    type: string,
  ) => ActionCreatorWithPayload<ChangeError<ErrorsIn<State[Part]>>>;
  /** Sets one error text of `part`, which is itself a record of errors. */
  error: <Part extends keyof State>(part: Part, type: string) => ActionCreatorWithPayload<ChangeError<State[Part]>>;
  /** Puts back the initial values of the named parts, or of the whole slice. */
  reset: (type: string, ...parts: (keyof State)[]) => ActionCreatorWithoutPayload;
  /** Any other rule. */
  on: <Payload = void>(
    type: string,
    change: (state: State, payload: Payload) => State | void,
  ) => [Payload] extends [void] ? ActionCreatorWithoutPayload : ActionCreatorWithPayload<Payload>;
};

/** A slice from its initial state and a table of rules; each row gives the action creator of that name. */
export function slice<State extends object, Actions>(
  initial: State,
  table: (rules: Rules<State>) => Actions,
  { survivesLogout = false } = {},
) {
  const cases = new Map<string, (state: State, payload: never) => State | void>();
  if (!survivesLogout) cases.set(LOGOUT_USER_SUCCESS, () => initial);
  const on = <Payload>(type: string, change: (state: State, payload: Payload) => State | void) => {
    cases.set(type, change);
    return createAction<Payload>(type) as never;
  };
  type Any = Record<string, unknown>;
  const rules: Rules<State> = {
    on,
    set: type =>
      on(type, (state, { prop, value }: Change<State>) => {
        state[prop] = value;
      }),
    replace: (part, type) =>
      on(type, (state, value: State[typeof part]) => {
        state[part] = value;
      }),
    setIn: (part, type, flag) =>
      on(type, (state, { prop, value }: Change<State[typeof part]>) => {
        state[part][prop] = value;
        if (flag) (state as Any)[flag as string] = true;
      }),
    setItem: (part, list, type) =>
      on(type, (state, { index, prop, value }: { index: number; prop: string; value: unknown }) => {
        const item = (state[part][list] as Any[])[index];
        if (item) item[prop] = value;
      }),
    errorIn: (part, type) =>
      on(type, (state, { prop, error }: { prop: string; error: string }) => {
        (state[part] as { error: Any }).error[prop] = error;
      }),
    error: (part, type) =>
      on(type, (state, { prop, error }: { prop: string; error: string }) => {
        (state[part] as Any)[prop] = error;
      }),
    reset: (type, ...parts) =>
      on(type, state => {
        if (!parts.length) return initial;
        for (const part of parts) state[part] = initial[part];
      }),
  };
  const actions = table(rules);
  const reducer = createReducer(initial, builder =>
    cases.forEach((change, type) =>
      builder.addCase(type, (state, { payload }: UnknownAction) => change(state as State, payload as never) as never),
    ),
  );
  return { reducer, actions };
}
