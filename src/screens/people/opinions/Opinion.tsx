import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Writer } from '@/api/profile';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { wayTo } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { formatUTCToLocalNaturalDate } from '@/utils/time/dates';
import { Avatar } from '@/components/people/Avatar';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Stars } from '@/components/basics/Stars';
import { Rule } from '@/components/list/ListRow';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type OpinionProps = {
  /** Missing for somebody who doesn't want to be known. The picture leads to the profile, where the server names it. */
  writer?: Writer;
  date: string;
  rating: number;
  onPress?: () => void;
  /** What was written. */
  children?: ReactNode;
};

/** What somebody thinks of somebody else, as lists show it. */
export function Opinion({ writer, date, rating, onPress, children }: OpinionProps) {
  const name = writer && formatName(writer.firstName, writer.lastName);
  const seeWriter = writer && wayToWriter(writer);
  const avatar = <Avatar uri={writer?.avatarUrl} name={name} label={seeWriter && name} />;
  return (
    <View style={styles.row}>
      {seeWriter ? (
        <Touchable onPress={seeWriter} style={styles.avatar}>
          {avatar}
        </Touchable>
      ) : null}
      <MaybeTouchable onPress={onPress} style={styles.rest}>
        {seeWriter ? null : avatar}
        <View style={styles.body}>
          <Text kind="strong" style={!name && styles.anonymous}>
            {name || labels.anonymous}
          </Text>
          <Text kind="note">{formatUTCToLocalNaturalDate(date)}</Text>
          <Stars rating={rating} />
          {children}
        </View>
      </MaybeTouchable>
      <Rule />
    </View>
  );
}

function wayToWriter({ learnId, teachId, ...known }: Writer) {
  if (learnId) return wayTo('profilePreviewScreen', { learnId, known });
  return teachId ? wayTo('profilePreviewScreen', { teachId, known }) : undefined;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: COLOR.WHITE },
  avatar: { alignSelf: 'flex-start', paddingLeft: space.m, paddingVertical: space.m },
  rest: { flex: 1, flexDirection: 'row', gap: space.m, padding: space.m },
  body: { flex: 1, gap: space.xs },
  anonymous: { textTransform: 'uppercase', fontStyle: 'italic' },
});
