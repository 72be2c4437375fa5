import type { ReactNode } from 'react';
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { INK, ROSE } from './colors';
import { Drawing } from './Drawing';
import { Person } from './Person';

type PeoplePictureProps = { kind: keyof typeof scenes; size?: number };

/** A round picture of the people one can be or meet here. */
export function PeoplePicture({ kind, size = 130 }: PeoplePictureProps) {
  return (
    <Drawing space={[96, 96]} height={size} isRound>
      <Rect width={96} height={96} fill={ROSE} />
      {scenes[kind]}
    </Drawing>
  );
}

/** Reaches the lower edge from every head. */
const foot = 80;

const scenes = {
  student: (
    <>
      <Person x={48} y={36} look="short" top={COLOR.LUMARIS_THIRD} foot={foot} />
      <Path
        d="M48 69C41 64 32 63.5 23 65V88C32 86.5 41 87 48 91.5C55 87 64 86.5 73 88V65C64 63.5 55 64 48 69Z"
        fill={COLOR.LUMARIS_RED}
      />
      <Path
        d="M48 66C41.5 61.5 34 61 26 62V84C34 83 41.5 83.5 48 88C54.5 83.5 62 83 70 84V62C62 61 54.5 61.5 48 66Z"
        fill={COLOR.WHITE}
      />
      <Path d="M48 66V88" stroke="#E5C9CA" strokeWidth={1.2} />
      <Path
        d="M30.5 67.5C35 67 39.5 67.5 43.5 69.5M30.5 72.5C35 72 39.5 72.5 43.5 74.5M30.5 77.5C35 77 39.5 77.5 43.5 79.5M65.5 67.5C61 67 56.5 67.5 52.5 69.5M65.5 72.5C61 72 56.5 72.5 52.5 74.5M65.5 77.5C61 77 56.5 77.5 52.5 79.5"
        fill="none"
        stroke="#E0A5A8"
        strokeWidth={1.5}
        strokeLinecap="round"
      />
    </>
  ),
  teacher: (
    <>
      <Rect x={40} y={19} width={44} height={34} rx={3} fill={COLOR.WHITE} />
      <Path d="M44 27H80M44 32H80M44 37H80M44 42H80M44 47H80" stroke="#E9CFD0" />
      <Path d="M65.3 44.3V31.5M75.3 39.3V26.5" stroke={COLOR.LUMARIS_RED} strokeWidth={1.3} strokeLinecap="round" />
      <Ellipse cx={62.5} cy={44.5} rx={3.1} ry={2.4} fill={COLOR.LUMARIS_RED} transform="rotate(-20 62.5 44.5)" />
      <Ellipse cx={72.5} cy={39.5} rx={3.1} ry={2.4} fill={COLOR.LUMARIS_RED} transform="rotate(-20 72.5 39.5)" />
      <Person x={36} y={46} look="long" top={COLOR.LUMARIS_RED} foot={foot} />
      <Path d="M68.5 78L74 50" stroke="#6B4A3A" strokeWidth={1.8} strokeLinecap="round" />
      <Path d="M58 100C59 91 62 86 67.5 82" fill="none" stroke={COLOR.LUMARIS_RED} strokeWidth={10} />
      <Circle cx={68.5} cy={79.5} r={5.2} fill="#E0A582" />
    </>
  ),
  support: (
    <>
      <Person x={48} y={42} look="bun" top={COLOR.LUMARIS_RED} foot={foot} />
      <Path d="M33.5 42C33.5 22 62.5 22 62.5 42" fill="none" stroke={INK} strokeWidth={3} />
      <Path d="M62.5 46C62.5 53 58 55.5 52 55.5" fill="none" stroke={INK} strokeWidth={2} strokeLinecap="round" />
      <Rect x={30} y={37} width={6.5} height={12} rx={3} fill={INK} />
      <Rect x={60} y={37} width={6.5} height={12} rx={3} fill={INK} />
    </>
  ),
  team: (
    <>
      <Person x={24} y={40} scale={0.85} look="long" top={COLOR.LUMARIS_THIRD} foot={foot} />
      <Person x={72} y={40} scale={0.85} look="bun" top={COLOR.LUMARIS_SECOND} foot={foot} />
      <Person x={48} y={50} look="short" top={COLOR.LUMARIS_RED} foot={foot} />
    </>
  ),
} satisfies Record<string, ReactNode>;
