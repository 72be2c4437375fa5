import { View } from 'react-native';
import { Touchable, type TouchableProps } from './Touchable';

/** An area that is a control only where it leads somewhere. */
export function MaybeTouchable({
  onPress,
  style,
  children,
  'aria-label': label,
}: Pick<TouchableProps, 'onPress' | 'style' | 'children' | 'aria-label'>) {
  return onPress ? (
    <Touchable aria-label={label} onPress={onPress} style={style}>
      {children}
    </Touchable>
  ) : (
    <View style={style}>{children}</View>
  );
}
