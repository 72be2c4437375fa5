import { useEffect } from 'react';
import { fieldUpdate, resetField, validateField, type RegistrationRole } from '@/actions/account/registration';
import type { Result } from '@/actions/results';
import { useFields } from '@/components/form/useFields';
import { useTask } from '@/components/form/useTask';
import type { RegistrationField } from '@/reducers/registration';
import { useAppDispatch, useAppSelector, type Thunk } from '@/store';
import { backTo } from '@/utils/navigation';

/** What the registration forms have in common. */
export function useRegistration(register: () => Thunk<Promise<Result | null>>, role?: RegistrationRole) {
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.registration);
  const unchecked = useFields(state => state.registration, fieldUpdate);
  const { run, frame } = useTask(() => backTo('loginScreen'));
  useEffect(
    () => () => {
      dispatch(resetField());
    },
    [dispatch],
  );

  const check = (prop: RegistrationField) => {
    void dispatch(validateField(prop, role));
  };
  return {
    form,
    unchecked,
    /** A text field, checked when the person leaves it. */
    field: <Prop extends RegistrationField>(prop: Prop) => ({ ...unchecked(prop), onBlur: () => check(prop) }),
    /** A field that is checked when something is chosen. A choice empties the `dependent` field. */
    choice: <Prop extends RegistrationField>(prop: Prop, dependent?: 'countryState' | 'teachAddress') => ({
      ...unchecked(prop),
      onChange: (chosen: (typeof form)[Prop]) => {
        unchecked(prop).onChange(chosen);
        if (dependent) unchecked(dependent).onChange('');
        check(prop);
      },
    }),
    submit: () => run(register()),
    /** For the `Screen`. */
    frame: { ...frame, hasChanges: form.hasRegistrationChanged },
  };
}
