import {
  cancelImmediateLessonBeforeBooking,
  createLessonAndEnterRoom,
  endImmediateLesson,
  loadAnyOngoingImmediateLesson,
  loadMostRecentStudent,
  resetImmediateLessonState,
  selectImmediateStudent,
  updateImmediateLessonState,
} from '@/actions/lesson/now';
import { changeLesson } from '@/actions/lesson/lesson';
import { getLessonTypesAndDetailsV3 } from '@/actions/lesson/ownLesson';
import { enterImmediateRoom, enterLesson } from '@/actions/room/enterLesson';
import type { ImmediateLesson, LessonOptions } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { RoundMenu } from '@/components/basics/RoundButtonWithIcon';
import { Text } from '@/components/basics/Text';
import { pictureSize } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { Logo } from '@/img/Logo';
import { RoomWays } from '@/screens/lesson/details/RoomWays';
import { useAppDispatch, useAppSelector } from '@/store';
import { askToChange } from '@/utils/lesson/askToChange';
import { changesOf } from '@/utils/lesson/bookingRules';
import { canBeFree } from '@/utils/lesson/canBeFree';
import { ANYONE, createAnyone } from '@/utils/lesson/createAnyone';
import { termsOfLesson, type LessonOffer } from '@/utils/lesson/lessonTerms';
import { formatFee } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { formateShortTime } from '@/utils/time/dates';
import { useNow } from '@/utils/useNow';
import { BegunLesson } from './BegunLesson';
import { canChoose } from './canChoose';
import { NowForm } from './NowForm';
import { NowLinks } from './NowLinks';
import { NowScreen } from './NowScreen';
import { StudentTiles } from './StudentTiles';

/** A teacher begins a lesson at once, or comes back to the one that is open. */
export function SelectLessonTypeScreen() {
  const dispatch = useAppDispatch();
  return (
    <NowScreen
      begun={useAppSelector(state => state.lesson.immediateLesson.lesson)}
      load={() => Promise.all([dispatch(loadAnyOngoingImmediateLesson()), dispatch(loadMostRecentStudent())])}
      reset={resetImmediateLessonState}
      getTerms={() => getLessonTypesAndDetailsV3()}
      renderBegun={(lesson, renew) => <OpenLesson {...lesson} renew={renew} />}
      renderForm={options => <NewLesson {...options} />}
    />
  );
}

const TimeNow = () => <Text>{`${labels.timeNow} - ${formateShortTime(useNow(10))}`}</Text>;

function OpenLesson({ renew, ...begun }: ImmediateLesson & { renew: () => Promise<unknown> }) {
  const { lesson, bookingSlot, lessonSession } = begun;
  const dispatch = useAppDispatch();
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  const { start_date_time, end_date_time, otherUser } = lessonSession;
  const students = useAppSelector(state => state.lesson.immediateLesson.studentList);
  const invitedId = begun.selectedStudentUid ?? ANYONE;
  // The list may still load, or not be there.
  const somebody =
    invitedId === ANYONE ? createAnyone() : { ...createAnyone(), id: invitedId, FirstName: labels.student };
  const invited = students.find(({ id }) => id === invitedId) ?? somebody;
  return (
    <BegunLesson
      top={<TimeNow />}
      text={labels.ongoingImmediateLesson}
      enter={() => void dispatch(enterImmediateRoom(begun))}
      people={[otherUser ?? { ...invited, firstName: invited.FirstName, lastName: invited.LastName }]}
      picture={otherUser || invited.id !== ANYONE ? undefined : <Logo size={pictureSize.m} />}
      start_date_time={start_date_time}
      end_date_time={end_date_time}
      status={bookingSlot?.booking_slot_status_id}
      note={
        <Text kind="small">
          {fillIn(labels.nMinutes, lesson.duration)} · {formatFee(currencyCode, lesson.price)}
        </Text>
      }
      onPress={bookingSlot ? () => open('teacherLessonBookingDetailScreen', { id: bookingSlot.id }) : undefined}
      invitation={{ title: labels.shareLesson, url: lesson.shareUrl }}
      onRefresh={renew}
    >
      <RoundMenu>
        <RoomWays isOpen enter={mode => void dispatch(enterLesson({ lessonSessionId: lessonSession.id }, mode))} />
      </RoundMenu>
      <NowLinks />
      {bookingSlot ? (
        <BookedSteps {...bookingSlot} />
      ) : (
        <Button
          kind="plain"
          title={labels.cancelLessonBooking}
          onPress={() =>
            askToChange({ change: 'cancel', asks: ['cancelLessonBooking', 'areYouSureCancelLesson'] }, () =>
              dispatch(cancelImmediateLessonBeforeBooking({ lessonId: lesson.id })),
            )
          }
        />
      )}
    </BegunLesson>
  );
}

/** Completes or cancels the lesson once a student has booked it. */
function BookedSteps({
  id,
  booking_slot_status_id: status,
  start_date_time: startDateTime,
  end_date_time: endDateTime,
  completeLessonMinuteAllowance: completeMinuteAllowance,
}: NonNullable<ImmediateLesson['bookingSlot']>) {
  const dispatch = useAppDispatch();
  const call = { status, startDateTime, endDateTime, completeMinuteAllowance };
  const steps = changesOf('lesson', 'teacher', call, useNow(10));
  const wayTo = (wanted: 'complete' | 'cancel') => {
    const step = steps.find(({ change }) => change === wanted);
    return {
      isDisabled: !step,
      onPress: () =>
        step && askToChange(step, () => dispatch(endImmediateLesson(changeLesson({ id, status: step.to })))),
    };
  };
  return (
    <>
      <Button kind="outline" icon="check" title={labels.completeLessonBooking} {...wayTo('complete')} />
      <Button kind="plain" title={labels.cancelLessonBooking} {...wayTo('cancel')} />
    </>
  );
}

function NewLesson(options: LessonOptions) {
  const dispatch = useAppDispatch();
  const { studentList, selectedStudentUid: studentUid } = useAppSelector(state => state.lesson.immediateLesson);
  const student = studentList.find(({ id }) => id === studentUid);
  const terms = termsOfLesson(
    options,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const { currencyCode, limits } = terms;
  const canBeZero = limits.canBeZero && student !== undefined && canBeFree(student);
  const begin = (offer: LessonOffer, enterRoom?: boolean) =>
    createLessonAndEnterRoom({ ...offer, currencyCode, studentUid }, enterRoom);
  const popToScene = 'selectLessonTypeScreen';
  const look = (isFree: boolean, go: () => void) => () => {
    dispatch(updateImmediateLessonState({ prop: 'isFree', value: isFree }));
    go();
  };
  return (
    <NowForm
      // A fixed fee is that of a lesson of its own length.
      terms={{ ...terms, limits: { ...limits, canBeZero }, hasFixedMinutes: Boolean(terms.fixedFee) }}
      button={labels.startLesson}
      isDisabled={!student}
      send={offer => begin(offer)}
      other={{ title: labels.createAndInvite, send: offer => begin(offer, false) }}
    >
      {({ isFree }) => (
        <>
          <TimeNow />
          <StudentTiles
            students={studentList}
            selectedUid={studentUid}
            onSelect={value => {
              if (canChoose(value, isFree)) dispatch(selectImmediateStudent(value.id));
            }}
            showMore={look(isFree, () =>
              open('selectStudentScreen', { popToScene, shouldExcludeZeroFeeDisabledStudent: isFree }),
            )}
            add={look(isFree, () => open('searchStudentScreen', { popToScene, shouldPromptAddRelation: true }))}
          />
        </>
      )}
    </NowForm>
  );
}
