import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { HELD } from '@/actions/pages';
import { orNull, tellWhoAsks } from '@/actions/request';
import { useNews } from '@/components/screen/useNews';

/**
 * Brings page 1 of a list at once, the others when asked, and `HELD` when there may be news. It failed when it rejects or
 * gives false.
 */
export type LoadPage = (page: number) => Promise<unknown>;

/** `heldPage` is the last page that the list holds, for lists that are also begun anew from elsewhere. */
export function usePages(load: LoadPage, maxPage: number, heldPage = Infinity) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [page, setPage] = useState(1);
  const lastRequest = useRef(0);
  const isBeginning = useRef(false);
  // A list tells only once that its end is near, often while the answer that brought it there is still being taken in.
  const isEndNear = useRef(false);
  const limits = useRef({ maxPage, heldPage });
  useLayoutEffect(() => {
    limits.current = { maxPage, heldPage };
  });

  const bring = (wanted: number) => {
    const request = ++lastRequest.current;
    isEndNear.current = false;
    isBeginning.current = wanted === 1;
    return tellWhoAsks(load(wanted))
      .then(
        answer => answer !== false,
        () => false,
      )
      .then(isDone => {
        if (request !== lastRequest.current) return;
        isBeginning.current = false;
        const last = Math.min(wanted === HELD ? page : wanted, limits.current.heldPage);
        if (isDone && isEndNear.current && last < limits.current.maxPage) void ask(last + 1);
        else setState(isDone ? 'ready' : 'failed');
      });
  };
  const ask = (wanted: number): Promise<void> => {
    setPage(wanted);
    setState('loading');
    return bring(wanted);
  };

  const start = useEffectEvent(() => {
    bring(1);
  });
  useEffect(() => {
    start();
  }, []);

  const retry = () => ask(Math.min(page, heldPage + 1));
  useNews(() => {
    if (isBeginning.current) return;
    if (state === 'failed' && page === 1) {
      setState('loading');
      return bring(HELD);
    }
    if (state === 'failed') void retry();
    return load(HELD).catch(orNull);
  });

  return {
    state,
    /** The page asked for last. */
    page,
    refresh: () => ask(1),
    retry,
    loadNext: () => {
      const last = Math.min(page, heldPage);
      if (state === 'loading') isEndNear.current = true;
      else if (state === 'ready' && last < maxPage) ask(last + 1);
    },
  };
}
