import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatShortDateNaturalSpace } from '@/utils/time/dates';
import { Avatar } from './Avatar';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';

type OpinionProps = {
  /** Empty for somebody who doesn't want to be known. */
  name: string;
  avatarUrl?: string | null;
  onAvatarPress?: () => void;
  date: string;
  rating: number;
  /** What was written. */
  children?: ReactNode;
};

/** What somebody thinks of somebody else, as lists show it. */
export function Opinion({ name, avatarUrl, onAvatarPress, date, rating, children }: OpinionProps) {
  return (
    <View style={styles.row}>
      <MaybeTouchable aria-label={name} onPress={onAvatarPress}>
        <Avatar uri={avatarUrl} name={name} />
      </MaybeTouchable>
      <View style={styles.body}>
        <Text kind="strong" style={!name && styles.anonymous}>
          {name || labels.anonymous}
        </Text>
        <Text kind="note">{formatShortDateNaturalSpace(date)}</Text>
        <Stars rating={rating} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, padding: space.m },
  body: { flex: 1, gap: space.xs },
  anonymous: { textTransform: 'uppercase', fontStyle: 'italic' },
});
