import { Fragment, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { updateLessonState } from '@/actions/lesson/lesson';
import type { RoomMode } from '@/actions/room/openCall';
import type { BookingStatus } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { RoundButtonWithIcon, RoundMenu } from '@/components/basics/RoundButtonWithIcon';
import { Text } from '@/components/basics/Text';
import { LessonStatusBadge } from '@/components/lesson/LessonStatusBadge';
import { LinkGroups } from '@/components/list/LinkGroups';
import type { ListRowProps } from '@/components/list/ListRow';
import { SectionHeader } from '@/components/list/SectionHeader';
import { useToEdges } from '@/components/screen/useToEdges';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { LessonCompleteModal } from '@/screens/lesson/review/LessonCompleteModal';
import { useAppDispatch } from '@/store';
import { changesOf, isAhead, isRoomOpen, type NextStep, type Side, type Subject } from '@/utils/lesson/bookingRules';
import { open } from '@/utils/navigation';
import { useNow } from '@/utils/useNow';
import { CountdownTimer } from './CountdownTimer';
import { RoomWays } from './RoomWays';

/** The two sides of a lesson, and those of a meet. */
type Viewer = 'student' | 'teacher' | 'guest' | 'host';

const all: Viewer[] = ['student', 'teacher', 'guest', 'host'];

/** Without `in` it shows in every status. */
type Row<Part extends string> = { part: Part; to: readonly Viewer[]; in?: readonly BookingStatus[] };

/**
 * Who sees what in which status, from top to bottom. Once a lesson is approved "Enter Lesson" comes first, also while it
 * is grey: nothing that comes or goes moves it from under a finger that waits for the room to open.
 */
// prettier-ignore
const page = [
  { part: 'answer',     to: ['teacher'],         in: ['RQ'] },
  { part: 'enter',      to: all,                 in: ['RQ', 'CF', 'IP'] },
  { part: 'complete',   to: ['teacher', 'host'], in: [      'CF', 'IP'] }, // as soon as it may be
  { part: 'bookings',   to: ['host'],            in: ['RQ', 'CF', 'IP'] }, // while some wait for an answer
  { part: 'newTime',    to: all,                 in: ['RQ', 'CF'] },       // while the other side asks for one
  { part: 'head',       to: all },
  { part: 'people',     to: ['guest', 'host'] },
  { part: 'countdown',  to: all,                 in: [      'CF'] },       // until it begins
  { part: 'begun',      to: all,                 in: [            'IP'] },
  { part: 'cancelled',  to: all,                 in: ['CT', 'CTT', 'CSM', 'CSL'] },
  { part: 'cancelled',  to: ['guest', 'host'],   in: ['CSE'] },
  { part: 'menu',       to: all,                 in: ['RQ', 'CF', 'IP'] },
  { part: 'gifts',      to: all,                 in: [            'IP', 'CP'] },
  { part: 'afterwards', to: all,                 in: [            'IP', 'CP'] },
  { part: 'boards',     to: all,                 in: [                  'CP'] },
] as const satisfies Row<string>[];
type Part = (typeof page)[number]['part'];

const partsFor = (viewer: Viewer, status: BookingStatus) => {
  const rows: readonly Row<Part>[] = page;
  return rows.filter(row => row.to.includes(viewer) && (!row.in || row.in.includes(status))).map(({ part }) => part);
};

/** Whose rules tell what a viewer can do. */
const rulesFor: Record<Viewer, readonly [Subject, Side]> = {
  student: ['lesson', 'student'],
  teacher: ['lesson', 'teacher'],
  guest: ['meetBooking', 'student'],
  host: ['meet', 'teacher'],
};

export type LessonDetailsProps = {
  viewer: Viewer;
  /** Where it stands, and by how many minutes or hours what can be done depends on the time. */
  call: Parameters<typeof changesOf>[2] & Parameters<typeof isRoomOpen>[0];
  /** Who was invited to a meet and hasn't booked it has nothing to change. */
  change?: (step: NextStep) => void;
  /** Leads to the call or to its boards. */
  enter: (mode: RoomMode) => void;
  /** Once it is over its boards can't be seen any more. */
  isBoardClosed?: boolean;
  /** Leads to the requests for another time, and there to one of them. */
  openTimeChanges: (requestId?: number) => void;
  /** Opens by itself: a notification was about it. */
  requestId?: number | null;
  /** One that waits for the viewer's answer, and who has made it. */
  newRequest?: { id: number; name: string } | null;
  /** Whose bookings wait for the viewer's answer, and the way to give it. */
  waiting?: { names: string; answer: () => void } | null;
  /** With whom and when it is. */
  head: ReactNode;
  /** Who comes. */
  people?: ReactNode;
  /** What it has brought. */
  gifts: ReactNode;
  /** What both sides think of it, once it has begun. */
  afterwards: ReactNode;
};

/** Where a lesson or meet stands, with whom and when it is, and what can be done about it. */
export function LessonDetails({
  viewer,
  call,
  change,
  enter,
  isBoardClosed = false,
  openTimeChanges,
  requestId,
  newRequest,
  waiting,
  head,
  people,
  gifts,
  afterwards,
}: LessonDetailsProps) {
  const { status, startDateTime } = call;
  const isFocused = useIsFocused();
  const lead = useEffectEvent(() => {
    if (requestId && isFocused) openTimeChanges(requestId);
  });
  useEffect(() => lead(), []);

  const dispatch = useAppDispatch();
  // What asks how it was belongs to this lesson.
  useEffect(
    () => () => {
      dispatch(updateLessonState({ prop: 'ratingPopUp', value: false }));
      dispatch(updateLessonState({ prop: 'completeLessonPopUp', value: false }));
    },
    [dispatch],
  );

  const [isCounting, setCounting] = useState(false);
  const now = useNow(isCounting ? 1 : 60);
  const isToCome = isAhead(status, startDateTime, now);
  if (isToCome !== isCounting) setCounting(isToCome);

  const isOpen = isRoomOpen(call, now);
  const steps = changesOf(...rulesFor[viewer], call, now);
  const wayTo = (wanted: NextStep['change']) => {
    const step = steps.find(each => each.change === wanted);
    return step && change && (() => change(step));
  };
  const complete = wayTo('complete');
  const cancel = wayTo('cancel');

  const shown: Record<Part, ReactNode> = {
    head,
    people,
    gifts,
    afterwards,
    enter: (
      <>
        <Button icon="video" title={labels.enterLesson} isDisabled={!isOpen} onPress={() => enter('call')} />
        <Text kind="note">{fillIn(messages.lessonRoomAllowedTimeInfo, call.startMinuteAllowance)}</Text>
      </>
    ),
    complete: complete && (
      <>
        <Button
          kind={isOpen ? 'outline' : 'primary'}
          icon="check"
          title={labels.completeLessonBooking}
          onPress={complete}
        />
        <LessonCompleteModal isMeet={viewer === 'host'} complete={complete}>
          {gifts}
        </LessonCompleteModal>
      </>
    ),
    answer: (
      <View style={styles.answers}>
        <Button kind="outline" title={labels.reject} onPress={wayTo('reject')} style={styles.answer} />
        <Button title={labels.approve} onPress={wayTo('approve')} style={styles.answer} />
      </View>
    ),
    bookings: waiting && (
      <News title={labels.awaitingYourApproval} notes={[waiting.names]} onPress={waiting.answer} canRepeat />
    ),
    newTime: newRequest && (
      <News
        title={fillIn(labels.requestToChangeLessonTime, newRequest.name)}
        onPress={() => openTimeChanges(newRequest.id)}
      />
    ),
    countdown: isToCome && (
      <View>
        <SectionHeader title={labels.timeToLesson} />
        <CountdownTimer timestamp={startDateTime} />
      </View>
    ),
    begun: <Text kind="strong">{labels.lessonStarted}</Text>,
    cancelled: <Text kind="strong">{labels.lessonIsCanceled}</Text>,
    menu: (
      <>
        <RoundMenu>
          <RoomWays isOpen={isOpen} enter={enter} />
        </RoundMenu>
        <RoundMenu>
          <RoundButtonWithIcon
            icon="microphone-settings"
            title={labels.audioSetting}
            onPress={() => open('jitsiAudioSettingScreen')}
          />
          <RoundButtonWithIcon icon="calendar-edit" title={labels.edit} onPress={() => openTimeChanges()} />
          <RoundButtonWithIcon icon="close" title={labels.cancel} isDisabled={!cancel} onPress={cancel} />
        </RoundMenu>
      </>
    ),
    boards: (
      <Button
        kind="outline"
        icon="blackboard"
        title={labels.smartBoard}
        isDisabled={isBoardClosed}
        onPress={() => enter('smartboard')}
      />
    ),
  };

  const toEdges = useToEdges();
  const bar = {
    marginHorizontal: toEdges.marginHorizontal - space.m,
    backgroundColor: COLOR.LESSON_STATUS_COLOR[status],
  };
  return (
    <>
      <View style={[styles.status, bar]}>
        <LessonStatusBadge status={status} />
      </View>
      {partsFor(viewer, status).map(part => (
        <Fragment key={part}>{shown[part]}</Fragment>
      ))}
    </>
  );
}

/** What waits for the viewer. */
const News = (row: ListRowProps) => (
  <LinkGroups groups={[[{ ...row, picture: <Icon name="bell" color={COLOR.WARNING} /> }]]} />
);

const styles = StyleSheet.create({
  status: { alignItems: 'center', marginTop: -space.m, padding: space.s },
  answers: { flexDirection: 'row', gap: space.m },
  answer: { flex: 1 },
});
