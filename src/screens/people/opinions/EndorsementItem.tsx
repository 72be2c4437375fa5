import { StyleSheet, View } from 'react-native';
import type { Endorsement } from '@/api/profile';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';
import { wayTo } from '@/utils/navigation';
import { Avatar } from '@/components/people/Avatar';
import { Opinion } from './Opinion';
import { Text } from '@/components/basics/Text';

type EndorsementItemProps = {
  item: Endorsement;
  /** In the list of what the signed-in user has written, which names the one it is about. */
  isOwn?: boolean;
};

/** What a user wrote about another. */
export function EndorsementItem({ item, isOwn = false }: EndorsementItemProps) {
  const { from_user: writer, to_user: subject, anonymous, comment } = item;
  const onPress = isOwn
    ? wayTo('writeEndorsementReviewScreen', { toUid: item.to_user_id, editable: true })
    : wayTo('openedReviewScreen', { item });

  return (
    <Opinion writer={anonymous ? undefined : writer} date={item.updatedAt} rating={item.rating} onPress={onPress}>
      {comment ? <Text numberOfLines={3}>{comment}</Text> : null}
      {isOwn ? (
        <View style={styles.subject}>
          <Avatar uri={subject.avatarUrl} name={formatName(subject.firstName, subject.lastName)} />
          <View style={styles.name}>
            <Text>{formatName(subject.firstName, subject.lastName)}</Text>
          </View>
        </View>
      ) : null}
      {onPress ? (
        <Text kind="note" style={styles.more}>
          {labels.more}
        </Text>
      ) : null}
    </Opinion>
  );
}

const styles = StyleSheet.create({
  subject: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    borderRadius: radius.m,
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  name: { flex: 1 },
  more: { alignSelf: 'flex-end' },
});
