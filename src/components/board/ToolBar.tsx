import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { Spinner } from '@/components/basics/Spinner';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';

export type BoardTool = {
  icon: IconName;
  label: string;
  color: string;
  onPress: () => void;
  /** For tools of which one is always in the hand. */
  isChosen?: boolean;
  isDisabled?: boolean;
  isBusy?: boolean;
};

/** In a row with the boards' tabs the tools have this much of it, at its end. */
export const TOOLS_WIDTH = 336;
export const ROW_HEIGHT = TOUCH_SIZE + 4;

type ToolBarProps = {
  tools: BoardTool[];
  /** It is a row below the board, not a bar over its lower edge. */
  isRow?: boolean;
};

export function ToolBar({ tools, isRow = false }: ToolBarProps) {
  const { bottom, right } = useSafeAreaInsets();
  return (
    <View
      role="toolbar"
      style={[styles.bar, isRow ? [styles.row, { paddingBottom: bottom, paddingRight: right }] : styles.floating]}
    >
      {tools.map(({ icon, label, color, onPress, isChosen, isDisabled = false, isBusy = false }) => (
        <Touchable
          key={icon}
          role={isChosen === undefined ? 'button' : 'radio'}
          aria-label={label}
          aria-checked={isChosen}
          aria-busy={isBusy}
          disabled={isDisabled || isBusy}
          onPress={onPress}
          style={[styles.tool, isRow && styles.inRow]}
        >
          {isBusy ? (
            <Spinner color={color} />
          ) : (
            <Icon name={icon} size={30} color={color} style={isDisabled && styles.faint} />
          )}
          {isChosen ? <View style={styles.mark} /> : null}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%' },
  row: {
    justifyContent: 'flex-end',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    backgroundColor: COLOR.WHITE,
  },
  floating: {
    maxWidth: 550,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
    boxShadow: '0 -1px 6px rgba(0, 0, 0, 0.15)',
  },
  tool: { flex: 1, minHeight: TOUCH_SIZE + space.s, alignItems: 'center', justifyContent: 'center' },
  inRow: { minHeight: ROW_HEIGHT, maxWidth: TOOLS_WIDTH / 7 },
  faint: { opacity: 0.35 },
  mark: { position: 'absolute', bottom: space.xs, width: 30, height: 3, backgroundColor: COLOR.BLACK },
});
