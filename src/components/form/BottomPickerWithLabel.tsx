import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Button } from '@/components/basics/Button';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import { Modal } from '@/components/window/Modal';
import { PickerControl } from './PickerControl';
import type { Opening } from '@/components/window/useOpening';
import { Wheel } from './Wheel';

type BottomPickerWithLabelProps<Value extends string | number> = LabelledFieldProps & {
  options: readonly Value[];
  value: Value;
  onChange: (value: Value) => void;
};

/** A field whose value is chosen on a wheel. No screen has one: a `PickerWithLabel` takes fewer steps. */
export function BottomPickerWithLabel<Value extends string | number>({
  options,
  value,
  onChange,
  ...frame
}: BottomPickerWithLabelProps<Value>) {
  const sheet = useRef<Opening>(null);
  const [index, setIndex] = useState(0);
  const open = () => {
    setIndex(Math.max(0, options.indexOf(value)));
    sheet.current?.open();
  };

  return (
    <LabelledField {...frame}>
      <PickerControl label={frame.label} text={value} hasError={Boolean(frame.error)} onPress={open} />
      <Modal ref={sheet} kind="sheet" title={frame.label} canScroll={false}>
        {close => (
          <View style={styles.sheet}>
            <View style={styles.wheel}>
              <Wheel label={frame.label} items={options} index={index} onChange={setIndex} />
            </View>
            <Button
              title={labels.confirm}
              onPress={() => {
                close();
                onChange(options[index]);
              }}
              canRepeat
            />
            <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
          </View>
        )}
      </Modal>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: space.m, gap: space.s },
  wheel: { flexDirection: 'row' },
});
