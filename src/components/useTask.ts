import { useRef, useState } from 'react';
import type { Modal } from '@/reducers/slice';
import { useAppDispatch, type Thunk } from '@/store';
import type { ScreenRef } from './useFaults';

/** Runs the tasks of a form. `frame` is for its `Screen`, which shows how they end, or else the first field to mend. */
export function useTask(onSuccess: () => void, firstNotice: Modal | null = null) {
  const dispatch = useAppDispatch();
  const screen = useRef<ScreenRef>(null);
  const [result, setResult] = useState(firstNotice);

  return {
    run: async (task: Thunk<Promise<Modal | null>>) => {
      const end = await dispatch(task);
      if (end) setResult(end);
      else screen.current?.showFault();
    },
    frame: {
      ref: screen,
      modal: result ?? undefined,
      onModalOk: () => {
        setResult(null);
        if (result?.mode === 'success') onSuccess();
      },
    },
  };
}
