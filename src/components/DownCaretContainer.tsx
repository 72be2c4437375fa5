import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { Icon } from './Icon';
import { controlStyles } from './LabelledField';

/** The look of a value that opens a chooser; stands inside the area that is pressed. */
export function DownCaretContainer({ children }: { children: ReactNode }) {
  return (
    <View style={controlStyles.control}>
      <View style={styles.content}>{children}</View>
      <Icon name="arrow-drop-down" color={COLOR.QUIET_TEXT} />
    </View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
