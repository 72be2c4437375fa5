import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { DEEP_RED, INK, ROSE } from './colors';
import { Person } from './Person';

const PALE = '#EADADB';

/** Scenes of the app's use, each in a space of 150 by 112. */
export const introScenes = {
  teachers: (
    <>
      <Portrait x={14} y={24} scale={0.8} look="short" top={COLOR.LUMARIS_THIRD} />
      <Portrait x={92} y={24} scale={0.8} look="bun" top={COLOR.LUMARIS_SECOND} />
      <Portrait x={47} y={12} scale={1} look="long" top={COLOR.LUMARIS_RED} />
      <Circle cx={112} cy={80} r={12} fill={COLOR.WHITE} fillOpacity={0.5} stroke={INK} strokeWidth={4} />
      <Path d="M121.5 89.5L130 98" stroke={INK} strokeWidth={7} strokeLinecap="round" />
    </>
  ),
  profile: (
    <>
      <Rect x={18} y={14} width={114} height={84} rx={8} fill={COLOR.WHITE} />
      <Rect x={26} y={22} width={44} height={52} rx={5} fill={PALE} />
      <Person x={48} y={41} scale={0.69} look="long" top={COLOR.LUMARIS_RED} />
      <Path d="M80 29H120" stroke={INK} strokeWidth={5} strokeLinecap="round" />
      <Path d="M80 41H112M80 51H118M80 61H104" stroke={PALE} strokeWidth={4} strokeLinecap="round" />
      <Stars x={30} y={86} />
      <Rect x={86} y={72} width={36} height={18} rx={4} fill={COLOR.LUMARIS_RED} />
      <Path d="M101 76.5L108 81L101 85.5Z" fill={COLOR.WHITE} stroke={COLOR.WHITE} strokeLinejoin="round" />
    </>
  ),
  booking: <Calendar marked={[9]} />,
  slots: <Calendar marked={[2, 4, 9, 11, 16, 18]} />,
  learnerCall: <Call look="long" top={COLOR.LUMARIS_RED} />,
  teacherCall: <Call look="short" top={COLOR.LUMARIS_THIRD} />,
  certificate: (
    <>
      <Rect x={22} y={14} width={106} height={80} rx={4} fill={COLOR.WHITE} />
      <Rect x={28} y={20} width={94} height={68} rx={2} fill="none" stroke={COLOR.LUMARIS_THIRD} strokeWidth={1.5} />
      <Path d="M52 33H98" stroke={COLOR.LUMARIS_RED} strokeWidth={5} strokeLinecap="round" />
      <Path d="M42 46H108M50 55H100M40 76H70" stroke={PALE} strokeWidth={3.5} strokeLinecap="round" />
      <Path d="M94 78V102L101.5 96.5L109 102V78Z" fill={DEEP_RED} />
      <Circle cx={101.5} cy={74} r={13} fill={COLOR.LUMARIS_THIRD} />
      <Circle cx={101.5} cy={74} r={8.5} fill={COLOR.LUMARIS_RED} />
      <Path
        d="M97.8 74L100.6 76.8L105.5 71.5"
        fill="none"
        stroke={COLOR.WHITE}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
  wallet: (
    <>
      <Circle cx={62} cy={30} r={13} fill={COLOR.LUMARIS_THIRD} />
      <Circle cx={62} cy={30} r={9} fill="none" stroke={COLOR.WHITE} strokeWidth={1.5} />
      <Circle cx={90} cy={24} r={13} fill={COLOR.LUMARIS_THIRD} />
      <Circle cx={90} cy={24} r={9} fill="none" stroke={COLOR.WHITE} strokeWidth={1.5} />
      <Rect x={30} y={40} width={90} height={58} rx={8} fill={COLOR.LUMARIS_RED} />
      <Path d="M30 53H120" stroke={DEEP_RED} strokeWidth={2} />
      <Path d="M120 64H101A10 10 0 0 0 101 84H120Z" fill={DEEP_RED} />
      <Circle cx={102} cy={74} r={3.5} fill={COLOR.LUMARIS_THIRD} />
    </>
  ),
};

type Look = Pick<Parameters<typeof Person>[0], 'look' | 'top'>;

/** A card with a picture and stars, 56 by 78 at scale 1. */
function Portrait({ x, y, scale, ...who }: Look & { x: number; y: number; scale: number }) {
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      <Rect width={56} height={78} rx={7} fill={COLOR.WHITE} stroke={ROSE} strokeWidth={2} />
      <Rect x={5} y={5} width={46} height={52} rx={4} fill={PALE} />
      <Person x={28} y={24.5} scale={0.68} {...who} />
      <Stars x={10} y={67} />
    </G>
  );
}

function Stars({ x, y }: { x: number; y: number }) {
  return [0, 1, 2, 3, 4].map(place => (
    <Path
      key={place}
      transform={`translate(${x + place * 9} ${y}) scale(0.85)`}
      d="M0-5L1.5-1.7L5-1.4L2.3 1L3.1 4.5L0 2.6L-3.1 4.5L-2.3 1L-5-1.4L-1.5-1.7Z"
      fill={COLOR.LUMARIS_THIRD}
    />
  ));
}

/** Three weeks, some of whose days are marked. */
function Calendar({ marked }: { marked: number[] }) {
  return (
    <>
      <Rect x={25} y={18} width={100} height={80} rx={8} fill={COLOR.WHITE} />
      <Path d="M25 38V26A8 8 0 0 1 33 18H117A8 8 0 0 1 125 26V38Z" fill={COLOR.LUMARIS_RED} />
      <Path d="M48 12V23M102 12V23" stroke={INK} strokeWidth={4} strokeLinecap="round" />
      {Array.from({ length: 21 }, (_, day) => {
        const x = 36 + (day % 7) * 13;
        const y = 51 + Math.floor(day / 7) * 17;
        return marked.includes(day) ? (
          <G key={day} transform={`translate(${x} ${y})`}>
            <Circle r={7.5} fill={COLOR.LUMARIS_RED} />
            <Path
              d="M-3.2 0L-.8 2.4L3.4-2.2"
              fill="none"
              stroke={COLOR.WHITE}
              strokeWidth={2}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </G>
        ) : (
          <Circle key={day} cx={x} cy={y} r={3} fill={PALE} />
        );
      })}
    </>
  );
}

/** Music on a shared board, somebody's marks on it, and the one at the other end. */
function Call(who: Look) {
  return (
    <>
      <Rect x={11} y={14} width={128} height={86} rx={9} fill={INK} />
      <Rect x={17} y={20} width={116} height={74} rx={4} fill={COLOR.WHITE} />
      {[34, 66].map(y => (
        <Path
          key={y}
          d={`M23 ${y}H127M23 ${y + 4.5}H127M23 ${y + 9}H127M23 ${y + 13.5}H127M23 ${y + 18}H127`}
          stroke="#D9D0D2"
        />
      ))}
      {[
        [32, 47.5],
        [46, 43],
        [60, 38.5, 'down'],
        [74, 43],
        [34, 75],
        [50, 79.5],
        [66, 75],
        [82, 70.5, 'down'],
        [98, 75],
        [114, 79.5],
      ].map(([x, y, stem]) => (
        <G key={`${x} ${y}`} transform={`translate(${x} ${y})`}>
          <Ellipse rx={3} ry={2.3} transform="rotate(-20)" fill={INK} />
          <Path d={stem ? 'M-2.6.5V13' : 'M2.6-.5V-13'} stroke={INK} strokeWidth={1.2} />
        </G>
      ))}
      <Ellipse cx={75} cy={70} rx={17} ry={14} fill="none" stroke={COLOR.LUMARIS_RED} strokeWidth={2.5} />
      <Rect x={91} y={23} width={39} height={38} rx={4} fill={PALE} stroke={COLOR.WHITE} strokeWidth={2} />
      <Person x={110.5} y={36.5} scale={0.51} {...who} />
    </>
  );
}
