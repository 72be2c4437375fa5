import type { ChosenSlot } from '@/api/lesson';
import { getInvitedMeetDetail } from '@/api/meet';
import { meet } from '@/reducers/meet';
import type { State, Thunk } from '@/store';
import { day } from '@/utils/time/day';
import { getFirstAvailableSlot } from '@/utils/lesson/firstAvailableSlot';
import { open } from '@/utils/navigation';
import { loader, tellIfLost } from '@/actions/request';
import { isOffered } from './isOffered';

export const { updateMeetDetailModalState, resetMeetDetailModalState } = meet.actions;

type Found = Awaited<ReturnType<typeof getInvitedMeetDetail>>;
type Outcome = Partial<Pick<State['meet']['meetDetailModal'], 'mode' | 'meet' | 'meetSchedule'>>;

/** The query of an invitation link, or else the id of a meet. */
type Invitation = State['meet']['meetDetailModal']['invitation'];

const latest = loader();

/** Shows what a meet invitation offers. Its own host gets to the meet itself. */
export const getMeetDetailForModal =
  ({ query, meetId }: Invitation): Thunk<Promise<unknown>> =>
  dispatch => {
    dispatch(updateMeetDetailModalState({ prop: 'loading', value: true }));
    dispatch(updateMeetDetailModalState({ prop: 'invitation', value: { query, meetId } }));
    dispatch(updateMeetDetailModalState({ prop: 'visible', value: true }));
    return dispatch(
      latest<Found | { refusal: unknown }>(
        () => getInvitedMeetDetail({ query, meetId }).catch((refusal: unknown) => ({ refusal })),
        (found, _, getState) => {
          const isDismissed = !getState().meet.meetDetailModal.visible;
          if (isDismissed || ('refusal' in found && dispatch(tellIfLost(found.refusal))))
            dispatch(resetMeetDetailModalState());
          else if ('refusal' in found) dispatch(showOutcome({ mode: found.refusal === 303 ? 4 : 0 }));
          else dispatch(take(found));
        },
      ),
    );
  };

const take =
  ({ isCreator, meetId, meetScheduleId, creatorProfile, meet: booked, meetSchedule }: Found): Thunk =>
  dispatch => {
    if (isCreator) {
      dispatch(resetMeetDetailModalState());
      if (meetId) open('scheduledMeetDetailScreen', { meetId });
      else if (meetScheduleId) open('editMeetScheduleScreen', { meetScheduleId });
      return;
    }
    dispatch(updateMeetDetailModalState({ prop: 'creatorProfile', value: creatorProfile }));
    dispatch(showOutcome(booked ? { mode: 1, meet: booked } : offerOf(meetSchedule)));
  };

/** The next time of a schedule, which may have begun. */
export const getFirstAvailableMeetSlot = (schedule: NonNullable<Found['meetSchedule']>) =>
  getFirstAvailableSlot(
    { ...schedule, recurring_day: schedule.is_recurring ? schedule.recurring_day : null },
    { mayHaveBegun: true },
    new Date(),
  );

/** The schedule at its next time. */
function offerOf(schedule: Found['meetSchedule']): Outcome {
  const next = schedule && getFirstAvailableMeetSlot(schedule);
  if (!next) return { mode: 0 };
  const { startTime, endTime } = next;
  return {
    mode: 2,
    meetSchedule: {
      ...schedule,
      start_time: startTime.toISOString(),
      end_time: endTime.toISOString(),
      duration: day(endTime).diff(startTime, 'minute'),
    },
  };
}

/** Whether the invitation still offers this time: its places may have gone to others meanwhile. */
export const isMeetOffered = (invitation: Invitation, time: ChosenSlot) =>
  isOffered(
    () => getInvitedMeetDetail(invitation),
    time,
    ({ meet: booked, meetSchedule }) => (booked ? 'booked' : offerOf(meetSchedule).meetSchedule),
  );

const showOutcome =
  ({ mode = 0, meet: booked = null, meetSchedule = null }: Outcome): Thunk =>
  dispatch => {
    dispatch(updateMeetDetailModalState({ prop: 'meet', value: booked }));
    dispatch(updateMeetDetailModalState({ prop: 'meetSchedule', value: meetSchedule }));
    dispatch(updateMeetDetailModalState({ prop: 'mode', value: mode }));
    dispatch(updateMeetDetailModalState({ prop: 'loading', value: false }));
  };
