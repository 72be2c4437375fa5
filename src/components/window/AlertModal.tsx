import { use, useEffect, useEffectEvent, useState } from 'react';
import { AccessibilityInfo, Animated, Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { Result } from '@/actions/results';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { AlertSign } from '@/img/AlertSign';
import { copyText } from '@/utils/platform/clipboard';
import { Overlay } from '@/utils/platform/Overlay';
import { SceneInFront } from '@/components/screen/SceneInFront';
import { useAppearing } from '@/utils/useAppearing';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';

type AlertModalProps = { result: Result | null; onClose?: () => void };

/** A result over the screen. It stays until its owner hides it. */
export function AlertModal({ result, onClose }: AlertModalProps) {
  // Stays while the window fades away.
  const [latest, setLatest] = useState(result);
  if (result && result !== latest) setLatest(result);
  const isInFront = use(SceneInFront);
  return (
    <Overlay isVisible={Boolean(result) && isInFront} label={latest?.title || latest?.content}>
      {latest ? <Card result={latest} onClose={onClose} /> : null}
    </Overlay>
  );
}

function Card({
  result: { mode, title, content, copy, button = labels.ok, other },
  onClose,
}: {
  result: Result;
  onClose?: () => void;
}) {
  const appear = useEffectEvent(() => {
    Keyboard.dismiss();
    // Browsers read out a dialog that opens, phones don't.
    AccessibilityInfo.announceForAccessibility([title, content].filter(Boolean).join('. '));
  });
  useEffect(() => appear(), []);

  return (
    <View role="alertdialog" aria-label={title || content} style={styles.card}>
      <ScrollView alwaysBounceVertical={false} style={styles.texts} contentContainerStyle={styles.content}>
        <Sign mode={mode} />
        {title ? (
          <Text kind="subtitle" role="heading" aria-level={1} selectable style={styles.text}>
            {title}
          </Text>
        ) : null}
        {content ? (
          <Text selectable style={styles.text}>
            {content}
          </Text>
        ) : null}
        {copy ? <Copy text={copy} /> : null}
      </ScrollView>
      {other ? (
        <Button
          kind="outline"
          title={other.title}
          onPress={() => {
            onClose?.();
            other.onPress();
          }}
          canRepeat
        />
      ) : null}
      <Button title={button} onPress={onClose} canRepeat />
    </View>
  );
}

function Copy({ text }: { text: string }) {
  const [isCopied, setCopied] = useState(false);
  const copy = () => {
    copyText(text).then(
      () => setCopied(true),
      () => console.warn('The clipboard could not be written.'),
    );
  };
  return (
    <Button
      kind="plain"
      icon="content-copy"
      title={isCopied ? labels.copyToClipBoard : labels.copy}
      onPress={copy}
      canRepeat
    />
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
  // Breaks a long link where it would stand out.
  text: { maxWidth: '100%', textAlign: 'center' },
});
