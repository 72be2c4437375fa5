import { useEffect } from 'react';
import {
  cancelImmediateLessonBeforeBooking,
  createImmediateLesson,
  getImmediateLesson,
  getImmediateStudents,
  resetImmediateLessonState,
  updateImmediateLessonState,
  type BegunLesson as Begun,
} from '@/actions/lesson/immediate';
import { getLessonTypesAndDetailsV3 } from '@/actions/lesson/ownLesson';
import { enterImmediateRoom, enterLesson } from '@/actions/room/enterLesson';
import type { LessonOptions } from '@/api/lesson';
import type { Contact } from '@/api/profile';
import { RoundButtonWithIcon, RoundMenu } from '@/components/basics/RoundButtonWithIcon';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { createAnyone } from '@/utils/lesson/createAnyone';
import { termsOfLesson, type LessonOffer } from '@/utils/lesson/lessonTerms';
import { formatPrice } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { RoomWays } from '@/screens/lesson/details/RoomWays';
import { BegunLesson } from './BegunLesson';
import { canBeFree, canChoose } from './canChoose';
import { NowForm } from './NowForm';
import { NowScreen } from './NowScreen';
import { StudentTiles } from './StudentTiles';

/** A teacher begins a lesson at once, or comes back to the one that is open. */
export function SelectLessonTypeScreen() {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      dispatch(resetImmediateLessonState());
    },
    [dispatch],
  );
  return (
    <NowScreen
      getBegun={getImmediateLesson}
      getTerms={async () => {
        const [options, students] = await Promise.all([getLessonTypesAndDetailsV3(), getImmediateStudents()]);
        return { options, students };
      }}
      renderBegun={(lesson, renew) => <OpenLesson {...lesson} renew={renew} />}
      renderForm={(terms, show) => <NewLesson {...terms} show={show} />}
    />
  );
}

function OpenLesson({ renew, ...begun }: Begun & { renew: () => Promise<unknown> }) {
  const { lesson, bookingSlot, lessonSession } = begun;
  const dispatch = useAppDispatch();
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  const { start_date_time, end_date_time, otherUser } = lessonSession;
  const cancel = () => void dispatch(cancelImmediateLessonBeforeBooking({ lessonId: lesson.id })).then(() => renew());
  return (
    <BegunLesson
      text={labels.ongoingImmediateLesson}
      enter={() => void dispatch(enterImmediateRoom(begun))}
      people={[otherUser ?? { firstName: labels.anyone, lastName: '', avatarUrl: null }]}
      start_date_time={start_date_time}
      end_date_time={end_date_time}
      status={bookingSlot?.booking_slot_status_id}
      note={
        <Text kind="small">
          {fillIn(labels.nMinutes, lesson.duration)} · {formatPrice(currencyCode, Number(lesson.price).toFixed(2))}
        </Text>
      }
      shareUrl={lesson.shareUrl}
      openDetails={bookingSlot ? () => open('teacherLessonBookingDetailScreen', { id: bookingSlot.id }) : undefined}
      cancel={
        bookingSlot
          ? undefined
          : () => confirm(labels.cancelLessonBooking, messages.areYouSureCancelLesson, cancel, { isDestructive: true })
      }
      onRefresh={renew}
    >
      <RoundMenu>
        <RoomWays isOpen enter={mode => void dispatch(enterLesson({ lessonSessionId: lessonSession.id }, mode))} />
        <RoundButtonWithIcon
          icon="microphone-settings"
          title={labels.audioSetting}
          onPress={() => open('jitsiAudioSettingScreen')}
        />
      </RoundMenu>
    </BegunLesson>
  );
}

type NewLessonProps = { options: LessonOptions; students: Contact[]; show: (lesson: Begun) => void };

function NewLesson({ options, students, show }: NewLessonProps) {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(state => state.lesson.immediateLesson.student);
  const choose = (value: typeof chosen) => dispatch(updateImmediateLessonState({ prop: 'student', value }));
  const student = chosen ?? students[0] ?? createAnyone();
  const terms = termsOfLesson(
    options,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const { currencyCode, limits } = terms;
  const canBeZero = limits.canBeZero && canBeFree(student);
  const begin = (goOn: 'enter' | 'invite') => (offer: LessonOffer) =>
    createImmediateLesson({ ...offer, currencyCode, studentUid: student.id }, goOn, show);
  return (
    <NowForm
      // A fixed fee is that of a lesson of its own length.
      terms={{ ...terms, limits: { ...limits, canBeZero }, hasFixedMinutes: Boolean(terms.fixedFee) }}
      button={labels.startLesson}
      send={begin('enter')}
      other={{ title: labels.createAndInvite, send: begin('invite') }}
    >
      {({ isFree }) => (
        <StudentTiles
          students={students}
          value={student}
          onChange={value => {
            if (canChoose(value, isFree)) choose(value);
          }}
          showMore={() => {
            choose(student);
            open('selectStudentScreen', {
              popToScene: 'selectLessonTypeScreen',
              shouldExcludeZeroFeeDisabledStudent: isFree,
            });
          }}
        />
      )}
    </NowForm>
  );
}
