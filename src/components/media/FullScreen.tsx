import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { StatusBar } from '@/utils/platform/StatusBar';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type FullScreenProps = {
  /** Without it there is no button that closes. */
  onClose?: () => void;
  /** Takes the place of the content. */
  failure?: string | false;
  onRetry?: () => void;
  children: ReactNode;
};

/** The black ground of a video or a camera that takes all of the screen. */
export function FullScreen({ onClose, failure, onRetry, children }: FullScreenProps) {
  const { top, right } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {failure ? (
        <View style={styles.failed}>
          <Text role="alert" style={styles.text}>
            {failure}
          </Text>
          <Button kind="outline" title={labels.retry} onPress={onRetry} canRepeat />
        </View>
      ) : (
        children
      )}
      {onClose ? (
        <Touchable
          aria-label={labels.close}
          onPress={onClose}
          style={[styles.close, { top: top + space.m, right: right + space.m }]}
        >
          <Icon name="close" color={COLOR.WHITE} />
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
  text: { textAlign: 'center', color: COLOR.WHITE },
  close: {
    position: 'absolute',
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
});
