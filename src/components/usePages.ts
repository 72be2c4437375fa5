import { useEffect, useEffectEvent, useRef, useState } from 'react';

/** Brings page 1 of a list at once and the others when asked. It failed when it rejects or gives false. */
export type LoadPage = (page: number) => Promise<unknown>;

/** `heldPage` is the last page that the list holds, for lists that are also begun anew from elsewhere. */
export function usePages(load: LoadPage, maxPage: number, heldPage = Infinity) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [page, setPage] = useState(1);
  const lastRequest = useRef(0);

  const bring = (wanted: number) => {
    const request = ++lastRequest.current;
    return load(wanted).then(answer => answer !== false, () => false).then(isDone => {
      if (request === lastRequest.current) setState(isDone ? 'ready' : 'failed');
    });
  };
  const ask = (wanted: number) => {
    setPage(wanted);
    setState('loading');
    return bring(wanted);
  };

  const start = useEffectEvent(() => { bring(1); });
  useEffect(() => { start(); }, []);

  return {
    state,
    /** The page asked for last. */
    page,
    refresh: () => ask(1),
    retry: () => ask(Math.min(page, heldPage + 1)),
    loadNext: () => {
      const last = Math.min(page, heldPage);
      if (state === 'ready' && last < maxPage) ask(last + 1);
    },
  };
}
