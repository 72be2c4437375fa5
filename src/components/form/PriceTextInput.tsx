import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { finishedPrice, typedPrice } from '@/utils/money/priceEntry';
import { LabelledInput } from './LabelledInput';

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
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  const finish = () => {
    const finished = finishedPrice(value, limits);
    const correct = () => {
      if (latest.current === value) onChange?.(finished);
    };
    // The button that sends the form may have ended the typing. It mustn't send another amount than the person has seen.
    if (value !== '' && Number(finished) === Number(value)) correct();
    else setTimeout(correct, 200);
  };
  return (
    <LabelledInput
      {...frame}
      prefix={currencySign}
      suffix={currencyCode}
      keyboardType="numeric"
      value={value}
      onChange={text => onChange?.(typedPrice(text, limits))}
      onBlur={finish}
    />
  );
}
