import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { LevelBadge } from '@/img/LevelBadge';
import { inLine } from '@/utils/punctuation';
import { Text } from '@/components/basics/Text';

/** The level of a member of a school: "LEVEL 5" beside its badge, which only the levels 0 to 13 have. */
export const LevelPill = ({ level }: { level: number }) => (
  <View style={styles.pill}>
    {level >= 0 && level <= 13 ? (
      <View aria-hidden>
        <LevelBadge level={level} size={20} />
      </View>
    ) : null}
    <Text kind="caption" style={styles.text}>
      {inLine(labels.level, level)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
  text: { textTransform: 'uppercase', color: COLOR.BLACK },
});
