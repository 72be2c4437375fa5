import { basicForm } from '@/actions/account/registration';
import type { Task } from '@/actions/results';
import { useForm } from '@/components/form/useForm';
import type { RegistrationField } from '@/reducers/registration';
import { backTo } from '@/utils/navigation';

/** What the registration forms have in common. */
export function useRegistration(kind: typeof basicForm, register: () => Task) {
  const form = useForm(kind, register, () => backTo('loginScreen'));
  return {
    ...form,
    /** A field that is checked when something is chosen. A choice empties the `dependent` field. */
    choice: <Name extends RegistrationField>(prop: Name, dependent?: 'countryState' | 'teachAddress') => {
      const choice = form.choice(prop);
      return {
        ...choice,
        onChange: (chosen: (typeof form.values)[Name]) => {
          if (dependent) form.change(dependent, '');
          choice.onChange(chosen);
        },
      };
    },
    /** For the `Screen`. */
    frame: { ...form.frame, hasChanges: form.values.hasRegistrationChanged },
  };
}
