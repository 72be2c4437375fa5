import { lazy, Suspense, use, useEffect, useState, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { loadSkia } from '@/utils/platform/skia';
import { Spinner } from '@/components/basics/Spinner';
import { Notice } from '@/components/screen/Notice';
import { PageShown } from '@/components/screen/PageShown';
import type { BoardCanvasProps } from './BoardCanvas';

/** The canvas, fetched with its drawing engine for the first board. It rests while its page is out of view. */
export function LazyCanvas(props: BoardCanvasProps) {
  const [{ Canvas }, setFetched] = useState(fetched);
  const retry = () => {
    fetched = fetchCanvas();
    setFetched(fetched);
  };

  // A browser keeps sixteen such canvases at most, and each takes the memory of several screens.
  const isShown = use(PageShown);
  const [isAwake, setAwake] = useState(isShown);
  if (isShown && !isAwake) setAwake(true);
  useEffect(() => {
    if (isShown) return;
    const timer = setTimeout(() => setAwake(false), SLIDE_TIME);
    return () => clearTimeout(timer);
  }, [isShown]);

  if (!isAwake) return null;
  return (
    <Suspense fallback={<Spinner size="large" color={COLOR.SYSTEM_GRAY} style={StyleSheet.absoluteFill} />}>
      <Canvas {...props} retry={retry} />
    </Suspense>
  );
}

/** A page that slides out is seen for so long. */
const SLIDE_TIME = 500;

type FetchedProps = BoardCanvasProps & { retry: () => void };

const FetchFailed = ({ retry }: FetchedProps) => (
  <Notice icon="error-outline" text={messages.unableToLoadContent} action={labels.retry} onPress={retry} />
);

const fetchCanvas = () => ({
  Canvas: lazy<ComponentType<FetchedProps>>(() =>
    loadSkia()
      .then(() => import('./BoardCanvas'))
      .then(
        ({ BoardCanvas }) => ({ default: BoardCanvas }),
        () => ({ default: FetchFailed }),
      ),
  ),
});

let fetched = fetchCanvas();
