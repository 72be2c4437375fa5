import { StyleSheet } from 'react-native';
import { space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { LevelBadge } from '@/img/LevelBadge';
import { open } from '@/utils/navigation';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';

type LevelRowProps = { /** 0 to 13. */ level?: number; color?: string };

/** A user's level in words beside its badge. It leads to what the levels mean. */
export function LevelRow({ level = 0, color }: LevelRowProps) {
  const text = fillIn(labels.levelFullN, level);
  return (
    <MaybeTouchable aria-label={text} onPress={() => open('userLevelInfoListScreen')} style={styles.row}>
      <LevelBadge level={level} size={50} />
      <Text kind="subtitle" style={[styles.text, { color }]}>
        {text}
      </Text>
    </MaybeTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: TOUCH_SIZE },
  text: { textTransform: 'uppercase' },
});
