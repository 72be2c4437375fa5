import { StyleSheet, Text as NativeText, type TextProps as NativeTextProps } from 'react-native';
import { COLOR, fontSize, INPUT } from '@/constants/theme';
import { getLanguage } from '@/i18n/language';
import { font } from '@/utils/platform/font';

export type TextKind = keyof typeof styles;
export type TextProps = NativeTextProps & { kind?: TextKind };

/** Every text of the app; `kind` gives its size, weight and colour. */
export function Text({ kind = 'body', style, ...rest }: TextProps) {
  return <NativeText {...rest} style={[font, styles[kind], style, getLanguage() !== 'en' && upright]} />;
}

/** Chinese type isn't slanted. */
const upright = { fontStyle: 'normal' } as const;

const styles = StyleSheet.create({
  display: { fontSize: fontSize.display, lineHeight: 38, fontWeight: '600', color: COLOR.BLACK, textAlign: 'center' },
  title: { fontSize: fontSize.title, lineHeight: 30, fontWeight: '600', color: COLOR.BLACK },
  subtitle: { fontSize: fontSize.subtitle, lineHeight: 26, fontWeight: '600', color: COLOR.BLACK },
  body: { fontSize: fontSize.body, lineHeight: 23, color: COLOR.BLACK },
  strong: { fontSize: fontSize.body, lineHeight: 23, fontWeight: '600', color: COLOR.BLACK },
  small: { fontSize: fontSize.small, lineHeight: 20, color: COLOR.BLACK },
  /** Secondary texts. */
  note: { fontSize: fontSize.small, lineHeight: 20, color: COLOR.QUIET_TEXT },
  caption: { fontSize: fontSize.caption, lineHeight: 16, color: COLOR.QUIET_TEXT },
  error: { fontSize: fontSize.small, lineHeight: 20, color: COLOR.ERROR_TEXT },
  link: { fontSize: fontSize.body, lineHeight: 23, color: INPUT.EDIT_BLUE, textDecorationLine: 'underline' },
});
