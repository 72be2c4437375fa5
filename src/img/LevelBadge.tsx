import { Circle } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { DEEP_RED } from './colors';
import { Drawing } from './Drawing';
import { Numeral } from './Numeral';

type LevelBadgeProps = { /** 0 to 13. */ level: number; size?: number };

/** A user's level. The ring closes over the eight grades, again over the four diplomas, and the highest level turns to gold. */
export function LevelBadge({ level, size = 40 }: LevelBadgeProps) {
  const { parts, done, lit, unlit, disc, number } = look(level);
  return (
    <Drawing space={[48, 48]} height={size} label={fillIn(labels.levelFullN, level)}>
      <Ring parts={parts} count={parts} color={unlit} />
      <Ring parts={parts} count={done} color={lit} />
      <Circle cx={24} cy={24} r={15.5} fill={disc} />
      <Numeral value={level} x={24} y={24} height={14} color={number} />
    </Drawing>
  );
}

function look(level: number) {
  if (level > 12)
    return { parts: 1, done: 1, lit: DEEP_RED, unlit: DEEP_RED, disc: COLOR.LUMARIS_THIRD, number: DEEP_RED };
  if (level > 8)
    return {
      parts: 4,
      done: level - 8,
      lit: COLOR.LUMARIS_THIRD,
      unlit: '#F3E6CC',
      disc: DEEP_RED,
      number: COLOR.WHITE,
    };
  return {
    parts: 8,
    done: level,
    lit: COLOR.LUMARIS_RED,
    unlit: '#EBD3D5',
    disc: level ? COLOR.LUMARIS_RED : COLOR.WHITE,
    number: level ? COLOR.WHITE : COLOR.QUIET_TEXT,
  };
}

/** The first `count` of the parts that a ring is cut into, clockwise from the top. */
function Ring({ parts, count, color }: { parts: number; count: number; color: string }) {
  const radius = 20.5;
  const length = 2 * Math.PI * radius;
  const gap = parts > 1 ? 2.8 : 0;
  if (!count) return null;
  const pieces = Array.from({ length: count }, () => [length / parts - gap, gap]).flat();
  return (
    <Circle
      cx={24}
      cy={24}
      r={radius}
      fill="none"
      stroke={color}
      strokeWidth={4}
      strokeDasharray={parts > 1 ? [...pieces.slice(0, -1), length] : undefined}
      transform={`rotate(${(gap / 2 / length) * 360 - 90} 24 24)`}
    />
  );
}
