import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from '@/img/Drawing';
import { glyphs } from '@/img/glyphs';

type FontName = keyof typeof MaterialIcons.glyphMap;
type DrawnName = keyof typeof glyphs;
export type IconName = FontName | DrawnName;
type IconProps = { name: IconName; size?: number; color?: string; style?: StyleProp<TextStyle> };

const isDrawn = (name: IconName): name is DrawnName => name in glyphs;

/** A glyph of the Material icons or, where they lack it, of `img/glyphs`. The control around it carries the name. */
export function Icon({ name, size = 24, color = COLOR.BLACK, style }: IconProps) {
  if (!isDrawn(name)) return <MaterialIcons name={name} size={size} color={color} style={style} aria-hidden />;
  return (
    <View style={style as StyleProp<ViewStyle>}>
      <Drawing space={[24, 24]} height={size}>
        <Path d={glyphs[name]} fill={color} />
      </Drawing>
    </View>
  );
}

/** Without their font the first icons would appear late. */
export const loadIcons = () => MaterialIcons.loadFont();
