import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';

type FigureProps = {
  /** A glyph, or a drawing 40 high. */
  picture: IconName | (ReactNode & object);
  label: string;
  /** 0 counts as unknown. */
  value?: number | string | null;
  onPress?: () => void;
  /** What a press is for, in the corner of the picture. */
  sign?: IconName;
};

/** One of the figures below a profile's name, on a dark ground. */
export function Figure({ picture, label, value, onPress, sign }: FigureProps) {
  return (
    <MaybeTouchable onPress={onPress} style={styles.column}>
      <View aria-hidden style={styles.picture}>
        {typeof picture === 'string' ? <Icon name={picture} size={32} color={COLOR.WHITE} /> : picture}
        {sign && onPress ? (
          <View style={styles.sign}>
            <Icon name={sign} size={14} color={COLOR.WHITE} />
          </View>
        ) : null}
      </View>
      <Text kind="caption" style={styles.label}>
        {label}
      </Text>
      <Text style={styles.value}>{value || '-'}</Text>
    </MaybeTouchable>
  );
}

const styles = StyleSheet.create({
  column: { minWidth: TOUCH_SIZE, flexShrink: 1, alignItems: 'center', paddingVertical: space.s },
  picture: { height: 40, justifyContent: 'center' },
  sign: {
    position: 'absolute',
    right: -6,
    bottom: 0,
    padding: 1,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.BLACK,
  },
  label: { textAlign: 'center', color: COLOR.SYSTEM_LIGHT_GRAY },
  value: { textAlign: 'center', color: COLOR.WHITE },
});
