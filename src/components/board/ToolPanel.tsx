import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { Button } from '@/components/basics/Button';
import { Touchable } from '@/components/basics/Touchable';
import { inkOf } from './tools';

type ToolPanelProps = {
  /** Without colours it is the eraser's panel. */
  colors?: readonly { color: string }[];
  color: string;
  onColor: (color: string) => void;
  widths: readonly number[];
  width: number;
  onWidth: (width: number) => void;
  onEraseAll: () => void;
};

export function ToolPanel({ colors, color, onColor, widths, width, onWidth, onEraseAll }: ToolPanelProps) {
  return (
    <View style={styles.panel}>
      {colors ? (
        <Choices>
          {colors.map((choice, index) => {
            const isChosen = choice.color === color;
            return (
              <Touchable
                key={index}
                role="radio"
                aria-label={fillIn(labels.penColourN, index + 1)}
                aria-checked={isChosen}
                onPress={() => onColor(choice.color)}
                style={styles.choice}
              >
                <View
                  style={[styles.color, isChosen && styles.chosenColor, { backgroundColor: inkOf(choice.color) }]}
                />
              </Touchable>
            );
          })}
        </Choices>
      ) : null}
      <Choices key={colors ? 'pen' : 'eraser'}>
        {widths.map(choice => (
          <Touchable
            key={choice}
            role="radio"
            aria-label={fillIn(labels.lineWidthN, choice)}
            aria-checked={choice === width}
            onPress={() => onWidth(choice)}
            style={styles.choice}
          >
            <View style={[styles.width, choice === width && styles.chosenWidth]}>
              <View style={{ width: choice, height: choice, borderRadius: choice / 2, backgroundColor: COLOR.BLACK }} />
            </View>
          </Touchable>
        ))}
      </Choices>
      {colors ? null : (
        <Button kind="plain" title={labels.eraseAll} color={COLOR.ERROR_TEXT} onPress={onEraseAll} canRepeat />
      )}
    </View>
  );
}

const Choices = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.choices}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  panel: { width: '100%', maxWidth: 550, backgroundColor: '#eeeeeeee' },
  choices: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: space.s },
  choice: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  color: { width: 26, height: 26, borderRadius: radius.round, borderWidth: 1, borderColor: COLOR.SYSTEM_MID_GRAY },
  chosenColor: { width: 38, height: 38 },
  width: { width: 38, height: 38, alignItems: 'center', justifyContent: 'center' },
  chosenWidth: { borderWidth: 1, borderColor: COLOR.SYSTEM_GRAY },
});
