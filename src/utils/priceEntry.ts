type Limits = { min?: number; max?: number; isWhole?: boolean };

const number = /^\s*[+-]?(\d+\.?\d*|\.\d+)\s*$/;

const cut = (text: string, isWhole?: boolean) => isWhole && text ? String(Math.trunc(parseFloat(text))) : text;

/** The amount while it is typed: held below the highest one, and anything but a number becomes the lowest one. */
export function typedPrice(text: string, { min, max, isWhole }: Limits) {
  if (!text) return '';
  if (!number.test(text)) return cut(String(min ?? ''), isWhole);
  return cut(max !== undefined && Number(text) > max ? String(max) : text, isWhole);
}

/** The amount once its field is left: within the limits, with two decimals. */
export function finishedPrice(price: string | number | undefined, { min, max, isWhole, canBeZero }: Limits & { canBeZero?: boolean }) {
  const text = String(price ?? '');
  const value = number.test(text) ? Number(text) : undefined;
  const isKept = value !== undefined && (value === 0 && canBeZero || min === undefined || value >= min);
  const kept = isKept ? Math.min(value, max ?? value) : min;
  return cut(kept?.toFixed(2) ?? '', isWhole);
}
