import { useEffect, useRef } from 'react';
import { fieldUpdate, resetField, updateRegistrationModalState, validateField, type RegistrationRole } from '@/actions/registration';
import type { ScreenRef } from '@/components/useFaults';
import { useFields } from '@/components/useFields';
import type { RegistrationField } from '@/reducers/registration';
import { useAppDispatch, useAppSelector, type Thunk } from '@/store';
import { backTo } from '@/utils/navigation';

/** What the registration forms have in common. `register` gives false when it found errors. */
export function useRegistration(register: () => Thunk<Promise<boolean>>, role?: RegistrationRole) {
  const dispatch = useAppDispatch();
  const screen = useRef<ScreenRef>(null);
  const form = useAppSelector(state => state.registration);
  const unchecked = useFields(state => state.registration, fieldUpdate);
  useEffect(() => () => { dispatch(resetField()); }, [dispatch]);

  const check = (prop: RegistrationField) => { void dispatch(validateField(prop, role)); };
  const { message, ...modal } = form.registrationModal;
  return {
    form,
    unchecked,
    /** A text field, checked when the person leaves it. */
    field: <Prop extends RegistrationField>(prop: Prop) => ({ ...unchecked(prop), onBlur: () => check(prop) }),
    /** A field that is checked when something is chosen. A choice empties the `dependent` field. */
    choice: <Prop extends RegistrationField>(prop: Prop, dependent?: 'countryState' | 'teachAddress') => ({
      ...unchecked(prop),
      onChange: (chosen: typeof form[Prop]) => {
        unchecked(prop).onChange(chosen);
        if (dependent) unchecked(dependent).onChange('');
        check(prop);
      },
    }),
    submit: async () => { if (!await dispatch(register())) screen.current?.showFault(); },
    /** For the `Screen`. */
    frame: {
      ref: screen,
      hasChanges: form.hasRegistrationChanged,
      modal: { ...modal, content: message },
      onModalOk: () => {
        if (modal.mode === 'success') backTo('loginScreen');
        else dispatch(updateRegistrationModalState({ prop: 'visible', value: false }));
      },
    },
  };
}
