import { useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo, Animated, Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { Result } from '@/actions/results';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { AlertSign } from '@/img/AlertSign';
import { Overlay } from '@/utils/platform/Overlay';
import { useAppearing } from '@/utils/useAppearing';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';

type AlertModalProps = {
  isVisible: boolean;
  /** It lies over open windows too. */
  isTopmost?: boolean;
  mode?: Result['mode'];
  title?: string;
  content?: string;
  onOk?: () => void;
};

/** A result over the screen. It stays until its owner hides it. */
export function AlertModal({ isVisible, isTopmost, mode = 'alert', title, content, onOk }: AlertModalProps) {
  const appear = useEffectEvent(() => {
    Keyboard.dismiss();
    // Browsers read out a dialog that opens, phones don't.
    AccessibilityInfo.announceForAccessibility([title, content].filter(Boolean).join('. '));
  });
  useEffect(() => {
    if (isVisible) appear();
  }, [isVisible]);

  return (
    <Overlay isVisible={isVisible} isTopmost={isTopmost}>
      <View role="alertdialog" aria-label={title || content} style={styles.card}>
        <ScrollView alwaysBounceVertical={false} style={styles.texts} contentContainerStyle={styles.content}>
          <Sign mode={mode} />
          {title ? (
            <Text kind="subtitle" role="heading" aria-level={1} style={styles.text}>
              {title}
            </Text>
          ) : null}
          {content ? <Text style={styles.text}>{content}</Text> : null}
        </ScrollView>
        <Button title={labels.ok} onPress={onOk} canRepeat />
      </View>
    </Overlay>
  );
}

function Sign({ mode }: { mode: Result['mode'] }) {
  const { shown } = useAppearing(true, 80);
  const scale = shown.interpolate({ inputRange: [0, 0.7, 1], outputRange: [0.4, 1.12, 1] });
  return (
    <Animated.View style={{ opacity: shown, transform: [{ scale }] }}>
      <AlertSign mode={mode} size={64} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '100%',
    padding: space.l,
    gap: space.s,
    borderRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  texts: { flexGrow: 0, marginBottom: space.s },
  content: { alignItems: 'center', gap: space.s },
  text: { textAlign: 'center' },
});
