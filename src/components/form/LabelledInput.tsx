import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { COLOR, fontSize, INPUT, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { getCopiedText } from '@/utils/platform/clipboard';
import { font } from '@/utils/platform/font';
import { Icon, type IconName } from '@/components/basics/Icon';
import { controlStyles, LabelledField, type LabelledFieldProps } from './LabelledField';
import { useReturnKey } from './ReturnKeys';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type LabelledInputProps = LabelledFieldProps &
  Omit<
    TextInputProps,
    'value' | 'onChange' | 'onChangeText' | 'onBlur' | 'secureTextEntry' | 'multiline' | 'editable'
  > & {
    /** Zero shows as an empty field. */
    value?: string | number | null;
    onChange?: (value: string) => void;
    onBlur?: () => void;
    /** Hides what is typed until the person asks to see it. */
    isSecret?: boolean;
    isMultiline?: boolean;
    /** Beyond these a text of several lines scrolls. */
    maxLines?: number;
    isReadOnly?: boolean;
    /** In smaller letters. */
    isSmall?: boolean;
    /** Offers to add the text of the clipboard; for links and codes that come from elsewhere. */
    canPaste?: boolean;
    canClear?: boolean;
    /** Shows how many of the `maxLength` characters are used. A number is a limit that longer texts may pass. */
    hasCounter?: boolean | number;
    icon?: IconName;
    /** Fixed texts before and after the value. */
    prefix?: string;
    suffix?: string;
  };

/** The text field of every form. Without a label its placeholder names it. */
export function LabelledInput({
  label,
  isRequired,
  hint,
  error,
  style,
  value,
  onChange,
  onBlur,
  onFocus,
  isSecret = false,
  isMultiline = false,
  isReadOnly = false,
  isSmall = false,
  canPaste,
  canClear,
  hasCounter,
  icon,
  prefix,
  suffix,
  numberOfLines = 4,
  maxLines = Infinity,
  ...rest
}: LabelledInputProps) {
  const [isFocused, setFocused] = useState(false);
  const returnKey = useReturnKey(isMultiline);
  const [isInSight, setInSight] = useState(!isSecret);
  const text = value ? String(value) : '';

  // Blanks around a text come from pasting and from keyboards. While it is typed they show, but only in a password do
  // they count.
  const [typed, setTyped] = useState('');
  const lastTyped = useRef('');
  const keepsBlanks = isSecret || isMultiline;
  const change = (entered: string) => {
    setTyped(entered);
    lastTyped.current = entered;
    onChange?.(keepsBlanks ? entered : entered.trim());
  };
  const limit = hasCounter === true ? rest.maxLength : hasCounter;
  const isDigits = rest.keyboardType === 'number-pad';

  // The clipboard answers later; what was typed meanwhile stays.
  const latest = useRef({ text, change, onBlur });
  useEffect(() => {
    latest.current = { text, change, onBlur };
  });
  const add = (copied: string) => {
    const { text, change } = latest.current;
    // A blank at the end parts it from what is pasted, also where the press on the button has ended the typing.
    change((lastTyped.current.trim() === text ? lastTyped.current : text) + copied);
    setTyped('');
    latest.current.onBlur?.();
  };
  const paste = () =>
    getCopiedText()
      .then(add)
      .catch(() => console.warn('The clipboard could not be read.'));

  return (
    <LabelledField label={label} isRequired={isRequired} hint={hint} error={error} style={style}>
      <View
        style={[
          controlStyles.control,
          isMultiline && styles.tall,
          error ? controlStyles.wrong : null,
          isFocused && controlStyles.focused,
        ]}
      >
        {icon ? <Icon name={icon} size={20} color={COLOR.QUIET_TEXT} style={styles.icon} /> : null}
        {prefix ? <Text style={styles.fixed}>{prefix}</Text> : null}
        <TextInput
          autoCapitalize="none"
          autoCorrect={false}
          underlineColorAndroid="transparent"
          placeholderTextColor={COLOR.QUIET_TEXT}
          aria-label={label || rest.placeholder}
          aria-required={isRequired}
          aria-invalid={Boolean(error)}
          accessibilityHint={hint}
          {...returnKey}
          {...rest}
          value={!keepsBlanks && typed.trim() === text ? typed : text}
          // Numbers are often copied in groups, such as 51 824 753 556 or 063-000: only their digits count.
          maxLength={isDigits ? undefined : rest.maxLength}
          onChangeText={isDigits ? entered => change(entered.replace(/\D/g, '').slice(0, rest.maxLength)) : change}
          onFocus={event => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={() => {
            setFocused(false);
            setTyped('');
            onBlur?.();
          }}
          secureTextEntry={!isInSight}
          multiline={isMultiline}
          editable={!isReadOnly}
          style={[
            font,
            styles.input,
            isSmall && styles.small,
            isMultiline && [styles.lines, { minHeight: numberOfLines * LINE, maxHeight: maxLines * LINE }],
          ]}
        />
        {suffix ? <Text style={styles.fixed}>{suffix}</Text> : null}
        {isSecret ? (
          <FieldButton
            icon={isInSight ? 'visibility-off' : 'visibility'}
            name={isInSight ? labels.hidePassword : labels.showPassword}
            onPress={() => setInSight(!isInSight)}
          />
        ) : null}
        {canClear && text ? <FieldButton icon="close" name={labels.clear} onPress={() => change('')} /> : null}
        {canPaste ? <FieldButton icon="content-paste" name={labels.paste} onPress={paste} /> : null}
      </View>
      {limit ? (
        <Text kind="caption" style={[styles.counter, text.length > limit && styles.beyond]}>
          {text.length}/{limit}
        </Text>
      ) : null}
    </LabelledField>
  );
}

function FieldButton({ icon, name, onPress }: { icon: IconName; name: string; onPress: () => void }) {
  return (
    <Touchable aria-label={name} onPress={onPress} style={styles.button}>
      <Icon name={icon} size={20} color={COLOR.QUIET_TEXT} />
    </Touchable>
  );
}

const LINE = 23;

const styles = StyleSheet.create({
  // The first line stands where that of a single one does.
  tall: { alignItems: 'flex-start', paddingVertical: (INPUT.HEIGHT - LINE) / 2 - 1 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    fontSize: fontSize.body,
    color: COLOR.BLACK,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  small: { fontSize: fontSize.small },
  // In browsers too it grows with its text.
  lines: { lineHeight: LINE, textAlignVertical: 'top', fieldSizing: 'content' } as object,
  fixed: { color: COLOR.QUIET_TEXT, marginHorizontal: space.xs },
  icon: { marginRight: space.s },
  button: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    marginRight: -space.s,
    alignItems: 'center',
    justifyContent: 'center',
  },
  counter: { alignSelf: 'flex-end' },
  beyond: { color: COLOR.ERROR_TEXT },
});
