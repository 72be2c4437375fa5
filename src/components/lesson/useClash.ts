import { useEffect, useEffectEvent, useState } from 'react';
import { findClash, type Clash, type ClashQuestion } from '@/actions/lesson/clash';
import { useAppDispatch } from '@/store';

type Answer = { to: string; clash?: Clash | null };

/** Looks for something else that the user has at a time, anew for each other time. `ClashPanel` shows what it gives. */
export function useClash(question: ClashQuestion) {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer | null>(null);
  const asked = `${attempt} ${JSON.stringify(question)}`;

  const ask = useEffectEvent(() => dispatch(findClash(question)));
  useEffect(() => {
    let isLatest = true;
    void ask().then(clash => {
      if (isLatest) setAnswer({ to: asked, clash });
    });
    return () => {
      isLatest = false;
    };
  }, [asked]);

  const isChecking = answer?.to !== asked;
  return {
    isChecking,
    hasFailed: !isChecking && answer.clash === undefined,
    clash: isChecking ? null : answer.clash,
    check: () => setAttempt(attempt + 1),
  };
}
