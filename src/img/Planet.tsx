import { Circle, Ellipse, G, Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

/** Its ring is a stave. */
export function Planet({ size = 160 }: { size?: number }) {
  return (
    <Drawing space={[160, 160]} height={size}>
      <G transform="rotate(-18 80 80)">
        <Circle cx={80} cy={80} r={44} fill={COLOR.LUMARIS_SECOND} />
        <Path
          d="M42 58C60 66 96 68 117 56A44 44 0 0 0 105 44C88 52 66 52 54 45A44 44 0 0 0 42 58Z"
          fill={COLOR.LUMARIS_THIRD}
          fillOpacity={0.7}
        />
        <Path d="M80 36A44 44 0 0 1 80 124A60 60 0 0 0 80 36Z" fill="#000" fillOpacity={0.12} />
        <Path
          d="M38 72C10 80 4 90 12 96C26 106 134 106 148 96C156 90 150 80 122 72"
          fill="none"
          stroke={COLOR.WHITE}
          strokeWidth={2}
        />
        <Path
          d="M37 78C22 83 17 88 23 92C36 99 124 99 137 92C143 88 138 83 123 78"
          fill="none"
          stroke={COLOR.WHITE}
          strokeWidth={2}
        />
        <Ellipse cx={50} cy={99} rx={5.5} ry={4} fill={COLOR.WHITE} transform="rotate(-20 50 99)" />
        <Path d="M54.5 97V80" stroke={COLOR.WHITE} strokeWidth={2} />
      </G>
    </Drawing>
  );
}
