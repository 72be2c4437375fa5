import { useEffect, useEffectEvent, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { updateLessonState } from '@/actions/lesson/lesson';
import { shareLesson } from '@/actions/lesson/shareLesson';
import type { RoomMode } from '@/actions/room/openCall';
import type { BookingStatus, Period, Person } from '@/api/lesson';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { addToCalendar } from '@/utils/lesson/addToCalendar';
import {
  canMove,
  changesOf,
  isAhead,
  isRoomOpen,
  takesTime,
  type NextStep,
  type Side,
  type Subject,
} from '@/utils/lesson/bookingRules';
import { open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { useNow } from '@/utils/useNow';
import { Button } from '@/components/basics/Button';
import { CountdownTimer } from './CountdownTimer';
import { RoundButtonWithIcon, RoundMenu } from '@/components/basics/RoundButtonWithIcon';
import { Text } from '@/components/basics/Text';
import { GiftReceived } from '@/screens/lesson/GiftReceived';
import { LessonCompleteModal } from '@/screens/lesson/review/LessonCompleteModal';
import { LessonStatusBadge } from '@/components/lesson/LessonStatusBadge';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { LinkGroups } from '@/components/list/LinkGroups';
import type { ListRowProps } from '@/components/list/ListRow';
import { SectionHeader } from '@/components/list/SectionHeader';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Avatar } from '@/components/people/Avatar';
import { useToEdges } from '@/components/screen/useToEdges';
import { RoomWays } from './RoomWays';
import { Icon } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';

type HeadProps = Period & {
  status: BookingStatus;
  /** The other side of a lesson, the host of a meet. */
  person: Person;
  /** In place of the person's name. */
  title?: string;
  openProfile?: () => void;
  /** Names its entry in the phone's calendar. */
  reference: string;
  shareUrl?: string | null;
  /** What it brings the viewer. */
  income?: string | null;
};

export type LessonDetailsProps = HeadProps & {
  /** What the viewer can do follows from these. */
  of: Subject;
  by: Side;
  completeMinuteAllowance?: number | null;
  minHour?: number;
  /** Who was invited to a meet and hasn't booked it has nothing to change. */
  change?: (step: NextStep) => void;
  /** Minutes before the start and after the end in which the call can be entered. */
  startMinuteAllowance: number;
  endMinuteAllowance: number;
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
  /** Who comes. */
  people?: ReactNode;
  /** Names the gifts that it has brought. */
  gifts: ComponentProps<typeof GiftReceived>;
  /** What both sides think of it, once it has begun. */
  afterwards: ReactNode;
};

/** Where a lesson or meet stands, with whom and when it is, and what can be done about it. */
export function LessonDetails({
  of,
  by,
  completeMinuteAllowance,
  minHour,
  change,
  startMinuteAllowance,
  endMinuteAllowance,
  enter,
  isBoardClosed = false,
  openTimeChanges,
  requestId,
  newRequest,
  waiting,
  people,
  gifts,
  afterwards,
  ...head
}: LessonDetailsProps) {
  const { status, start_date_time: startDateTime, end_date_time: endDateTime } = head;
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

  const steps = changesOf(of, by, { status, startDateTime, endDateTime, completeMinuteAllowance, minHour }, now);
  const wayOf = (wanted: NextStep['change']) => {
    const step = steps.find(each => each.change === wanted);
    return step && change && (() => change(step));
  };
  const isOpen = isRoomOpen({ status, startDateTime, endDateTime, startMinuteAllowance, endMinuteAllowance }, now);
  const isOver = status === 'CP';
  const isBooked = takesTime(status);
  const [complete, approve, reject, cancel] = (['complete', 'approve', 'reject', 'cancel'] as const).map(wayOf);
  const toEdges = useToEdges();
  // Once it opens it stands first, in sight on any phone.
  const door = <Button icon="video" title={labels.enterLesson} isDisabled={!isOpen} onPress={() => enter('call')} />;

  return (
    <>
      <View
        style={[
          styles.status,
          {
            marginHorizontal: toEdges.marginHorizontal - space.m,
            backgroundColor: COLOR.LESSON_STATUS_COLOR[status],
          },
        ]}
      >
        <LessonStatusBadge status={status} />
      </View>
      {isOpen ? door : null}
      {complete ? (
        <>
          <Button
            kind={isOpen ? 'outline' : 'primary'}
            icon="check"
            title={labels.completeLessonBooking}
            onPress={complete}
          />
          <LessonCompleteModal isMeet={of !== 'lesson'} complete={complete}>
            <GiftReceived {...gifts} />
          </LessonCompleteModal>
        </>
      ) : null}
      {approve ? (
        <View style={styles.answers}>
          <Button kind="outline" title={labels.reject} onPress={reject} style={styles.answer} />
          <Button title={labels.approve} onPress={approve} style={styles.answer} />
        </View>
      ) : null}
      {waiting && isBooked ? (
        <News title={labels.awaitingYourApproval} notes={[waiting.names]} onPress={waiting.answer} canRepeat />
      ) : null}
      {newRequest && canMove(status) ? (
        <News
          title={fillIn(labels.requestToChangeLessonTime, newRequest.name)}
          onPress={() => openTimeChanges(newRequest.id)}
        />
      ) : null}
      <Head {...head} />
      {people}
      {isToCome ? (
        <View>
          <SectionHeader title={labels.timeToLesson} />
          <CountdownTimer timestamp={startDateTime} />
        </View>
      ) : null}
      {status === 'IP' ? <Text kind="strong">{labels.lessonStarted}</Text> : null}
      {isCancelled(status, of) ? <Text kind="strong">{labels.lessonIsCanceled}</Text> : null}
      {isBooked ? (
        <>
          {isOpen ? null : door}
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
          <Text kind="note">{fillIn(messages.lessonRoomAllowedTimeInfo, startMinuteAllowance)}</Text>
        </>
      ) : null}
      {status === 'IP' || isOver ? (
        <>
          <GiftReceived {...gifts} />
          {afterwards}
        </>
      ) : null}
      {isOver ? (
        <Button
          kind="outline"
          icon="blackboard"
          title={labels.smartBoard}
          isDisabled={isBoardClosed}
          onPress={() => enter('smartboard')}
        />
      ) : null}
    </>
  );
}

/** What waits for the viewer. */
const News = (row: ListRowProps) => (
  <LinkGroups groups={[[{ ...row, picture: <Icon name="bell" color={COLOR.WARNING} /> }]]} />
);

const isCancelled = (status: BookingStatus, of: Subject) =>
  ['CT', 'CTT', 'CSM', 'CSL'].includes(status) || (status === 'CSE' && of !== 'lesson');

function Head({ person, title, openProfile, reference, shareUrl, income, status, ...times }: HeadProps) {
  const hasEntry = status === 'CF' && Boolean(times.start_date_time);
  const isTeacher = useAppSelector(isVMXTeacher);
  const name = formatName(person.firstName, person.lastName);
  const addToPhone = () => void addToCalendar({ ...times, ...person, reference_id: reference }, isTeacher);
  return (
    <SolidItemContainer>
      <MaybeTouchable onPress={openProfile} style={styles.person}>
        <Avatar uri={person.avatarUrl} name={name} size="l" />
        <View style={styles.texts}>
          <Text kind="subtitle">{title ?? name}</Text>
          <LessonTimes {...times} hasWeekday />
          {income ? <Text kind="small">{income}</Text> : null}
        </View>
      </MaybeTouchable>
      {hasEntry || shareUrl ? (
        <View style={styles.links}>
          {hasEntry ? <Button kind="plain" icon="calendar" title={labels.addToCalendar} onPress={addToPhone} /> : null}
          {shareUrl ? (
            <Button kind="plain" icon="share" title={labels.share} onPress={() => shareLesson(shareUrl)} />
          ) : null}
        </View>
      ) : null}
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  status: { alignItems: 'center', marginTop: -space.m, padding: space.s },
  answers: { flexDirection: 'row', gap: space.m },
  answer: { flex: 1 },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xs },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    marginVertical: -space.s,
  },
});
