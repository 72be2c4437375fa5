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

/** The fields of a page that show an error. */
export const Faults = createContext<Set<Frame> | null>(null);

/** What each page of a screen does to show its first fault. */
export const FaultyPages = createContext<Set<() => void> | null>(null);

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

/** Lets a screen's owner use `ScreenRef`. */
export function useScreenFaults(ref?: Ref<ScreenRef>) {
  const [pages] = useState(() => new Set<() => void>());
  useImperativeHandle(ref, () => ({ showFault: () => pages.forEach(show => show()) }));
  return pages;
}

/** `scroll` is what scrolls the fields of the page. One that opens with errors begins at the first. */
export function usePageFaults() {
  const scroll = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const [faults] = useState(() => new Set<Frame>());
  const pages = use(FaultyPages);

  useEffect(() => {
    const show = () => {
      // The errors take their places first.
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
      });
    };
    if (faults.size) show();
    pages?.add(show);
    return () => {
      pages?.delete(show);
    };
  }, [pages, faults]);
  return { scroll, faults };
}
