import { Circle, Path, Rect } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { INK } from './colors';
import { Drawing } from './Drawing';

export type PaymentMarkName = keyof typeof marks;

/** A sign for a way to pay. Its name stands beside it as text. */
export function PaymentMark({ method, size = 40 }: { method: PaymentMarkName; size?: number }) {
  const { color, glyph } = marks[method];
  return (
    <Drawing space={[40, 40]} height={size}>
      <Rect width={40} height={40} rx={10} fill={color} />
      {glyph}
    </Drawing>
  );
}

const line = {
  fill: 'none',
  stroke: COLOR.WHITE,
  strokeWidth: 2,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

const marks = {
  card: {
    color: INK,
    glyph: (
      <>
        <Rect x={9} y={12} width={22} height={16} rx={3} {...line} />
        <Path d="M9 17.5H31" {...line} strokeWidth={3} strokeLinecap="butt" />
        <Path d="M13 24H17" {...line} />
      </>
    ),
  },
  paypal: {
    color: '#2F4E8C',
    glyph: (
      <>
        <Path
          d="M27 14V12.5A2.5 2.5 0 0 0 24.5 10H12A3 3 0 0 0 9 13V26A4 4 0 0 0 13 30H28A3 3 0 0 0 31 27V17A3 3 0 0 0 28 14H12"
          {...line}
        />
        <Circle cx={25.5} cy={22} r={1.8} fill={COLOR.WHITE} />
      </>
    ),
  },
  alipay: {
    color: '#2272C8',
    glyph: (
      <>
        <Rect x={12} y={8} width={16} height={24} rx={3} {...line} />
        <Path d="M16.5 19.5L19.2 22.2L24 16.8M18.5 28H21.5" {...line} />
      </>
    ),
  },
  wechatpay: {
    color: '#1F8A4C',
    glyph: (
      <>
        <Path
          d="M20 9C27 9 31.5 13 31.5 18.5S27 28 20 28C18.6 28 17.3 27.8 16.1 27.5L11 30.5L12 25.7C9.8 23.9 8.5 21.4 8.5 18.5C8.5 13 13 9 20 9Z"
          {...line}
        />
        <Path d="M16.5 13.5L20 18L23.5 13.5M20 18V24M16.8 18.5H23.2M16.8 21.3H23.2" {...line} strokeWidth={1.7} />
      </>
    ),
  },
  bank: {
    color: '#6B5B4D',
    glyph: (
      <Path d="M9 16L20 9L31 16ZM12.5 19.5V26.5M17.5 19.5V26.5M22.5 19.5V26.5M27.5 19.5V26.5M9.5 30.5H30.5" {...line} />
    ),
  },
};
