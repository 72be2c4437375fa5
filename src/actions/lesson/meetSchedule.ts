import * as api from '@/api/meet';
import type { MeetScheduleInvitee } from '@/api/meet';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { toPlan, toTimes } from '@/utils/lesson/lessonPlan';
import { termsOfMeet, type LessonOffer, type LessonTerms } from '@/utils/lesson/lessonTerms';
import { alert } from '@/utils/platform/alert';
import { loader, tellIfLost } from '@/actions/request';
import { changeOffer, createOffer } from './offers';

/** What the teacher may set for a meet, or for one with this user. */
export const getTeacherMeetSettings = (args: { forUserId?: number }) => api.getMeetSettings(args);

/** A meet that is offered, as its form begins. */
export async function getMeetScheduleByMeetScheduleId(args: { meetScheduleId: number }) {
  const { meetSchedule: schedule, meetSettings: settings } = await api.getMeetSchedule(args);
  const { startTime, endTime, startDateTime, endDateTime, minuteDuration: minutes, perMinutes } = schedule;
  const terms = termsOfMeet(settings, schedule.currencyCode);
  const plan = toPlan({
    startTime,
    endTime,
    startDate: startDateTime,
    endDate: endDateTime ?? endTime,
    recurringDay: schedule.recurringDay,
  });
  return {
    schedule,
    settings,
    // A fee that was set for another length than the meet's stays so.
    terms: { ...terms, perMinutes: terms.perMinutes ?? (perMinutes === minutes ? null : perMinutes) },
    first: { plan, fee: schedule.pricePerDuration, minutes },
  };
}

export type Schedule = LessonOffer & {
  terms: Pick<LessonTerms, 'currencyCode' | 'perMinutes'>;
  maxParticipants: number;
};

export function toRequest({ plan, fee, minutes, terms, maxParticipants }: Schedule) {
  const { startDate: startDateTime, endDate: endDateTime, ...times } = toTimes(plan);
  return {
    ...times,
    startDateTime,
    endDateTime,
    minuteDuration: minutes,
    isRecurring: plan.repeat !== 0,
    currencyCode: terms.currencyCode,
    pricePerDuration: fee,
    perMinutes: terms.perMinutes ?? minutes,
    maxParticipants,
  };
}

type Invitee = { id: number } | { user_id: number };
export function createNewMeetSchedule({ invitees, ...schedule }: Schedule & { invitees: Invitee[] }) {
  const times = toRequest(schedule);
  const request = { ...times, desc: '', requestRequired: true, invitees, meetScheduleSourceId: 1 as const };
  return createOffer({
    type: 'ms',
    times,
    send: async () => ({ url: (await api.createMeetSchedule(request)).inviteUrl }),
  });
}

export const saveMeetSchedule = ({ meetScheduleId, ...schedule }: Schedule & { meetScheduleId: number }) =>
  changeOffer('update', () => api.updateMeetSchedule({ ...toRequest(schedule), meetScheduleId }));

export const removeAndDeleteMeetSchedule = (args: { meetScheduleId: number }) =>
  changeOffer('delete', () => api.deleteMeetSchedule(args));

type Keep = (invitees: MeetScheduleInvitee[]) => void;
const invitations = loader();

/** Several can be on their way. The latest answer tells who is invited; where one is lost, the schedule does. */
const changeInvitees =
  (
    send: () => Promise<{ invitees?: MeetScheduleInvitee[] }>,
    { meetScheduleId }: { meetScheduleId: number },
    keep: Keep,
  ): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      await dispatch(invitations.orFail(send, ({ invitees }) => invitees && keep(invitees)));
    } catch (error) {
      const look = () => api.getMeetSchedule({ meetScheduleId });
      void dispatch(invitations(look, ({ meetSchedule }) => keep(meetSchedule.invitees)));
      if (!dispatch(tellIfLost(error))) alert('', messages.somethingWentWrongPlsTryLtr);
    }
  };
export const addMeetScheduleInvitee = (args: Parameters<typeof api.createMeetScheduleInvitee>[0], keep: Keep) =>
  changeInvitees(() => api.createMeetScheduleInvitee(args), args, keep);
export const removeMeetScheduleInvitee = (args: Parameters<typeof api.deleteMeetScheduleInvitee>[0], keep: Keep) =>
  changeInvitees(() => api.deleteMeetScheduleInvitee(args), args, keep);
