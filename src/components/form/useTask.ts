import { useRef, useState } from 'react';
import type { Result, Task } from '@/actions/results';
import { useAppDispatch } from '@/store';
import { alert } from '@/utils/platform/alert';
import type { ScreenRef } from './useFaults';

/**
 * Runs tasks, one at a time. `frame` is for the `Screen`, which shows how they end, or else the first field to mend.
 * `onDone` follows on a result after which there is nothing left to try again.
 */
export function useTask(onDone: () => void = () => {}, firstNotice: Result | null = null) {
  const dispatch = useAppDispatch();
  const screen = useRef<ScreenRef>(null);
  const [result, setResult] = useState(firstNotice);
  const [isRunning, setRunning] = useState(false);
  // The second of two quick presses may come before anything shows that the first one counts.
  const isBusy = useRef(false);

  return {
    isRunning,
    run: async (task: Task) => {
      if (isBusy.current) return;
      isBusy.current = true;
      setRunning(true);
      const end = await dispatch(task).finally(() => {
        isBusy.current = false;
        setRunning(false);
      });
      if (!end) screen.current?.showFault();
      else if (screen.current) setResult(end);
      // Gone meanwhile: a payment may end long after the person has come back from it.
      else alert(end.title, end.content);
      return end;
    },
    frame: {
      ref: screen,
      result,
      onResultClose: () => {
        setResult(null);
        if (result?.mode === 'error') screen.current?.showFault();
        else if (result && !result.canRepeat) (result.onClose ?? onDone)();
      },
    },
  };
}
