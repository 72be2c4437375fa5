import { useEffect, useRef, type KeyboardEvent, type ReactNode } from 'react';
import { leave } from './call';
import { Icon } from './Icon';
import { Named } from './Named';
import { texts } from './start';
import { dispatch } from './store';

/** What lies over the call takes the keyboard, and Escape closes it. */
export function useWindow(close: () => void) {
  const ref = useRef<HTMLDivElement>(null);
  useEffect(() => ref.current?.focus(), []);
  const onKeyDown = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') close();
  };
  return { ref, tabIndex: -1, onKeyDown };
}

/** A window over the call. The sign in its corner closes it. */
export function Dialog({ close, children }: { close: () => void; children: ReactNode }) {
  // With the toolbox goes what the app shows over the page, which would hide the window on a turned phone.
  useEffect(() => {
    const show = (visible: boolean) => dispatch({ type: 'SET_TOOLBOX_VISIBLE', visible });
    show(false);
    return () => show(true);
  }, []);
  return (
    <div className="dialog-ground">
      <div className="dialog" role="dialog" aria-modal="true" {...useWindow(close)}>
        <button className="close" aria-label={texts.close} onClick={close}>
          <Icon name="close" />
        </button>
        {children}
      </div>
    </div>
  );
}

type ConfirmDialogProps = {
  /** May have parts in <b>bold</b>. */
  text: string;
  /** Stands in the text as {0}. */
  name?: string;
  okText?: string;
  cancelText?: string;
  hideCancelButton?: boolean;
  onSubmit: () => void;
  onCancel: () => void;
};

export const ConfirmDialog = ({
  text,
  name = '',
  okText = texts.yes,
  cancelText = texts.no,
  hideCancelButton = false,
  onSubmit,
  onCancel,
}: ConfirmDialogProps) => (
  <Dialog close={onCancel}>
    <p>
      {text.split(/<\/?b>/i).map((part, place) => {
        const words = <Named key={place} text={part} name={name} />;
        return place % 2 ? <b key={place}>{words}</b> : words;
      })}
    </p>
    <div className="answers">
      {hideCancelButton ? null : <button onClick={onCancel}>{cancelText}</button>}
      <button className="main" onClick={onSubmit}>
        {okText}
      </button>
    </div>
  </Dialog>
);

/** While the room waits for its host, one can only leave. */
export const WaitForOwnerDialog = ({ text, room }: { text: string; room: string }) => (
  <ConfirmDialog text={text} name={room} okText={texts.exitRoom} hideCancelButton onSubmit={leave} onCancel={leave} />
);
