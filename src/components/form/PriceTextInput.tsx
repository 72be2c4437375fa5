import { useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { finishedPrice, hasThousands, typedPrice } from '@/utils/money/priceEntry';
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
  /** With its commas, as long as it is this amount. */
  const [typed, setTyped] = useState({ text: '', value: '' });
  const change = (text: string) => {
    const read = typedPrice(text, limits);
    const isKept = hasThousands(text) && Number(read) === Number(typedPrice(text, { isWhole }));
    setTyped({ text: isKept ? text : read, value: read });
    onChange?.(read);
  };
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  const finish = () => {
    setTyped({ text: '', value: '' });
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
      value={typed.value === value ? typed.text : value}
      onChange={change}
      onBlur={finish}
    />
  );
}
