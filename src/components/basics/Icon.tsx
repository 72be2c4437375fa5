import { lazy, Suspense } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import type CommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { COLOR } from '@/constants/theme';
import { loadPart } from '@/utils/loadPart';

type MaterialName = keyof typeof MaterialIcons.glyphMap;
type CommunityName = keyof typeof CommunityIcons.glyphMap;
export type IconName = MaterialName | CommunityName;
type IconProps = { name: IconName; size?: number; color?: string; style?: StyleProp<TextStyle> };

/** A glyph of the Material icons or, where they lack it, of the community's larger set. The control around it carries the name. */
export function Icon({ name, size = 24, color = COLOR.BLACK, style }: IconProps) {
  const rest = { size, color, style, 'aria-hidden': true };
  if (name in MaterialIcons.glyphMap) return <MaterialIcons {...rest} name={name as MaterialName} />;
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <LargerSet {...rest} name={name as CommunityName} />
    </Suspense>
  );
}

const LargerSet = lazy(() => loadPart(() => import('@expo/vector-icons/MaterialCommunityIcons')));
