import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { LevelBadge } from '@/img/LevelBadge';
import { Icon } from './Icon';
import { Text } from './Text';

type UserNameProps = {
  name: string;
  /** A badge before the name, except for 0. */
  level?: number;
  /** The platform has approved the profile. */
  isVerified?: boolean;
};

/** A name in one line with what marks its owner. */
export function UserName({ name, level = 0, isVerified = false }: UserNameProps) {
  return (
    <View style={styles.row}>
      {level ? <LevelBadge level={level} size={24} /> : null}
      <View style={styles.name}><Text kind="strong" numberOfLines={1}>{name}</Text></View>
      {isVerified ? <View accessible role="img" aria-label={messages.verified}><Icon name="verified" size={18} color={COLOR.BLUE} /></View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  name: { flexShrink: 1 },
});
