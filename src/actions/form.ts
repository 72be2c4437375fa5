import type { UnknownAction } from '@reduxjs/toolkit';
import type { State, Thunk } from '@/store';
import { wait } from './request';
import { task, type Task } from './results';

/** One field of a form with its new value. */
export type FieldChange<Values> = { [Name in keyof Values]-?: { prop: Name; value: Values[Name] } }[keyof Values];

/** The fields of a form are those that can have an error. */
export type FieldOf<Values, Errors> = keyof Values & keyof Errors;

type Definition<Values, Errors> = {
  /** Where the store holds what is typed, and what is wrong with it. */
  values: (state: State) => Values;
  errors: (state: State) => Errors;
  change: (change: FieldChange<NoInfer<Values>>) => UnknownAction;
  tell: (error: { prop: FieldOf<NoInfer<Values>, NoInfer<Errors>>; error: string }) => UnknownAction;
  /** Puts the record back when the form's screen closes. */
  reset?: () => UnknownAction;
  /** The fields that are asked for now. */
  fields: (state: State) => readonly FieldOf<NoInfer<Values>, NoInfer<Errors>>[];
  /** What the app itself can tell of a field: the text for what is wrong with it, empty when nothing is. */
  check: (prop: FieldOf<NoInfer<Values>, NoInfer<Errors>>, state: State) => string;
  /** What only the server can tell of a field that has something in it. */
  ask?: { [Name in FieldOf<NoInfer<Values>, NoInfer<Errors>>]?: (value: string) => Promise<string> };
  /** Fields that repeat another one, and are checked again with it. */
  repeats?: { [Name in FieldOf<NoInfer<Values>, NoInfer<Errors>>]?: FieldOf<NoInfer<Values>, NoInfer<Errors>> };
};

/** A form whose record is in the store: what its fields are, and what makes them good. `useForm` shows it. */
export function form<Values, Errors>(definition: Definition<Values, Errors>) {
  const { values, fields, tell, ask, repeats } = definition;
  type Field = FieldOf<Values, Errors>;

  /** Checks a field that the person has left. Gives whether it is good. */
  const check =
    (prop: Field): Thunk<Promise<boolean>> =>
    async (dispatch, getState) => {
      const value = values(getState())[prop];
      const error = definition.check(prop, getState());
      dispatch(tell({ prop, error }));
      const repetition = repeats?.[prop];
      if (repetition && values(getState())[repetition]) void dispatch(check(repetition));
      const question = ask?.[prop];
      if (error || !question || !value) return !error;

      const answer = await question(String(value));
      // It says nothing about what was typed since.
      if (values(getState())[prop] !== value) return false;
      dispatch(tell({ prop, error: answer }));
      return !answer;
    };

  return {
    ...definition,
    check,
    /** Sends the form once all its fields are good, else the screen shows the first one to mend. `more` is checked too. */
    submit: (steps: Task, ...more: Thunk<Promise<boolean>>[]): Task =>
      task(async (dispatch, getState) => {
        const checks = [...fields(getState()).map(check), ...more].map(isGood => dispatch(isGood));
        return (await dispatch(wait(Promise.all(checks)))).every(Boolean) ? dispatch(steps) : null;
      }),
  };
}

export type Form<Values, Errors> = ReturnType<typeof form<Values, Errors>>;
