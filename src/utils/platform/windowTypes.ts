import type { ModalProps } from 'react-native';

export type WindowProps = Omit<ModalProps, 'visible' | 'supportedOrientations'> & {
  /** It turns with the phone, also where the screens stay upright. */
  canTurn?: boolean;
};
