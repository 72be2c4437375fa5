import { LESSON_TYPE } from '@/constants/values';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { payFor } from '@/actions/lesson/payment';
import { getMeetSchedulesForBookingByHostUserId, resetNewMeetScheduleBookingState } from '@/actions/lesson/slots';
import type { ChosenSlot } from '@/api/lesson';
import type { MeetSlot } from '@/api/meet';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { Ringing } from '@/components/basics/Ringing';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { LessonRequestModal } from '@/components/lesson/LessonRequestModal';
import { IconLine } from '@/components/lesson/LessonTimes';
import { Agenda } from '@/screens/lesson/Agenda';
import { Await } from '@/components/screen/Await';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Screen } from '@/components/screen/Screen';
import { useRenewal } from '@/components/screen/useRenewal';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { minutesOf, openTimes, type FreeTime } from '@/utils/lesson/freeTimes';
import { byDay } from '@/utils/lesson/timetable';
import { back, replace, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { formatTimeSpan, getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { useNow } from '@/utils/useNow';
import { BookLessonSlotModal } from './BookLessonSlotModal';

type Free = FreeTime<MeetSlot>;

/** The times that can be booked with a teacher. One is paid at once; for several lessons it adds to those chosen before. */
export function CalendarSlotPickerScreen({ route: { params } }: SceneProps<'calendarSlotPickerScreen'>) {
  const { headerText, uid, fullProfile, referralOrgId, lessonRequest, selectedSlots, onSlotSelect } = params;
  const dispatch = useAppDispatch();
  const room = useRoomBelow();
  const booking = useAppSelector(state => state.meet.newMeetBooking);
  const isThere = booking.hostUserId === uid;
  const load = () => dispatch(getMeetSchedulesForBookingByHostUserId({ hostUserId: uid }));

  // Who comes back from the payment may find other times free.
  useRenewal(() => isThere && load());
  useEffect(
    () => () => {
      dispatch(resetNewMeetScheduleBookingState());
    },
    [dispatch],
  );

  const wanted = lessonRequest && {
    start: day(lessonRequest.start_date_time).toDate(),
    end: day(lessonRequest.end_date_time).toDate(),
  };
  const days = byDay(openTimes(booking, useNow(), selectedSlots));
  const [firstDay] = Object.keys(days);
  const isWanted = ({ start, end }: Free) => Boolean(wanted && start <= wanted.start && wanted.start < end);

  const [tapped, setTapped] = useState<Free>();
  const slotWindow = useRef<Opening>(null);
  const requestWindow = useRef<Opening>(null);
  const choose = (free: Free) => {
    setTapped(free);
    slotWindow.current?.open();
  };
  const { firstName, lastName } = fullProfile.user;
  const teacherName = formatName(firstName, lastName);
  const book = (chosen: ChosenSlot) => {
    if (!onSlotSelect)
      return dispatch(payFor({ selectedSlots: [chosen] }, { referralOrgId, teacherName, hostUserId: uid }));
    onSlotSelect([...(selectedSlots ?? []), chosen]);
    back();
  };
  const bookMore = (chosen: ChosenSlot) =>
    replace('bookLessonScreen', { uid, fullProfile, referralOrgId, selectedSlots: [chosen] });
  const canBookMore = !onSlotSelect && tapped?.slot.slot_type === 's';
  const askForOther = () => requestWindow.current?.open();

  return (
    <Screen title={headerText} canScroll={false}>
      <View style={styles.days}>
        <Await isThere={isThere} load={load}>
          {firstDay ? (
            <Agenda
              items={days}
              firstDay={firstDay}
              openedDay={wanted && getLocalDateOnlyForCalendar(wanted.start)}
              renderItem={free => <FreeRow free={free} isWanted={isWanted(free)} onPress={() => choose(free)} />}
            />
          ) : (
            <Notice icon="event-busy" text={labels.noLesson} />
          )}
        </Await>
      </View>
      <View style={[styles.bar, { paddingBottom: Math.max(room, space.s) }]}>
        <Button kind="outline" icon="edit-calendar" title={labels.requestADifferentTime} onPress={askForOther} />
      </View>
      <BookLessonSlotModal
        ref={slotWindow}
        free={tapped}
        wanted={tapped && isWanted(tapped) ? wanted : undefined}
        onTimeSlotSelect={book}
        onBookMore={canBookMore ? bookMore : undefined}
      />
      <LessonRequestModal ref={requestWindow} fullProfile={fullProfile} />
    </Screen>
  );
}

/** `isWanted` marks the time that the student has asked the teacher for. */
function FreeRow({ free, isWanted, onPress }: { free: Free; isWanted: boolean; onPress: () => void }) {
  const isImmediate = free.slot.lesson_type_id === LESSON_TYPE.IMMEDIATE && !free.isRest;
  const badge = (
    <Badge
      icon={isImmediate ? 'bolt' : undefined}
      text={labels.iWantToBook}
      color={isImmediate ? COLOR.LUMARIS_RED : COLOR.DARK_GREEN}
    />
  );
  return (
    <Touchable onPress={onPress} style={styles.free}>
      <View style={styles.texts}>
        <Text kind="strong">{formatTimeSpan(free.start, free.end)}</Text>
        <Text kind="note">[{fillIn(labels.nMinutesLesson, Math.floor(minutesOf(free)))}]</Text>
        {isWanted ? <IconLine icon="person" text={labels.lessonRequest} /> : null}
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
