import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formateShortTime, formatLocalNaturalDateWithDay } from '@/utils/time/dates';
import { useNow } from '@/utils/useNow';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { LinkedText } from '@/components/content/LinkedText';
import { Avatar } from '@/components/people/Avatar';

/** A message as the conversation shows it. */
export type Said = {
  key: string;
  text: string;
  /** In milliseconds. */
  time: number | null;
  /** Of this side of the conversation. */
  isOwn: boolean;
  author: { name: string; avatarUrl?: string | null };
  /** It hasn't reached the server. */
  isWaiting?: boolean;
  /** Nor can it: there is no connection. */
  isStuck?: boolean;
};

type MessageRowProps = {
  said: Said;
  before?: Said;
  /** Stands below the text, or in its place. */
  card?: ReactNode;
};

/** On an ordinary line a message is there sooner. */
const SOON = 5000;

const dayOf = ({ time }: Said) => time && new Date(time).toDateString();

/** One message, below the day if it is the first one of it. The picture shows whose turn begins. */
export function MessageRow({ said, before, card }: MessageRowProps) {
  const { text, time, isOwn, author, isWaiting, isStuck } = said;
  const isNewDay = time !== null && (!before || dayOf(before) !== dayOf(said));
  const isNewTurn = isNewDay || before?.isOwn !== isOwn || before?.author.name !== author.name;
  return (
    <>
      {isNewDay ? <Day time={time} /> : null}
      <View style={[styles.row, isOwn && styles.ownRow, isNewTurn && styles.turn]}>
        {isNewTurn ? (
          <View accessible role="img" aria-label={author.name}>
            <Avatar uri={author.avatarUrl} name={author.name} size="s" />
          </View>
        ) : null}
        <View style={[styles.bubble, isOwn && styles.own, !isNewTurn && (isOwn ? styles.belowOwn : styles.below)]}>
          {text ? <LinkedText text={text} /> : null}
          {card}
          <View style={styles.time}>
            {/* Keeps its place, or the message would shrink when it has arrived. */}
            {isOwn ? (
              <View style={styles.clock}>
                {isWaiting ? <Icon name="schedule" size={14} color={COLOR.QUIET_TEXT} /> : null}
              </View>
            ) : null}
            <Text kind="caption">{time === null ? '' : formateShortTime(time)}</Text>
          </View>
        </View>
      </View>
      {isWaiting ? <Unsent since={time ?? 0} isStuck={isStuck} /> : null}
    </>
  );
}

/** Says it in words once a message takes long. */
function Unsent({ since, isStuck }: { since: number; isStuck?: boolean }) {
  const isLate = useNow(1).getTime() - since > SOON;
  return isStuck || isLate ? (
    <Text kind="caption" style={styles.unsent}>
      {labels.waitingToBeSent}
    </Text>
  ) : null;
}

/** News of the room itself, such as a call. */
export const Notice = ({ said, before, isCall }: { said: Said; before?: Said; isCall: boolean }) => (
  <View style={styles.turn}>
    {said.time !== null && (!before || dayOf(before) !== dayOf(said)) ? <Day time={said.time} /> : null}
    <View style={styles.notice}>
      {isCall ? <Icon name="call" size={16} color={COLOR.QUIET_TEXT} /> : null}
      <Text kind="note">{said.text}</Text>
      {said.time === null ? null : <Text kind="caption">{formateShortTime(said.time)}</Text>}
    </View>
  </View>
);

const Day = ({ time }: { time: number }) => (
  <Text kind="caption" role="heading" aria-level={2} style={styles.day}>
    {formatLocalNaturalDateWithDay(time)}
  </Text>
);

const styles = StyleSheet.create({
  turn: { marginTop: space.s },
  day: { textAlign: 'center', paddingVertical: space.s },
  row: { flexDirection: 'row', gap: space.s, paddingHorizontal: space.s, paddingVertical: 2 },
  ownRow: { flexDirection: 'row-reverse' },
  /** Without a picture the place for it stays free. */
  below: { marginLeft: pictureSize.s + space.s },
  belowOwn: { marginRight: pictureSize.s + space.s },
  bubble: {
    flexShrink: 1,
    maxWidth: '80%',
    paddingHorizontal: space.m - 4,
    paddingTop: space.s,
    paddingBottom: space.xs,
    borderRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  own: { backgroundColor: COLOR.UNREAD },
  time: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center' },
  clock: { width: 18 },
  unsent: { marginRight: pictureSize.s + 2 * space.s, textAlign: 'right' },
  notice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.s,
  },
});
