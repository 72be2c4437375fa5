import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { finishedPrice, hasThousands, typedPrice } from '@/utils/money/priceEntry';
import { LabelledInput } from './LabelledInput';
import { useCorrection } from './useCorrection';

type PriceTextInputProps = {
  label?: string;
  /** Shown before the amount. */
  currencySign?: string;
  /** Shown after it. */
  currencyCode?: string;
  value?: string | number;
  onChange?: (value: string) => void;
  error?: string;
  min?: number;
  max?: number;
  /** Zero stands although it is below `min`. */
  canBeZero?: boolean;
  isWhole?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** An amount of money, held within its limits. */
export function PriceTextInput({
  currencySign,
  currencyCode,
  value,
  onChange,
  min,
  max,
  canBeZero,
  isWhole,
  ...frame
}: PriceTextInputProps) {
  const limits = { min, max, canBeZero, isWhole };
  /** With its commas, as long as it is this amount. */
  const [typed, setTyped] = useState({ text: '', value: '' });
  const change = (text: string) => {
    const read = typedPrice(text, limits);
    const isKept = hasThousands(text) && Number(read) === Number(typedPrice(text, { isWhole }));
    setTyped({ text: isKept ? text : read, value: read });
    onChange?.(read);
  };
  const correct = useCorrection(value, onChange);
  return (
    <LabelledInput
      {...frame}
      prefix={currencySign}
      suffix={currencyCode}
      keyboardType="numeric"
      value={typed.value === value ? typed.text : value}
      onChange={change}
      onBlur={() => {
        setTyped({ text: '', value: '' });
        correct(finishedPrice(value, limits));
      }}
    />
  );
}
