import { useEffect, useState } from 'react';
import { Modal } from 'react-native';
import type { WindowProps } from './windowTypes';

/** A window over everything else, as long as it is drawn. Afterwards the keyboard is where it was before. */
export function Window({ canTurn: _, ...modal }: WindowProps) {
  const [opener] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      if (opener instanceof HTMLElement) opener.focus();
    },
    [opener],
  );
  return <Modal {...modal} />;
}
