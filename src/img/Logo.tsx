import { G, Path } from '@/utils/platform/svg';
import { COLOR } from '@/constants/theme';
import { getLanguage, type Language } from '@/i18n/language';
import { Drawing } from './Drawing';
import { CHINESE_NAME, MARK, NAME } from './logoPaths';

type LogoProps = {
  /** The height. The mark alone and the mark above its name are square. */
  size?: number;
  /** The name under the mark, or after it for bars. */
  withName?: boolean | 'beside';
  color?: string;
  /** How the name is written, where that isn't the user's language. */
  language?: Language;
};

/** The mark, alone or with its name. */
export function Logo({ size = 48, withName = false, color = COLOR.LUMARIS_RED, language = getLanguage() }: LogoProps) {
  const mark = <Path d={MARK} fill={color} />;
  if (!withName)
    return (
      <Drawing space={[48, 48]} height={size}>
        {mark}
      </Drawing>
    );

  const nameWidth = CHINESE_NAME[language] ? 192 : 131.5;
  const name = <Name color={color} language={language} />;
  return withName === 'beside' ? (
    <Drawing space={[62 + nameWidth, 48]} height={size} label="LUMARIS">
      {mark}
      <G transform="translate(58 14)">{name}</G>
    </Drawing>
  ) : (
    <Drawing space={[200, 200]} height={size} label="LUMARIS">
      <G transform="translate(46 18) scale(2.25)">{mark}</G>
      <G transform={`translate(${100 - nameWidth / 2} 152)`}>{name}</G>
    </Drawing>
  );
}

function Name({ color, language }: { color: string; language: Language }) {
  const chinese = CHINESE_NAME[language];
  return (
    <>
      <Path
        transform="translate(1.5 0)"
        d={NAME}
        fill="none"
        stroke={color}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      {chinese ? (
        <Path
          transform="translate(141.5 -1.4) scale(0.26)"
          d={chinese}
          fill={color}
          stroke={color}
          strokeWidth={1}
          strokeLinejoin="round"
        />
      ) : null}
    </>
  );
}
