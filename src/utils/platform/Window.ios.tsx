import { createContext, use, useEffect, useState } from 'react';
import { Modal, useWindowDimensions } from 'react-native';
import { isTablet } from './device';
import type { WindowProps } from './windowTypes';

/** Shows the windows over one screen or one other window; the first stands there, the others wait. */
type Queue = (() => void)[];

const QueueHere = createContext<Queue>([]);

/**
 * A window over everything else, as long as it is drawn. An iPhone drops a second one over the same screen, and any that
 * comes while another is leaving. So they take turns; only what is opened from within a window stands on top of it.
 */
export function Window({ canTurn = false, children, ...modal }: WindowProps) {
  const queue = use(QueueHere);
  const [inside] = useState<Queue>(() => []);
  const [hasTurn, setTurn] = useState(false);
  const { width, height } = useWindowDimensions();
  const leavingTime = modal.animationType === 'none' ? 50 : 500;

  useEffect(() => {
    const show = () => setTurn(true);
    queue.push(show);
    if (queue[0] === show) show();
    return () => {
      setTimeout(() => {
        queue.splice(queue.indexOf(show), 1);
        queue[0]?.();
      }, leavingTime);
    };
  }, [queue, leavingTime]);

  if (!hasTurn) return null;
  // A window that may turn takes the whole app with it.
  const orientations = canTurn
    ? (['portrait', 'landscape'] as const)
    : ([width > height ? 'landscape' : 'portrait'] as const);
  return (
    <Modal {...modal} supportedOrientations={isTablet() ? undefined : [...orientations]}>
      <QueueHere value={inside}>{children}</QueueHere>
    </Modal>
  );
}
