import { useEffect } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import type { Modal } from '@/reducers/slice';
import { Overlay } from '@/utils/platform/Overlay';
import { Button } from './Button';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';

type AlertModalProps = {
  isVisible: boolean;
  mode?: Modal['mode'];
  title?: string;
  content?: string;
  okText?: string;
  onOk?: () => void;
  /** With a text there is a second button. */
  cancelText?: string;
  onCancel?: () => void;
  /** The texts can be selected and copied. */
  isSelectable?: boolean;
};

const looks = {
  alert: { icon: 'priority-high', color: '#B45F00' },
  success: { icon: 'check', color: COLOR.SUCCESS_TEXT },
  error: { icon: 'close', color: COLOR.ERROR_TEXT },
} satisfies Record<Modal['mode'], { icon: IconName; color: string }>;

/** A result or a question over the screen. It stays until its owner hides it. */
export function AlertModal({ isVisible, mode = 'alert', title, content, okText = labels.ok, onOk, cancelText, onCancel, isSelectable = false }: AlertModalProps) {
  useEffect(() => { if (isVisible) Keyboard.dismiss(); }, [isVisible]);
  const { icon, color } = looks[mode];

  return (
    <Overlay isVisible={isVisible}>
      <View role="alertdialog" aria-label={title || content} style={styles.card}>
        <ScrollView alwaysBounceVertical={false} style={styles.texts} contentContainerStyle={styles.content}>
          <Animated.View entering={ZoomIn.springify().delay(80)} style={[styles.sign, { backgroundColor: color }]}>
            <Icon name={icon} size={32} color={COLOR.WHITE} />
          </Animated.View>
          {title ? <Text kind="subtitle" role="heading" aria-level={1} selectable={isSelectable} style={styles.text}>{title}</Text> : null}
          {content ? <Text selectable={isSelectable} style={styles.text}>{content}</Text> : null}
        </ScrollView>
        <Button title={okText} onPress={onOk} canRepeat />
        {cancelText ? <Button kind="plain" title={cancelText} onPress={onCancel} canRepeat /> : null}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 340, maxHeight: '100%', padding: space.l, gap: space.s, borderRadius: radius.l, backgroundColor: COLOR.WHITE },
  texts: { flexGrow: 0, marginBottom: space.s },
  content: { alignItems: 'center', gap: space.s },
  sign: { width: 56, height: 56, marginBottom: space.xs, borderRadius: radius.round, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
