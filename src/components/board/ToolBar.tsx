import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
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

export function ToolBar({ tools }: { tools: BoardTool[] }) {
  return (
    <View role="toolbar" style={styles.bar}>
      {tools.map(({ icon, label, color, onPress, isChosen, isDisabled = false, isBusy = false }) => (
        <Touchable
          key={icon}
          role={isChosen === undefined ? 'button' : 'radio'}
          aria-label={label}
          aria-checked={isChosen}
          aria-busy={isBusy}
          disabled={isDisabled || isBusy}
          onPress={onPress}
          style={styles.tool}
        >
          {isBusy ? (
            <ActivityIndicator color={color} aria-label={labels.loading} />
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
  bar: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: 550,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
    boxShadow: '0 -1px 6px rgba(0, 0, 0, 0.15)',
  },
  tool: { flex: 1, minHeight: TOUCH_SIZE + space.s, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.35 },
  mark: { position: 'absolute', bottom: space.xs, width: 30, height: 3, backgroundColor: COLOR.BLACK },
});
