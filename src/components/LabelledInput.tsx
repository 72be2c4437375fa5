import { useEffect, useRef, useState, type ComponentRef, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { COLOR, fontSize, INPUT, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { getCopiedText } from '@/utils/platform/clipboard';
import { font } from '@/utils/platform/font';
import { Icon } from './Icon';
import { controlStyles, LabelledField, type LabelledFieldProps } from './LabelledField';
import { Text } from './Text';
import { Touchable } from './Touchable';

type LabelledInputProps = LabelledFieldProps & Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'onBlur' | 'secureTextEntry' | 'multiline' | 'editable'> & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  /** Zero shows as an empty field. */
  value?: string | number;
  onChange?: (value: string) => void;
  onBlur?: () => void;
  isSecret?: boolean;
  isMultiline?: boolean;
  isReadOnly?: boolean;
  /** Offers to add the text of the clipboard; for links and codes that come from elsewhere. */
  canPaste?: boolean;
  canClear?: boolean;
  /** Shows how many of the `maxLength` characters are used. */
  hasCounter?: boolean;
  /** Fixed texts before and after the value. */
  prefix?: string;
  suffix?: string;
};

/** The text field of every form. Without a label its placeholder names it. */
export function LabelledInput({
  label, isRequired, error, style,
  value, onChange, onBlur, onFocus, isSecret, isMultiline = false, isReadOnly = false, canPaste, canClear, hasCounter, prefix, suffix, numberOfLines = 4, ...rest
}: LabelledInputProps) {
  const [isFocused, setFocused] = useState(false);
  const text = value ? String(value) : '';

  // The clipboard answers later; what was typed meanwhile stays.
  const latest = useRef({ text, onChange, onBlur });
  useEffect(() => { latest.current = { text, onChange, onBlur }; });
  const paste = async () => {
    try {
      const copied = await getCopiedText();
      latest.current.onChange?.(latest.current.text + copied);
      latest.current.onBlur?.();
    } catch {
      console.warn('The clipboard could not be read.');
    }
  };

  return (
    <LabelledField label={label} isRequired={isRequired} error={error} style={style}>
      <View style={[controlStyles.control, isMultiline && styles.tall, error ? controlStyles.wrong : null, isFocused && controlStyles.focused]}>
        {prefix ? <Text style={styles.fixed}>{prefix}</Text> : null}
        <TextInput
          autoCapitalize="none"
          autoCorrect={false}
          underlineColorAndroid="transparent"
          placeholderTextColor={COLOR.QUIET_TEXT}
          aria-label={label || rest.placeholder}
          {...rest}
          value={text}
          onChangeText={onChange}
          onFocus={event => { setFocused(true); onFocus?.(event); }}
          onBlur={() => { setFocused(false); onBlur?.(); }}
          secureTextEntry={isSecret}
          multiline={isMultiline}
          editable={!isReadOnly}
          style={[font, styles.input, isMultiline && { minHeight: numberOfLines * LINE, textAlignVertical: 'top' }]}
        />
        {suffix ? <Text style={styles.fixed}>{suffix}</Text> : null}
        {canClear && text ? <Touchable aria-label={labels.clear} onPress={() => onChange?.('')} style={styles.control}><Icon name="close" size={20} color={COLOR.QUIET_TEXT} /></Touchable> : null}
        {canPaste ? <Touchable aria-label={labels.paste} onPress={paste} style={styles.control}><Icon name="content-paste" size={20} color={INPUT.EDIT_BLUE} /></Touchable> : null}
      </View>
      {hasCounter && rest.maxLength ? <Text kind="caption" style={styles.counter}>{text.length}/{rest.maxLength}</Text> : null}
    </LabelledField>
  );
}

const LINE = 23;

const styles = StyleSheet.create({
  tall: { alignItems: 'flex-start', paddingVertical: space.s },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: fontSize.body, color: COLOR.BLACK, outlineWidth: 0 },
  fixed: { color: COLOR.QUIET_TEXT, marginHorizontal: space.xs },
  control: { width: TOUCH_SIZE, height: TOUCH_SIZE, marginRight: -space.s, alignItems: 'center', justifyContent: 'center' },
  counter: { alignSelf: 'flex-end' },
});
