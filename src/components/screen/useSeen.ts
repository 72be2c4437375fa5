import { useEffect } from 'react';
import { haveSeen, type Deed } from '@/actions/tries';
import { useAppDispatch } from '@/store';
import { useIsInSight } from './useIsInSight';

/** For lists in which somebody looks up whether a try with an uncertain end has worked. */
export function useSeen(kind: Deed['kind'], ids: Deed['which'][]) {
  const dispatch = useAppDispatch();
  const isInSight = useIsInSight();
  useEffect(() => {
    if (isInSight && ids.length) void dispatch(haveSeen(kind, ids));
  }, [dispatch, kind, ids, isInSight]);
}
