import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { payFor } from '@/actions/lesson/payment';
import { getMeetSchedulesForBookingByHostUserId, resetNewMeetScheduleBookingState } from '@/actions/lesson/slots';
import type { MeetSlot } from '@/api/meet';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { Ringing } from '@/components/basics/Ringing';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { LessonRequestModal } from '@/components/lesson/LessonRequestModal';
import { Agenda } from '@/components/list/Agenda';
import { Await } from '@/components/screen/Await';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Screen } from '@/components/screen/Screen';
import { useIsInSight } from '@/components/screen/useIsInSight';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { freeTimes, minutesOf, toChosen, type FreeTime, type Span } from '@/utils/lesson/freeTimes';
import { toSections } from '@/utils/lists';
import type { SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { formatTimeSpan, getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { BookLessonSlotModal } from './BookLessonSlotModal';

type Free = FreeTime<MeetSlot>;

/** The times that can be booked with a teacher, to take one of them. */
export function CalendarSlotPickerScreen({ route: { params } }: SceneProps<'calendarSlotPickerScreen'>) {
  const { headerText, uid, fullProfile, referralOrgId } = params;
  const dispatch = useAppDispatch();
  const room = useRoomBelow();
  const booking = useAppSelector(state => state.meet.newMeetBooking);
  const isThere = booking.hostUserId === uid;
  const load = () => dispatch(getMeetSchedulesForBookingByHostUserId({ hostUserId: uid }));

  // Who comes back from the payment may find other times free.
  const isInSight = useIsInSight();
  const renew = useEffectEvent(() => {
    if (isThere) void load();
  });
  useEffect(() => {
    if (isInSight) renew();
  }, [isInSight]);
  useEffect(
    () => () => {
      dispatch(resetNewMeetScheduleBookingState());
    },
    [dispatch],
  );

  const earliest = day(new Date()).add(booking.bookingMinimumBufferInHr, 'hour').toDate();
  const days = toSections(freeTimes(booking.slots, booking.unavailableSlots, earliest), ({ start }) =>
    getLocalDateOnlyForCalendar(start),
  );

  const [tapped, setTapped] = useState<Free>();
  const slotWindow = useRef<Opening>(null);
  const requestWindow = useRef<Opening>(null);
  const choose = (free: Free) => {
    setTapped(free);
    slotWindow.current?.open();
  };
  const book = (span: Span) => {
    if (!tapped) return;
    const { firstName, lastName } = fullProfile.user;
    dispatch(
      payFor(
        { selectedSlots: [toChosen({ ...span, slot: tapped.slot })] },
        { referralOrgId, teacherName: formatName(firstName, lastName) },
      ),
    );
  };
  const askForOther = () => requestWindow.current?.open();

  return (
    <Screen title={headerText} canScroll={false}>
      <View style={styles.days}>
        <Await isThere={isThere} load={load}>
          {days.length ? (
            <Agenda
              items={Object.fromEntries(days.map(({ key, data }) => [key, data]))}
              initialDay={days[0].key}
              renderItem={free => <FreeRow free={free} onPress={() => choose(free)} />}
            />
          ) : (
            <Notice icon="event-busy" text={labels.noLesson} />
          )}
        </Await>
      </View>
      <View style={[styles.bar, { paddingBottom: Math.max(room, space.s) }]}>
        <Button kind="outline" icon="edit-calendar" title={labels.requestADifferentTime} onPress={askForOther} />
      </View>
      <BookLessonSlotModal ref={slotWindow} free={tapped} onTimeSlotSelect={book} />
      <LessonRequestModal ref={requestWindow} fullProfile={fullProfile} />
    </Screen>
  );
}

function FreeRow({ free, onPress }: { free: Free; onPress: () => void }) {
  const isImmediate = free.slot.lesson_type_id === 3;
  const badge = (
    <Badge
      icon={isImmediate ? 'bolt' : undefined}
      text={labels.iWantToBook}
      color={isImmediate ? COLOR.LUMARIS_RED : COLOR.EMERALD_GREEN}
    />
  );
  return (
    <Touchable onPress={onPress} style={styles.free}>
      <View style={styles.texts}>
        <Text kind="strong">{formatTimeSpan(free.start, free.end)}</Text>
        <Text kind="note">[{fillIn(labels.nMinutesLesson, Math.floor(minutesOf(free)))}]</Text>
      </View>
      {isImmediate ? <Ringing>{badge}</Ringing> : badge}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  days: { flex: 1 },
  bar: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingTop: space.s,
    paddingHorizontal: space.m,
  },
  free: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  texts: { flex: 1, gap: space.xs },
});
