import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Button } from './Button';
import { Icon } from './Icon';
import { controlStyles, LabelledField, type LabelledFieldProps } from './LabelledField';
import { Modal } from './Modal';
import { Text } from './Text';
import { Touchable } from './Touchable';
import type { Opening } from './useOpening';
import { Wheel } from './Wheel';

type BottomPickerWithLabelProps<Value extends string | number> = LabelledFieldProps & {
  options: readonly Value[];
  value: Value;
  onChange: (value: Value) => void;
};

/** A field whose value is chosen on a wheel. */
export function BottomPickerWithLabel<Value extends string | number>({ options, value, onChange, ...frame }: BottomPickerWithLabelProps<Value>) {
  const sheet = useRef<Opening>(null);
  const [index, setIndex] = useState(0);
  const open = () => {
    setIndex(Math.max(0, options.indexOf(value)));
    sheet.current?.open();
  };

  return (
    <LabelledField {...frame}>
      <Touchable aria-label={[frame.label, value].filter(Boolean).join(', ')} onPress={open} style={[controlStyles.control, frame.error ? controlStyles.wrong : null]}>
        <Text style={styles.text}>{value}</Text>
        <Icon name="unfold-more" size={20} color={COLOR.QUIET_TEXT} />
      </Touchable>
      <Modal ref={sheet} kind="sheet" title={frame.label} canScroll={false}>
        {close => (
          <View style={styles.sheet}>
            <View style={styles.wheel}><Wheel label={frame.label} items={options} index={index} onChange={setIndex} /></View>
            <Button title={labels.confirm} onPress={() => { close(); onChange(options[index]); }} canRepeat />
            <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
          </View>
        )}
      </Modal>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  sheet: { paddingHorizontal: space.m, gap: space.s },
  wheel: { flexDirection: 'row' },
});
