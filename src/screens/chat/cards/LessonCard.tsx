import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/basics/Spinner';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { OfferBadge, type OfferStatus } from './OfferBadge';
import { COLOR, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import type { Card } from '@/reducers/lesson';
import type { DateValue } from '@/utils/time/day';

type LessonCardProps = {
  icon: IconName;
  color: string;
  start: DateValue;
  end: DateValue;
  status?: OfferStatus;
  onPress?: () => void;
};

/** A lesson within a message. */
export const LessonCard = ({ icon, color, start, end, status, onPress }: LessonCardProps) => (
  <Touchable disabled={!onPress} onPress={onPress} style={styles.card}>
    <Picture color={color}>
      <Icon name={icon} color={COLOR.WHITE} />
    </Picture>
    <View style={[styles.text, styles.texts]}>
      <LessonTimes start_date_time={start} end_date_time={end} />
      {status ? <OfferBadge status={status} /> : null}
    </View>
  </Touchable>
);

type MissingCardProps = {
  card?: Card<unknown>;
  load: () => void;
  notFound: string;
};

/** Keeps the place of a card while it loads, and tells when there is none. */
export function MissingCard({ card, load, notFound }: MissingCardProps) {
  const isLoading = card === undefined || card === 'loading';
  return (
    <Touchable aria-busy={isLoading} disabled={isLoading} onPress={load} style={styles.card}>
      <Picture>
        {isLoading ? <Spinner color={COLOR.QUIET_TEXT} /> : <Icon name="refresh" color={COLOR.QUIET_TEXT} />}
      </Picture>
      <Text kind="note" style={styles.text}>
        {isLoading ? labels.loadingPrivateLesson : card ? labels.unableToGetPrivateLesson : notFound}
      </Text>
    </Touchable>
  );
}

const Picture = ({ color, children }: { color?: string; children: ReactNode }) => (
  <View style={[styles.picture, { backgroundColor: color }]}>{children}</View>
);

const styles = StyleSheet.create({
  // Its size is the same in all states, or the messages around it would jump.
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    width: 256,
    maxWidth: '100%',
    minHeight: 88,
    marginVertical: space.xs,
    padding: space.s,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_LIGHT_GRAY,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  picture: {
    width: pictureSize.m,
    height: pictureSize.m,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  text: { flex: 1 },
  texts: { gap: space.xs },
});
