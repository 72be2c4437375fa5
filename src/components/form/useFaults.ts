import {
  createContext,
  use,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ComponentRef,
  type Ref,
} from 'react';
import type { View } from 'react-native';
import { space } from '@/constants/theme';
import type { KeyboardAwareScrollView } from '@/utils/platform/keyboard';

type Frame = ComponentRef<typeof View>;

/** `showFault` brings the first field with an error into view. */
export type ScreenRef = { showFault: () => void };

/** The fields of a screen that show an error. */
export const Faults = createContext<Set<Frame> | null>(null);

/** Gives a field the reference by which its screen finds it while it shows an error. */
export function useFault(error?: string) {
  const frame = useRef<Frame>(null);
  const faults = use(Faults);
  const hasError = Boolean(error);
  useEffect(() => {
    const field = frame.current;
    if (!faults || !field || !hasError) return;
    faults.add(field);
    return () => {
      faults.delete(field);
    };
  }, [faults, hasError]);
  return frame;
}

/** Lets a screen's owner use `ScreenRef`. `scroll` is what scrolls the fields. */
export function useFaults(ref?: Ref<ScreenRef>) {
  const scroll = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const [faults] = useState(() => new Set<Frame>());

  useImperativeHandle(ref, () => ({
    // The errors take their places first.
    showFault: () =>
      requestAnimationFrame(async () => {
        const content = scroll.current?.getInnerViewRef();
        if (!content || !faults.size) return;
        const tops = [...faults].map(
          field =>
            new Promise<number>(resolve =>
              field.measureLayout(
                content,
                (_, top) => resolve(top),
                () => resolve(Infinity),
              ),
            ),
        );
        scroll.current?.scrollTo({ y: Math.min(...(await Promise.all(tops))) - space.m });
      }),
  }));
  return { scroll, faults };
}
