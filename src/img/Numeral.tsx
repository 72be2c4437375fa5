import { G, Path } from 'react-native-svg';

type NumeralProps = { value: number; /** The middle. */ x: number; y: number; height: number; color: string };

/** A whole number in the lettering of the name. */
export function Numeral({ value, x, y, height, color }: NumeralProps) {
  const digits = Array.from(String(value), Number);
  const width = (digit: number) => (digit === 1 ? 3 : 6);
  const end = (count: number) => digits.slice(0, count).reduce((sum, digit) => sum + width(digit) + GAP, 0);
  const scale = height / 10;
  return (
    <G transform={`translate(${x - ((end(digits.length) - GAP) / 2) * scale} ${y - height / 2}) scale(${scale})`}>
      {digits.map((digit, place) => (
        <Path
          key={place}
          transform={`translate(${end(place)} 0)`}
          d={shapes[digit]}
          fill="none"
          stroke={color}
          strokeWidth={1.7}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </G>
  );
}

const GAP = 2.6;

const shapes = [
  'M3 0a3 3 0 0 1 3 3v4a3 3 0 0 1-6 0V3a3 3 0 0 1 3-3Z',
  'M.3 1.9 2.7 0v10',
  'M.2 2.7A2.9 2.8 0 0 1 5.9 2.9C5.9 5.2 1.2 7.6.1 10H6',
  'M.4 1.3A2.7 2.4 0 1 1 2.7 4.6A2.9 2.7 0 1 1 .1 8.3',
  'M4.6 10V0L0 7.1h6.2',
  'M5.4 0H1.1L.6 4.3A3 3.05 0 1 1 .1 8.5',
  'M4.7 0C1.8 1.5.1 4.2.1 7A2.95 2.95 0 1 0 .3 5.8',
  'M0 0h6L2 10',
  'M3 0a2.5 2.3 0 0 1 0 4.6a2.5 2.3 0 0 1 0-4.6ZM3 4.6a2.95 2.7 0 0 1 0 5.4a2.95 2.7 0 0 1 0-5.4Z',
  'M1.3 10C4.2 8.5 5.9 5.8 5.9 3A2.95 2.95 0 1 0 5.7 4.2',
];
