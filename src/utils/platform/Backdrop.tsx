import { Pressable, StyleSheet } from 'react-native';
import type { BackdropProps } from './backdropTypes';

/** What lies behind a window. */
export const Backdrop = ({ label, onPress }: BackdropProps) => (
  <Pressable
    role="button"
    tabIndex={-1}
    aria-label={label}
    aria-hidden={!onPress}
    disabled={!onPress}
    style={StyleSheet.absoluteFill}
    onPress={onPress}
  />
);
