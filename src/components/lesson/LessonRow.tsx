import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BookingStatus, Period, Person } from '@/api/lesson';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { takesTime } from '@/utils/lesson/bookingRules';
import { formatName } from '@/utils/people/names';
import { formatTimeSpan } from '@/utils/time/dates';
import { Text } from '@/components/basics/Text';
import { ListRow, type ListRowProps } from '@/components/list/ListRow';
import { Avatar } from '@/components/people/Avatar';
import { GroupPicture } from '@/components/people/GroupPicture';
import { LessonStatusBadge } from './LessonStatusBadge';
import { LessonTimes } from './LessonTimes';

type LessonRowProps = Period &
  Pick<ListRowProps, 'onPress' | 'picture' | 'controls' | 'isCard' | 'style'> & {
    /** Whom the viewer meets. */
    people: readonly Person[];
    status?: BookingStatus | null;
    /** Where the day stands beside it already. */
    hidesDay?: boolean;
    /** Below everything else. */
    note?: ReactNode;
  };

/** A lesson or a meet in a list: with whom, when, and where it stands. */
export function LessonRow({
  people,
  picture,
  status,
  hidesDay,
  note,
  start_date_time,
  end_date_time,
  ...rest
}: LessonRowProps) {
  const named = people.map(({ firstName, lastName, avatarUrl }) => ({
    name: formatName(firstName, lastName),
    uri: avatarUrl,
  }));
  const isGroup = named.length > 1;
  const nobody = !status || takesTime(status) ? labels.pendingBooking : labels.lesson;
  return (
    <ListRow
      {...rest}
      picture={picture ?? (isGroup ? <GroupPicture people={named} /> : <Avatar {...named[0]} />)}
      title={
        <View style={styles.texts}>
          <Text kind="strong">{isGroup ? labels.groupLesson : (named[0]?.name ?? nobody)}</Text>
          {hidesDay ? (
            <Text kind="small">{formatTimeSpan(start_date_time, end_date_time)}</Text>
          ) : (
            <LessonTimes start_date_time={start_date_time} end_date_time={end_date_time} />
          )}
          <LessonStatusBadge status={status} />
          {note}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ texts: { gap: space.xs } });
