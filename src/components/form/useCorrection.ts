import { useEffect, useRef } from 'react';

/**
 * For fields that put right what was typed once they are left: takes the value that should stand there. The button that
 * sends the form may have ended the typing, and it mustn't send another value than the person has seen. So only what reads
 * the same changes at once, and anything else a moment later, if nothing else has changed it meanwhile.
 */
export function useCorrection(value: string | number | undefined, change?: (corrected: string) => void) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return (corrected: string) => {
    if (corrected === value) return;
    if (value !== '' && Number(corrected) === Number(value)) change?.(corrected);
    else
      setTimeout(() => {
        if (latest.current === value) change?.(corrected);
      }, 200);
  };
}
