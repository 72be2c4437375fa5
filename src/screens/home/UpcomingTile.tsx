import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMeetDetailForModal } from '@/actions/lesson/sharedMeet';
import type { UpcomingBooking } from '@/api/lesson';
import { CornerSign, type CornerSignProps } from '@/components/basics/CornerSign';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Ringing } from '@/components/basics/Ringing';
import { Text } from '@/components/basics/Text';
import { statusSigns } from '@/components/lesson/statusSigns';
import { Avatar } from '@/components/people/Avatar';
import { GroupPicture } from '@/components/people/GroupPicture';
import { COLOR, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isOpenNow, isUrgent, othersOf, wayToBooked } from '@/utils/lesson/booked';
import { statusOf } from '@/utils/lesson/bookingRules';
import { getLessonStatuses } from '@/utils/lesson/lessonTimes';
import { open } from '@/utils/navigation';
import { formatName, formatShortName } from '@/utils/people/names';
import { minutesToNow } from '@/utils/time/durations';
import { formatLessonFromNowTime } from '@/utils/time/relativeTimes';

type TileProps = {
  picture: ReactNode;
  name: string;
  note?: ReactNode;
  mark?: CornerSignProps | null;
  isRinging?: boolean;
  /** Puts a red ring around the picture. */
  isOpen?: boolean;
  onPress?: () => void;
};

/** A round picture with its name below, in a strip. */
export function Tile({ picture, name, note, mark, isRinging = false, isOpen = false, onPress }: TileProps) {
  const head = (
    <View style={[styles.picture, isOpen && styles.open]}>
      {picture}
      {mark ? <CornerSign {...mark} /> : null}
    </View>
  );
  return (
    <MaybeTouchable onPress={onPress} style={styles.tile}>
      {isRinging ? <Ringing>{head}</Ringing> : head}
      <Text kind="caption" allowFontScaling={false} numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {note}
    </MaybeTouchable>
  );
}

/** A lesson or a meet that comes next. It leads to what has to be done there. */
export function UpcomingTile({ lesson, now }: { lesson: UpcomingBooking; now: Date }) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const isOpen = isOpenNow(lesson);
  const isRinging = isUrgent(lesson, isTeacher, now);
  const status = statusOf(lesson);
  const people = othersOf(lesson, isTeacher);
  const isGroup = people.length > 1;
  const [{ firstName, lastName, avatarUrl }] = people.length
    ? people
    : [{ firstName: '', lastName: '', avatarUrl: null }];

  const { type, meet_id: meetId, teach_profile_id: teachId } = lesson;
  const wayToOpen = () => {
    if (type === 'm') return meetId ? () => void dispatch(getMeetDetailForModal({ meetId })) : undefined;
    if (isTeacher) return () => open('selectLessonTypeScreen');
    return teachId ? () => open('profilePreviewScreen', { teachId, popToBook: true }) : undefined;
  };

  const name = isGroup ? labels.group : formatShortName(firstName, lastName) || labels.pendingBooking;
  const hasBegun = isRinging && minutesToNow(lesson.start_date_time, now) <= 0;
  const time = hasBegun ? labels.now : formatLessonFromNowTime(lesson.start_date_time, now);
  return (
    <Tile
      picture={
        isGroup && people.length <= 4 ? (
          <GroupPicture
            people={people.map(person => ({
              name: formatName(person.firstName, person.lastName),
              uri: person.avatarUrl,
            }))}
          />
        ) : people.length === 1 ? (
          <Avatar size="strip" name={formatName(firstName, lastName)} uri={avatarUrl} />
        ) : (
          <Logo size={36} />
        )
      }
      mark={
        isOpen
          ? { icon: 'bolt', color: COLOR.LUMARIS_RED, ink: COLOR.YELLOW }
          : status && {
              icon: statusSigns[status],
              color: COLOR.LESSON_STATUS_COLOR[status],
              label: getLessonStatuses(isTeacher)[status],
            }
      }
      isRinging={isRinging}
      isOpen={isOpen}
      name={name}
      note={
        <Text kind="caption" allowFontScaling={false} style={[styles.time, hasBegun && styles.now]}>
          {time}
        </Text>
      }
      onPress={isOpen ? wayToOpen() : wayToBooked(lesson, isTeacher)}
    />
  );
}

const styles = StyleSheet.create({
  tile: { width: 84, alignItems: 'center', gap: 2 },
  picture: {
    width: pictureSize.strip,
    height: pictureSize.strip,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 2,
    borderRadius: radius.round,
    backgroundColor: COLOR.WHITE,
  },
  open: { boxShadow: `0 0 0 3px ${COLOR.LUMARIS_RED}` },
  name: { paddingHorizontal: space.xs, textAlign: 'center', color: COLOR.BLACK },
  time: { textAlign: 'center' },
  now: { color: COLOR.LUMARIS_RED, fontWeight: '700', textTransform: 'uppercase' },
});
