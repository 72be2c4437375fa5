import { Circle, G, Path, Rect } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

const SUIT = '#F4F1F2';
const SHADE = '#CFC8CC';

/** Floats in space with a cable that is plugged in nowhere, or with a trumpet. */
export function Astronaut({ holds, size = 120 }: { holds: 'cable' | 'trumpet'; size?: number }) {
  return (
    <Drawing space={[128, 128]} height={size}>
      <Rect x={37} y={52} width={54} height={42} rx={12} fill={SHADE} />
      <Path d="M56 92L48 110M72 92L82 107" stroke={SUIT} strokeWidth={16} strokeLinecap="round" />
      <Path
        d="M47.5 112L44.5 118M83.5 109L88.5 114.5"
        stroke={COLOR.LUMARIS_RED}
        strokeWidth={16}
        strokeLinecap="round"
      />
      <Path
        d="M49 64L28 76L20 62"
        fill="none"
        stroke={SUIT}
        strokeWidth={13}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M79 64L100 58L107 44"
        fill="none"
        stroke={SUIT}
        strokeWidth={13}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Rect x={43} y={52} width={42} height={46} rx={14} fill={SUIT} />
      <Path d="M43 86H85" stroke={SHADE} strokeWidth={3} />
      <Rect x={53} y={67} width={22} height={12} rx={3} fill={SHADE} />
      <Circle cx={59} cy={73} r={2.5} fill={COLOR.LUMARIS_RED} />
      <Path d="M65 73H71" stroke={SUIT} strokeWidth={2} strokeLinecap="round" />
      <Circle cx={64} cy={36} r={25} fill={SUIT} />
      <Rect x={45} y={23} width={38} height={27} rx={13} fill="#2B2F45" />
      <Path d="M52 36C52 31 55 29 59 29" fill="none" stroke="#8FA0D0" strokeWidth={3} strokeLinecap="round" />
      {holds === 'cable' ? <Cable /> : <Trumpet />}
      <Circle cx={19} cy={59} r={8} fill={COLOR.LUMARIS_RED} />
      <Circle cx={108} cy={41} r={8} fill={COLOR.LUMARIS_RED} />
    </Drawing>
  );
}

const Cable = () => (
  <>
    <Path
      d="M21 22C28 36 12 42 19 59C25 78 8 88 12 106"
      fill="none"
      stroke={COLOR.LUMARIS_THIRD}
      strokeWidth={3}
      strokeLinecap="round"
    />
    <G transform="rotate(-14 20 16)">
      <Path d="M16.5 9V4M23.5 9V4" stroke={SHADE} strokeWidth={2.5} strokeLinecap="round" />
      <Path d="M12.5 9H27.5V15C27.5 19 24 22 20 22S12.5 19 12.5 15Z" fill={COLOR.LUMARIS_RED} />
    </G>
  </>
);

const Trumpet = () => (
  <G transform="translate(90 36) rotate(-24)">
    <Path
      d="M0 0H30M12 0H21A3.5 3.5 0 0 1 21 7H12A3.5 3.5 0 0 1 12 0Z"
      fill="none"
      stroke={COLOR.LUMARIS_THIRD}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <Path d="M27 1.25C32 2 34 5 35.5 8V-8C34-5 32-2 27-1.25Z" fill={COLOR.LUMARIS_THIRD} />
    <Path d="M0-2V2" stroke={COLOR.LUMARIS_THIRD} strokeWidth={3} strokeLinecap="round" />
  </G>
);
