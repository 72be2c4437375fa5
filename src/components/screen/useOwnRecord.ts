import { useEffect } from 'react';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useAppDispatch } from '@/store';

/**
 * For a scene that alone holds a record in the store: `reset` puts it back when the scene closes, and when it opens, as an
 * answer may have come after the last one had closed.
 */
export function useOwnRecord(reset: () => UnknownAction) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const forget = () => void dispatch(reset());
    forget();
    return forget;
  }, [dispatch, reset]);
}
