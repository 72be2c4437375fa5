import { Modal } from 'react-native';
import type { WindowProps } from './windowTypes';

/** A window over everything else, as long as it is drawn. */
export const Window = ({ canTurn: _, ...modal }: WindowProps) => (
  <Modal statusBarTranslucent navigationBarTranslucent {...modal} />
);
