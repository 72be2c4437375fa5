import { useRef, type ComponentRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * Lets the keyboard's return key go through the text fields of a form, numbered by their place, and finish it in the
 * last: `<LabelledInput {...order(1)} />`. Numbers may be left out.
 */
export function useFieldOrder(last: number, finish: () => void) {
  const inputs = useRef<(ComponentRef<typeof TextInput> | null)[]>([]);
  return (place: number) =>
    ({
      ref: (input: ComponentRef<typeof TextInput> | null) => {
        inputs.current[place] = input;
      },
      returnKeyType: place === last ? 'go' : 'next',
      submitBehavior: place === last ? 'blurAndSubmit' : 'submit',
      onSubmitEditing: () => {
        if (place === last) finish();
        else
          inputs.current
            .slice(place + 1)
            .find(Boolean)
            ?.focus();
      },
    }) as const;
}
