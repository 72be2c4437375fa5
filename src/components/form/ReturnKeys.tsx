import { createContext, use, useEffect, useState, type ComponentRef, type ReactNode } from 'react';
import type { TextInput } from 'react-native';

type Input = ComponentRef<typeof TextInput>;

/** The text fields of a form in the order in which they stand, and what follows on the last. */
type Way = { order: Input[]; add: (input: Input) => () => void; onSubmit?: () => void };
const WayContext = createContext<Way | null>(null);

/** Leads the return key through the text fields inside, from the top down. In the last one it sends the form. */
export function ReturnKeys({ onSubmit, children }: { onSubmit?: () => void; children?: ReactNode }) {
  const [order, setOrder] = useState<Input[]>([]);
  const [{ add, stop }] = useState(() => createRegister(setOrder));
  useEffect(() => stop, [stop]);
  return <WayContext value={{ order, add, onSubmit }}>{children}</WayContext>;
}

function createRegister(tell: (order: Input[]) => void) {
  const inputs = new Set<Input>();
  let frame = 0;

  const sort = async () => {
    const measure = (input: Input) =>
      new Promise<{ input: Input; x: number; y: number }>(resolve =>
        input.measureInWindow((x, y) => resolve({ input, x, y })),
      );
    const places = await Promise.all([...inputs].map(measure));
    places.sort((one, other) => one.y - other.y || one.x - other.x);
    tell(places.map(({ input }) => input));
  };
  // Fields come and go together. They are looked at once, when they have their places.
  const sortSoon = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(() => void sort());
  };
  return {
    add: (input: Input) => {
      inputs.add(input);
      sortSoon();
      return () => {
        inputs.delete(input);
        sortSoon();
      };
    },
    stop: () => cancelAnimationFrame(frame),
  };
}

/** What a text field gives to its `TextInput`. With several lines it needs the key for itself. */
export function useReturnKey(isMultiline: boolean) {
  const way = use(WayContext);
  const [input, setInput] = useState<Input | null>(null);
  const add = way?.add;
  useEffect(() => (add && input ? add(input) : undefined), [add, input]);
  if (!way || !input || isMultiline) return { ref: setInput };

  const next = way.order[way.order.indexOf(input) + 1];
  return {
    ref: setInput,
    returnKeyType: next ? 'next' : way.onSubmit ? 'go' : 'done',
    submitBehavior: next ? 'submit' : 'blurAndSubmit',
    onSubmitEditing: () => (next ? next.focus() : way.onSubmit?.()),
  } as const;
}
