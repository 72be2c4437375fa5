import { useImperativeHandle, useState, type Ref } from 'react';

export type Opening = { open: () => void; close: () => void };

/** A window is opened by its owner's reference, or by `isVisible`, whose owner then also closes it. */
export type OpeningProps = { ref?: Ref<Opening>; isVisible?: boolean; onClose?: () => void };

export function useOpening({ ref, isVisible, onClose }: OpeningProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => {
    setOpen(false);
    onClose?.();
  };
  useImperativeHandle(ref, () => ({ open: () => setOpen(true), close }));
  return { isOpen: isVisible ?? isOpen, close };
}
