import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import { Picture } from '@/components/media/Picture';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

type PickedPictureProps = {
  uri: string;
  aspectRatio: number;
  /** What a touch on the picture does. */
  label: string;
  onPress: () => void;
  onRemove?: () => void;
  /** Lies over the middle of the picture. */
  children?: ReactNode;
};

/** The photo or video that a form holds, mostly with a button that removes it. */
export function PickedPicture({ uri, aspectRatio, label, onPress, onRemove, children }: PickedPictureProps) {
  return (
    <View style={[styles.frame, { aspectRatio }]}>
      <Touchable aria-label={label} onPress={onPress} style={styles.picture}>
        <Picture uri={uri} fallback={null} style={StyleSheet.absoluteFill} />
        {children}
      </Touchable>
      {onRemove ? (
        <TouchableOpacityDebounce onPress={onRemove} style={styles.corner}>
          <View style={styles.remove}>
            <Icon name="close" size={18} color={COLOR.WHITE} />
            <Text kind="small" style={styles.text}>
              {labels.remove}
            </Text>
          </View>
        </TouchableOpacityDebounce>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    width: '100%',
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', top: space.xs, right: space.s, minHeight: TOUCH_SIZE, justifyContent: 'center' },
  remove: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
    paddingLeft: space.s,
    paddingRight: space.m - 4,
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
  text: { color: COLOR.WHITE, fontWeight: '600' },
});
