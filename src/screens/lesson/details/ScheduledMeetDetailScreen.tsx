import { CHANGE_REQUEST } from '@/constants/values';
import { useRef, useState } from 'react';
import { checkMeet } from '@/actions/lesson/afterCall';
import {
  completeMeet,
  getScheduledMeetDetailsByMeetId,
  updateMeetBookingsStatus,
  updateMeetStatus,
} from '@/actions/lesson/meetDetail';
import { enterMeet } from '@/actions/room/enterMeet';
import type { RoomMode } from '@/actions/room/openCall';
import type { Meet } from '@/api/meet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { GiftReceived } from '@/screens/lesson/GiftReceived';
import { MeetAfterwards } from '@/screens/lesson/review/MeetAfterwards';
import { MeetPeople } from '@/screens/lesson/review/MeetPeople';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { askToChange } from '@/utils/lesson/askToChange';
import { canMove, isWaiting, statusOf, type NextStep } from '@/utils/lesson/bookingRules';
import { formatFee } from '@/utils/money/money';
import { formatName } from '@/utils/people/names';
import { open, type SceneProps } from '@/utils/navigation';
import { day } from '@/utils/time/day';
import { listed } from '@/utils/punctuation';
import { askToCompleteMeet } from './askToCompleteMeet';
import { LessonDetails } from './LessonDetails';
import { LessonHead } from './LessonHead';
import { OpenedLesson } from './OpenedLesson';

/** A meet as its host or a participant sees it. */
export function ScheduledMeetDetailScreen({
  route: {
    params: { meetId, meetChangeRequestId, isExitFromMeet = false },
  },
}: SceneProps<'scheduledMeetDetailScreen'>) {
  const dispatch = useAppDispatch();
  const opened = useAppSelector(state => state.meet.meetDetail);
  const [isAfterCall, setAfterCall] = useState(isExitFromMeet);
  const load = async () => {
    const isLoaded = await dispatch(getScheduledMeetDetailsByMeetId({ meetId }));
    if (!isLoaded || !isAfterCall) return;
    setAfterCall(false);
    dispatch(checkMeet());
  };
  return (
    <OpenedLesson record={opened.meet_id === meetId ? opened : null} load={load}>
      {meet => <ScheduledMeet meet={meet} requestId={meetChangeRequestId} />}
    </OpenedLesson>
  );
}

function ScheduledMeet({ meet, requestId }: { meet: Meet; requestId?: number | null }) {
  const dispatch = useAppDispatch();
  const { meet_id: meetId, meet_booking_id: bookingId, is_creator: isCreator, creator_to_receive_txns: income } = meet;
  const { start_date_time, end_date_time } = meet;
  const status = statusOf(meet) || meet.meet_status_id;
  const host = {
    firstName: meet.creator_first_name,
    lastName: meet.creator_last_name,
    avatarUrl: meet.creator_avatar_url,
  };
  const hostName = formatName(host.firstName, host.lastName);

  const newRequest = useAppSelector(state =>
    state.meet.meetChangeRequests.changeRequestList.find(
      request =>
        isCreator &&
        request.meet_id === meetId &&
        request.change_request_status_id === CHANGE_REQUEST.PENDING &&
        request.requestor_user_id !== meet.creator_user_id,
    ),
  );

  const change = ({ to }: NextStep) => {
    if (isCreator) void dispatch(to === 'CP' ? completeMeet({ meetId }) : updateMeetStatus({ meetId, status: to }));
    else if (bookingId)
      void dispatch(updateMeetBookingsStatus({ meetId, meetBookingIds: [bookingId], isCreator, status: to }));
  };
  const people = useRef<Opening>(null);
  const waiting = isCreator ? meet.participants.filter(isWaiting) : [];
  const ask = (step: NextStep) => {
    if (step.change === 'complete')
      askToCompleteMeet(
        meet,
        () => change(step),
        () => people.current?.open(),
      );
    else askToChange(step, () => change(step));
  };
  const enter = (mode: RoomMode) => {
    const go = () => void dispatch(enterMeet({ meetId }, mode, { isViewSmartboardOnly: status === 'CP' }));
    if (mode === 'smartboard' || !waiting.length) return go();
    confirm(
      labels.attention,
      messages.plsActionTheRequestedBookingsBeforeEnteringClassroom,
      () => people.current?.open(),
      { yes: labels.lessonParticipants, no: labels.later, onNo: go },
    );
  };
  const openTimeChanges = (meetChangeRequestId?: number) =>
    open('meetChangeRequestListScreen', {
      meetId,
      duration: day(end_date_time).diff(start_date_time, 'minute'),
      isAllowMakeChangeRequest: canMove(status),
      creatorUserName: hostName,
      isCreator,
      meetChangeRequestId,
    });
  return (
    <LessonDetails
      viewer={isCreator ? 'host' : 'guest'}
      call={{
        status,
        startDateTime: start_date_time,
        endDateTime: end_date_time,
        startMinuteAllowance: meet.start_minute_allowance,
        endMinuteAllowance: meet.end_minute_allowance,
        completeMinuteAllowance: meet.complete_minute_allowance,
        minHour: meet.student_cancel_late_booking_hour,
      }}
      change={isCreator || bookingId ? ask : undefined}
      enter={enter}
      isBoardClosed={meet.smartboardDisabled}
      openTimeChanges={openTimeChanges}
      newRequest={
        newRequest && {
          id: newRequest.id,
          name: formatName(newRequest.requestor_first_name, newRequest.requestor_last_name),
        }
      }
      waiting={
        waiting.length
          ? {
              names: listed(...waiting.map(({ first_name, last_name }) => formatName(first_name, last_name))),
              answer: () => people.current?.open(),
            }
          : null
      }
      requestId={requestId}
      head={
        <LessonHead
          status={status}
          start_date_time={start_date_time}
          end_date_time={end_date_time}
          person={host}
          title={fillIn(labels.creatorNameLesson, hostName.toUpperCase())}
          reference={String(meetId)}
          shareUrl={meet.inviteUrl}
          income={isCreator && income ? formatFee(income.currencyCode, income.amount) : null}
        />
      }
      people={<MeetPeople meet={meet} list={people} />}
      gifts={<GiftReceived meetId={meetId} />}
      afterwards={<MeetAfterwards meet={meet} isOver={status === 'CP'} />}
    />
  );
}
