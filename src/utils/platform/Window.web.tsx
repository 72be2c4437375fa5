import { useState } from 'react';
import { Modal } from 'react-native';
import { useOpener } from './useOpener';
import type { WindowProps } from './windowTypes';

/** A window over everything else, as long as it is drawn. Without a title it is called like the button that has opened it. */
export function Window({ canTurn: _, 'aria-label': label, ...modal }: WindowProps) {
  const opener = useOpener();
  const [name] = useState(() => nameOf(opener));
  return <Modal aria-label={label || name} {...modal} />;
}

/** Its texts and what its pictures mean, but no icons: they are signs of their own font, which nobody can read out. */
const nameOf = (opener: Element | null) =>
  opener instanceof HTMLButtonElement
    ? (opener.getAttribute('aria-label') ??
      Array.from(opener.querySelectorAll('[aria-label], [dir]'))
        .filter(part => !part.closest('[aria-hidden="true"]'))
        .map(part => part.getAttribute('aria-label') ?? part.textContent)
        .join(' '))
    : undefined;
