import { Circle, G, Path } from 'react-native-svg';

type PersonProps = {
  /** The middle of the head, which is 26 wide at scale 1. */
  x: number;
  y: number;
  scale?: number;
  look: keyof typeof looks;
  top: string;
  /** Where the body is cut off, below the middle of the head. */
  foot?: number;
};

/** Somebody, head and shoulders. */
export function Person({ x, y, scale = 1, look, top, foot = 48 }: PersonProps) {
  const { skin, hair, behind, front } = looks[look];
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      {behind ? <Path d={behind} fill={hair} /> : null}
      <Path d={`M-26 ${foot}V48C-26 29-15 20 0 20S26 29 26 48V${foot}Z`} fill={top} />
      <Path d="M-5 8H5V19.5C5 26-5 26-5 19.5Z" fill={skin} />
      <Path d="M-5 13.5C-2 15.5 2 15.5 5 13.5V15.5C2 18-2 18-5 15.5Z" fill="#000" fillOpacity={0.12} />
      <Circle r={13} fill={skin} />
      <Path d={front} fill={hair} />
    </G>
  );
}

const looks = {
  short: {
    skin: '#F2C4A8',
    hair: '#4B2E2A',
    behind: undefined,
    front: 'M-13.5 2C-16-9-9-16 0-16C9-16 16-9 13.5 2C12.5-3 11-5.5 8.5-7C3-4.5-4-4.5-9-7C-11.5-5-12.5-3-13.5 2Z',
  },
  long: {
    skin: '#E0A582',
    hair: '#2E2326',
    behind: 'M0-16C-11-16-16-8-16 2C-16 10-17 17-19 22C-10 26 10 26 19 22C17 17 16 10 16 2C16-8 11-16 0-16Z',
    front: 'M-13.5 2C-15-9-9-16 0-16C9-16 15-9 13.5 2C12-4 8-7 3-10C-2-5-9-4-13.5 2Z',
  },
  bun: {
    skin: '#C98A63',
    hair: '#33211D',
    behind: 'M0-24A6.5 6.5 0 0 1 0-11A6.5 6.5 0 0 1 0-24Z',
    front: 'M-13.5 1C-15-9-9-15.5 0-15.5C9-15.5 15-9 13.5 1C12-6 6-8.5 0-8.5S-12-6-13.5 1Z',
  },
} as const;
