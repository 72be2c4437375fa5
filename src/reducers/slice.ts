import {
  createAction,
  createReducer,
  type ActionCreatorWithOptionalPayload,
  type ActionCreatorWithPayload,
  type ActionCreatorWithoutPayload,
  type UnknownAction,
} from '@reduxjs/toolkit';

/** One field of a record with its new value. */
export type Change<Part> = { [Prop in keyof Part]-?: { prop: Prop; value: Part[Prop] } }[keyof Part];
export type ChangeError<Errors> = { prop: keyof Errors; error: string };

type Parts<State, Kind> = { [Part in keyof State]-?: State[Part] extends Kind ? Part : never }[keyof State];
type Item<List> = List extends (infer Entry)[] ? Entry : never;
/** What records by ids hold. */
type Held<Part> = Part extends Partial<Record<number, infer Entry>> ? Entry : never;
type ErrorsIn<Part> = Part extends { error: infer Errors } ? Errors : never;

type Rules<State> = {
  /** Sets one field of the slice. */
  set: () => ActionCreatorWithPayload<Change<State>>;
  /** Replaces the whole of `part`. */
  replace: <Part extends keyof State>(part: Part) => ActionCreatorWithPayload<State[Part]>;
  /** Sets one field of the record `part`. With `flag`, also notes there that the user has changed something. */
  setIn: <Part extends keyof State>(
    part: Part,
    flag?: Parts<State, boolean>,
  ) => ActionCreatorWithPayload<Change<State[Part]>>;
  /** Sets one field of the entry at `index` of the list in `part`; a missing entry is left alone. */
  setItem: <Part extends keyof State, List extends Parts<State[Part], unknown[]>>(
    part: Part,
    list: List,
  ) => ActionCreatorWithPayload<{ index: number } & Change<Item<State[Part][List]>>>;
  /** Sets one field of the record that `part` holds under the id `of`, which begins as `initial`. */
  setOf: <Entry extends object>(
    part: Parts<State, Partial<Record<number, Entry>>>,
    initial: Entry,
  ) => ActionCreatorWithPayload<{ of: number } & Change<Entry>>;
  /** Sets one field of the entry at `index` of the `list` in the record that `part` holds under the id `of`. */
  setItemOf: <Part extends keyof State, List extends Parts<Held<State[Part]>, unknown[]>>(
    part: Part,
    list: List,
  ) => ActionCreatorWithPayload<{ of: number; index: number } & Change<Item<Held<State[Part]>[List]>>>;
  /** Sets one error text of the record `part`; an empty text clears it. */
  errorIn: <Part extends keyof State>(part: Part) => ActionCreatorWithPayload<ChangeError<ErrorsIn<State[Part]>>>;
  /** Sets one error text of `part`, which is itself a record of errors. */
  error: <Part extends keyof State>(part: Part) => ActionCreatorWithPayload<ChangeError<State[Part]>>;
  /** Puts back the initial values of the named parts, or of the whole slice. One part can begin with other `values`. */
  reset: {
    <Part extends keyof State>(part: Part): ActionCreatorWithOptionalPayload<Partial<State[Part]> | undefined>;
    (...parts: (keyof State)[]): ActionCreatorWithoutPayload;
  };
  /** Any other rule. */
  on: <Payload = void>(
    change: (state: State, payload: Payload) => State | void,
  ) => [Payload] extends [void] ? ActionCreatorWithoutPayload : ActionCreatorWithPayload<Payload>;
};

/** The rule of the common slice that puts the others back. */
const LOGOUT = 'logoutUserSuccess';

/**
 * A slice from its initial state and a table of rules. Each row gives the action creator of that name, which no other
 * slice may have.
 */
export function slice<State extends object, Actions extends object>(
  initial: State,
  table: (rules: Rules<State>) => Actions,
  { survivesLogout = false } = {},
) {
  type Change = (state: State, payload: never) => State | void;
  type Any = Record<string, unknown>;
  // The names are known once the table is there.
  const on = (change: Change) => change as never;
  const rules: Rules<State> = {
    on,
    set: () =>
      on((state, { prop, value }: { prop: keyof State; value: never }) => {
        state[prop] = value;
      }),
    replace: part =>
      on((state, value) => {
        state[part] = value;
      }),
    setIn: (part, flag) =>
      on((state, { prop, value }: { prop: string; value: unknown }) => {
        (state[part] as Any)[prop] = value;
        if (flag) (state as Any)[flag as string] = true;
      }),
    setItem: (part, list) =>
      on((state, { index, prop, value }: { index: number; prop: string; value: unknown }) => {
        const item = (state[part][list] as Any[])[index];
        if (item) item[prop] = value;
      }),
    setOf: (part, initial) =>
      on((state, { of, prop, value }: { of: number; prop: string; value: unknown }) => {
        const held = state[part] as Record<number, object>;
        held[of] = { ...initial, ...held[of], [prop]: value };
      }),
    setItemOf: (part, list) =>
      on((state, { of, index, prop, value }: { of: number; index: number; prop: string; value: unknown }) => {
        const item = (state[part] as Record<number, Record<typeof list, Any[]> | undefined>)[of]?.[list][index];
        if (item) item[prop] = value;
      }),
    errorIn: part =>
      on((state, { prop, error }: { prop: string; error: string }) => {
        (state[part] as { error: Any }).error[prop] = error;
      }),
    error: part =>
      on((state, { prop, error }: { prop: string; error: string }) => {
        (state[part] as Any)[prop] = error;
      }),
    reset: (...parts: (keyof State)[]) =>
      on((state, values?: object) => {
        if (!parts.length) return initial;
        for (const part of parts) state[part] = values ? { ...initial[part], ...values } : initial[part];
      }),
  };
  const changes = Object.entries<Change>(table(rules) as never);
  const actions = Object.fromEntries(changes.map(([name]) => [name, createAction(name)])) as Actions;
  const reducer = createReducer(initial, builder => {
    if (!survivesLogout) builder.addCase(LOGOUT, () => initial as never);
    for (const [name, change] of changes)
      builder.addCase(name, (state, { payload }: UnknownAction) => change(state as State, payload as never) as never);
  });
  return { reducer, actions };
}
