import { View } from 'react-native';
import { Circle, G, Path, Rect, Svg, Text } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { ROSE } from './colors';
import { introScenes } from './introScenes';
import { Numeral } from './Numeral';

const steps = {
  learning: () => [
    { text: labels.searchTeacher, scene: introScenes.teachers },
    { text: labels.bookLesson, scene: introScenes.booking },
    { text: labels.enterLesson, scene: introScenes.learnerCall },
    { text: labels.myCerts, scene: introScenes.certificate },
  ],
  teaching: () => [
    { text: labels.tProfile, scene: introScenes.profile },
    { text: labels.cLesson, scene: introScenes.slots },
    { text: labels.startLesson, scene: introScenes.teacherCall },
    { text: labels.myWallet, scene: introScenes.wallet },
  ],
};

/** How the app is used, in four steps. Fills its place and stays whole. */
export function IntroPicture({ purpose }: { purpose: keyof typeof steps }) {
  const shown = steps[purpose]();
  return (
    <View
      accessible
      role="img"
      aria-label={shown.map(({ text }) => text).join(', ')}
      style={{ width: '100%', flex: 1 }}
    >
      <Svg width="100%" height="100%" viewBox="0 0 360 540">
        {shown.map(({ text, scene }, place) => {
          const isLeft = place % 2 === 0;
          return (
            <G key={place} transform={`translate(0 ${12 + place * 132})`}>
              <G transform={`translate(${isLeft ? 16 : 194} 0)`}>
                <Rect width={150} height={112} rx={16} fill={ROSE} />
                {scene}
              </G>
              <G transform={`translate(${isLeft ? 269 : 91} 0)`}>
                {place < 3 ? (
                  <Path
                    d={`M0 98C0 126 ${isLeft ? -178 : 178} 112 ${isLeft ? -178 : 178} 144`}
                    fill="none"
                    stroke="#E3BBBD"
                    strokeWidth={3}
                    strokeDasharray="0.1 8"
                    strokeLinecap="round"
                  />
                ) : null}
                <Circle cy={40} r={16} fill={COLOR.LUMARIS_RED} />
                <Numeral value={place + 1} x={0} y={40} height={14} color={COLOR.WHITE} />
                <Text
                  y={82}
                  textAnchor="middle"
                  fontFamily="sans-serif"
                  fontSize={17}
                  fontWeight="600"
                  fill={COLOR.BLACK}
                >
                  {text}
                </Text>
              </G>
            </G>
          );
        })}
      </Svg>
    </View>
  );
}
