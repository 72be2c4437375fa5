import type { ReactNode } from 'react';
import '@/utils/platform/presses';
import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** An area that dims while it is pressed; every press counts. */
export function Touchable({ style, ...rest }: TouchableProps) {
  return <Pressable role="button" {...rest} style={({ pressed }) => [style, pressed && styles.pressed]} />;
}

const styles = StyleSheet.create({ pressed: { opacity: 0.55 } });
