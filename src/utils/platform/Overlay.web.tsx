import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import type { OverlayProps } from './overlayTypes';
import { useOpener } from './useOpener';

/** A window here, over those opened before it, which keeps the keyboard's focus inside and gives it back afterwards. */
export function Overlay({ isVisible, label, children }: OverlayProps) {
  return (
    <Modal aria-label={label} transparent visible={isVisible} animationType="fade">
      <Content>{children}</Content>
    </Modal>
  );
}

/** There only as long as the window is open. */
function Content({ children }: { children: ReactNode }) {
  useOpener();
  return <View style={styles.overlay}>{children}</View>;
}

const styles = StyleSheet.create({
  overlay: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 16, backgroundColor: COLOR.SHADE },
});
