import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { INPUT, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Text } from './Text';
import { Touchable } from './Touchable';

type ViewMoreTextProps = { text: string; numberOfLines?: number };

/** A text that shows its first lines and, on request, the rest. */
export function ViewMoreText({ text, numberOfLines = 3 }: ViewMoreTextProps) {
  const { fontScale, width } = useWindowDimensions();
  const [opened, setOpened] = useState<string>();
  const [measured, setMeasured] = useState<{ text: string; width: number; isLong: boolean }>();
  const isOpen = opened === text;
  const isMeasured = measured?.text === text && measured.width === width;
  const isLong = isMeasured && measured.isLong;

  return (
    <View>
      <Text numberOfLines={isOpen ? undefined : numberOfLines}>{text}</Text>
      {isMeasured ? null : (
        // Once in full and out of sight: the text above may be cut.
        <View aria-hidden pointerEvents="none" style={styles.measure}>
          <Text
            // Lists put other texts into rows that they have drawn before, and an equal size is no news.
            key={text}
            onLayout={({ nativeEvent }) =>
              setMeasured({ text, width, isLong: nativeEvent.layout.height > (numberOfLines + 0.5) * LINE * fontScale })
            }
          >
            {text}
          </Text>
        </View>
      )}
      {isLong ? (
        <Touchable aria-expanded={isOpen} onPress={() => setOpened(isOpen ? undefined : text)} style={styles.toggle}>
          <Text style={styles.toggleText}>{isOpen ? labels.viewLess : labels.viewMore}</Text>
        </Touchable>
      ) : null}
    </View>
  );
}

const LINE = 23;

const styles = StyleSheet.create({
  measure: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  toggle: { alignSelf: 'flex-start', minHeight: TOUCH_SIZE, justifyContent: 'center' },
  toggleText: { color: INPUT.EDIT_BLUE },
});
