import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { getLanguage } from '@/i18n/language';
import { Drawing } from '@/img/Drawing';
import { Path } from '@/utils/platform/svg';

/** VELMORA in lines 3 thick, their middles 142.6 long and 20 high. */
const NAME =
  'M0 0l8.2 20L16.4 0M34 0H23v20h11M23 10h9.5M41 0v20h10.5M58 20V0l8.5 12.5L75 0v20M82 10a10 10 0 1 0 20 0a10 10 0 1 0-20 0M109 20V0h6.8a5.6 5.6 0 0 1 0 11.2H109m6.8 0 6 8.8M126.2 20l8.2-20 8.2 20m-13.4-6.5h10.4';
const chineseNames = { en: null, 'zh-CN': '维莫拉考级', 'zh-TW': '維莫拉考級' };

/** The exam board's name, white for dark grounds. In Chinese it is written both ways. */
export function ExamBoardLogo({ height = 22 }: { height?: number }) {
  const chineseName = chineseNames[getLanguage()];
  return (
    <View accessible role="img" aria-label={chineseName ?? 'VELMORA'} style={styles.logo}>
      <Drawing space={[146, 24]} height={height}>
        <Path
          transform="translate(1.7 2)"
          d={NAME}
          fill="none"
          stroke={COLOR.WHITE}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Drawing>
      {chineseName ? (
        <Text kind="strong" allowFontScaling={false} style={styles.chinese}>
          {chineseName}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', gap: space.s },
  chinese: { color: COLOR.WHITE, letterSpacing: 6, marginRight: -6 },
});
