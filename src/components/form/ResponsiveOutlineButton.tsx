import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, INPUT, radius, space } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type ResponsiveOutlineButtonProps = { title: string; isSelected: boolean; onPress: () => void; children?: ReactNode };

/** An answer that can be chosen, alone or with others. No screen shows it: a `CheckList` has the answers of profiles. */
export function ResponsiveOutlineButton({ title, isSelected, onPress, children }: ResponsiveOutlineButtonProps) {
  return (
    <Touchable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={title}
      onPress={onPress}
      style={[styles.box, isSelected && styles.selected]}
    >
      <View style={styles.text}>
        <Text style={isSelected && styles.selectedText}>{title}</Text>
      </View>
      {children}
      {isSelected ? <Icon name="check" size={20} color={COLOR.WHITE} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 48,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_GRAY,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  selected: { borderColor: INPUT.EDIT_BLUE, backgroundColor: INPUT.EDIT_BLUE },
  text: { flexShrink: 1 },
  selectedText: { color: COLOR.WHITE },
});
