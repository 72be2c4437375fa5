import * as api from '@/api';
import type { LessonTime, OwnLesson, TimeWindow } from '@/api/lesson';
import type { EditedMeetSchedule, HostedMeetSchedule } from '@/api/meet';
import { LESSON_TYPE } from '@/constants/values';
import { isKept } from '@/utils/lesson/bookingRules';
import { answer, refuse, type Request } from '../answer';
import type { Json } from '../arrival';
import { addCall } from '../world/calls';
import { otherIn, roomOf } from '../world/chats';
import { openNow } from '../world/immediate';
import { invitationTo } from '../world/invitations';
import { answerLessonRequest } from '../world/lessonRequests';
import { meetOf } from '../world/meets';
import { notify } from '../world/notices';
import { addOffer, canBook, offerFor, offersOf, openOffersOf, priceOf, studentOf, type Offer } from '../world/offers';
import { nameOf, type Person } from '../world/people';
import { isBooked } from '../world/privateLessons';
import { contactOf, schoolRateOf, termsFor } from '../world/terms';
import { MINUTE, timestamp } from '../world/times';
import type { World } from '../world/world';
import type { Asker } from './booking';

/** What a teacher offers to students: lessons and meet schedules, as their forms and lists show them. */

export const teacherOnly = ({ user }: Asker) => (user.record.teachId ? user : refuse(403));

const windowOf = ({ startTime, endTime, startDate, endDate, recurringDay }: Json<LessonTime>): TimeWindow => {
  const [start_time, end_time, start_date_time, end_date_time] = [startTime, endTime, startDate, endDate].map(time =>
    Number.isNaN(Date.parse(time)) ? refuse(422) : new Date(time).toISOString(),
  );
  if (end_time <= start_time || end_date_time < timestamp().replace(' ', 'T')) refuse(422);
  return { start_time, end_time, start_date_time, end_date_time, recurring_day: recurringDay || null };
};
const timeOf = ({ start_time, end_time, start_date_time, end_date_time, recurring_day }: Offer): LessonTime => ({
  startTime: start_time,
  endTime: end_time,
  startDate: start_date_time,
  endDate: end_date_time,
  recurringDay: recurring_day,
});

/** How long a price pays for. A school's rate says so itself. */
const paidMinutes = ({ world, user }: Asker, minutes: number) =>
  schoolRateOf(world, user)?.minutes ?? (minutes > 0 ? minutes : refuse(422));
export const amountOf = (amount: api.Amount) => (Number(amount) >= 0 ? amount : refuse(422));

/** Tells students what they can book now. Who has asked for this time hears that the teacher agrees. */
export function invite(
  world: World,
  teacher: Person,
  students: Person[],
  { start_time, slot_type, callId }: Offer,
  requestId?: number | null,
) {
  const name = nameOf(teacher);
  const when = `{${timestamp(Date.parse(start_time))}}`;
  for (const student of students) {
    const request = world.lessonRequests.find(
      ({ id, status, studentId, teacherId, start_date_time }) =>
        status === 1 &&
        studentId === student.record.id &&
        teacherId === teacher.record.id &&
        (id === requestId || Date.parse(start_date_time) === Date.parse(start_time)),
    );
    if (request) answerLessonRequest(world, request, 2);
    else
      notify(
        world,
        student,
        'freeTeacher',
        [
          `${name} offers you a lesson on ${when}.`,
          `${name} 为您安排了 ${when} 的课程。`,
          `${name} 為您安排了 ${when} 的課程。`,
        ],
        { from: teacher, meet_id: slot_type === 'ms' ? callId : undefined },
      );
  }
}
const peopleBy = (world: World, ids: number[]) => ids.map(id => world.personById(id) ?? refuse(422));

/** What the host offers still, without what one student finds in the chat. */
const ownOffers = ({ world, user }: Asker, type?: Offer['slot_type']) =>
  offersOf(world, user).filter(
    offer =>
      !offer.callId &&
      (!type || offer.slot_type === type) &&
      (!offer.forId || !world.calls.some(({ offerId, status }) => offerId === offer.id && isKept(status))) &&
      Date.parse(offer.end_date_time) > Date.now(),
  );

const studentNamed = (world: World, offer: Offer) => {
  const student = studentOf(world, offer)?.record;
  return (
    student && { studentUserId: student.id, studentFirstName: student.firstName, studentLastName: student.lastName }
  );
};

answer(api.getHostedMeetScheduleList, request => ({
  meetSchedules: ownOffers(request).map((offer): HostedMeetSchedule => {
    const isLesson = offer.slot_type === 's';
    return {
      ...timeOf(offer),
      ...studentNamed(request.world, offer),
      _id: `${isLesson ? 'l' : 'ms'}${offer.id}`,
      type: isLesson ? 'l' : 'ms',
      lesson_id: offer.lesson_id,
      meet_schedule_id: offer.meet_schedule_id,
      pricePerDuration: offer.price.fee,
      perMinutes: offer.min_duration,
      currencyCode: offer.price.currencyCode,
    };
  }),
}));

const invitationsOf = (world: World, { id, invitations }: Offer) =>
  invitations.map(invitation => {
    const { id: user_id, ...contact } = contactOf(world.personById(invitation.personId)!);
    return { ...contact, user_id, meet_schedule_invitee_id: invitation.id, meet_schedule_id: id };
  });

const scheduleBy = ({ world, user }: Asker, id: unknown) =>
  world.offers.find(
    offer => offer.meet_schedule_id === Number(id) && offer.hostId === user.record.id && !offer.deletedAt,
  ) ?? refuse(404);

answer(api.getMeetSchedule, request => {
  const { world, user, lang, origin, args } = request;
  const offer = scheduleBy(request, args.msid);
  const meetSchedule: EditedMeetSchedule = {
    meetScheduleId: offer.id,
    currencyCode: offer.price.currencyCode,
    pricePerDuration: offer.price.fee,
    perMinutes: offer.min_duration,
    description: '',
    timeZoneName: '',
    startTime: offer.start_time,
    endTime: offer.end_time,
    startDateTime: offer.start_date_time,
    endDateTime: offer.end_date_time,
    minuteDuration: (Date.parse(offer.end_time) - Date.parse(offer.start_time)) / MINUTE,
    isRecurring: Boolean(offer.isRecurring),
    recurringDay: offer.recurring_day,
    maxParticipants: offer.places ?? 1,
    invitees: invitationsOf(world, offer),
    inviteUrl: invitationTo(offer, origin),
  };
  return { meetSchedule, meetSettings: termsFor(world, user, lang).meetSettings };
});

const datesOf = ({
  startDateTime,
  endDateTime,
  ...times
}: Json<api.NewTime & Omit<LessonTime, 'startDate' | 'endDate'>>) =>
  windowOf({ ...times, startDate: startDateTime, endDate: endDateTime });

answer(api.createMeetSchedule, request => {
  const { world, user, origin, body } = request;
  const host = teacherOnly(request);
  const isImmediate = body.meetScheduleSourceId === 2;
  if (isImmediate && openNow(world, host, 'ms')) refuse(409);
  const invited = peopleBy(
    world,
    body.invitees.map(invitee => ('user_id' in invitee ? invitee.user_id : invitee.id)),
  );
  const offer = addOffer(world, host, {
    ...datesOf(body),
    type: 'ms',
    min_duration: paidMinutes(request, body.perMinutes),
    amount: amountOf(body.pricePerDuration),
    invited,
    places: Math.max(body.maxParticipants, invited.length),
    isSettled: !body.requestRequired,
    isRecurring: Boolean(body.isRecurring),
    callId: isImmediate ? world.newId() : undefined,
  });
  const call = isImmediate
    ? addCall(world, offer, Date.parse(offer.start_time), { id: offer.callId, minutes: body.minuteDuration })
    : null;
  invite(world, host, invited, offer);
  return { inviteUrl: invitationTo(offer, origin), meet: call && meetOf(world, call, user, origin) };
});
answer(api.updateMeetSchedule, request => {
  const { body, args } = request;
  const offer = scheduleBy(request, args.meetScheduleId);
  Object.assign(offer, datesOf(body), {
    price: priceOf(request.world, request.user, amountOf(body.pricePerDuration)),
    min_duration: paidMinutes(request, body.perMinutes),
    places: Math.max(body.maxParticipants, offer.invitations.length),
    isRecurring: Boolean(body.isRecurring),
  });
  return {};
});
answer(api.deleteMeetSchedule, request => {
  scheduleBy(request, request.args.meetScheduleId).deletedAt = timestamp();
  return {};
});

answer(api.createMeetScheduleInvitee, request => {
  const { world, user, body } = request;
  const offer = scheduleBy(request, body.meetScheduleId);
  const [student] = peopleBy(world, [body.inviteeUserId]);
  if (!offer.invitations.some(({ personId }) => personId === student.record.id)) {
    offer.invitations.push({ id: world.newId(), personId: student.record.id });
    offer.places = Math.max(offer.places ?? 1, offer.invitations.length);
    invite(world, user, [student], offer);
  }
  return { invitees: invitationsOf(world, offer) };
});
answer(api.deleteMeetScheduleInvitee, request => {
  const offer = scheduleBy(request, request.body.meetScheduleId);
  offer.invitations = offer.invitations.filter(({ id }) => id !== Number(request.args.meetScheduleInviteeId));
  return { invitees: invitationsOf(request.world, offer) };
});

answer(api.getLessonTypeListV3, ({ world, user, lang, args }) => {
  const room = args.crid ? roomOf(world, user, args.crid) : undefined;
  const studentId = room ? otherIn(world, room, user).record.id : Number(args.uid);
  return { details: termsFor(world, user, lang, studentId).lessonOptions };
});
answer(api.getLessonTypeListV2, ({ world, user, lang }) => ({ details: termsFor(world, user, lang).lessonOptions }));
answer(api.getLessonTypeList, ({ world, user, lang }) => ({
  lessonTypes: [{ value: LESSON_TYPE.OFFERED, description: '' }],
  details: termsFor(world, user, lang).lessonOptions,
}));

const lessonBy = ({ world, user }: Asker, id: unknown) =>
  world.offers.find(offer => offer.lesson_id === Number(id) && offer.hostId === user.record.id && !offer.deletedAt) ??
  refuse(404);

type NewLesson = {
  notifyList: string;
  slots: LessonTime[];
  duration: number;
  fee: api.Amount;
  requestRequired: boolean;
  lessonRequestId?: number | null;
};
function createLesson(request: Request<object, NewLesson>) {
  const { world, origin, body } = request;
  const host = teacherOnly(request);
  const notified = peopleBy(
    world,
    (JSON.parse(body.notifyList) as { id: number }[]).map(({ id }) => id),
  );
  const offers = body.slots.map(slot =>
    addOffer(world, host, {
      ...windowOf(slot),
      type: 's',
      min_duration: paidMinutes(request, body.duration),
      amount: amountOf(body.fee),
      isSettled: !body.requestRequired,
      // "Available for everyone" is what the form says where nobody is chosen.
      invited: notified,
    }),
  );
  const [offer = refuse(422)] = offers;
  invite(world, host, notified, offer, body.lessonRequestId);
  return { shareUrl: invitationTo(offer, origin) };
}
answer(api.createLessonV3, createLesson);
answer(api.createLesson, createLesson);

const isListed = ({ isUnlisted }: Offer) => (isUnlisted ? 2 : 1);

/** What a student sees of a teacher's lessons. */
answer(api.getLessonsByTeachProfileId, ({ world, user, args }) => {
  const teacher = world.teacherBy(args.tpid) ?? refuse(404);
  return {
    teacherName: nameOf(teacher),
    lessons: openOffersOf(world, teacher)
      .filter(offer => offer.slot_type === 's' && canBook(user, offer))
      .map(offer => ({
        id: offer.lesson_id!,
        teachProfileId: Number(args.tpid),
        lessonName: 'Lesson',
        lessonDescription: '',
        duration: offer.min_duration,
        requestRequired: !offer.isSettled,
        lessonTypeId: offer.lesson_type_id!,
        lessonTypeName: '',
        price: offerFor(world, user, offer).price,
      })),
  };
});
answer(api.getTeacherLessonList, request => ({
  lessons: ownOffers(request, 's').map((offer): OwnLesson => ({
    ...timeOf(offer),
    ...studentNamed(request.world, offer),
    id: offer.lesson_id!,
    duration: offer.min_duration,
    price: offer.price.fee,
    currencyCode: offer.price.currencyCode,
    lesson_status_id: isListed(offer),
  })),
}));
answer(api.getTeacherLessonDetail, request => {
  const { world, user, lang, origin, args } = request;
  const offer = lessonBy(request, args.id);
  const { min_fee, max_fee } = termsFor(world, user, lang).lessonOptions;
  const student = studentOf(world, offer)?.record;
  return {
    lesson: {
      id: offer.lesson_id!,
      lessonTypeId: offer.lesson_type_id,
      lessonTypeName: '',
      duration: offer.min_duration,
      lessonName: '',
      lessonDescription: '',
      lessonStatusId: isListed(offer),
      fee: offer.price.fee,
      requestRequired: !offer.isSettled,
      min_fee,
      max_fee,
      for_user_id: student?.id ?? null,
      forUser: student
        ? {
            id: student.id,
            firstName: student.firstName,
            lastName: student.lastName,
            avatarUrl: student.avatarUrl ?? null,
          }
        : null,
      shareUrl: invitationTo(offer, origin),
    },
    bookingSlots: [timeOf(offer)],
  };
});

function updateLesson(
  request: Request<
    { id: string },
    { duration: number; fee: api.Amount; requestRequired: boolean; slots: LessonTime[] }
  >,
) {
  const { duration, fee, requestRequired, slots } = request.body;
  Object.assign(lessonBy(request, request.args.id), windowOf(slots[0] ?? refuse(422)), {
    min_duration: paidMinutes(request, duration),
    price: priceOf(request.world, request.user, amountOf(fee)),
    isSettled: !requestRequired,
  });
  return {};
}
answer(api.updateLessonV3, updateLesson);
answer(api.updateLesson, updateLesson);
answer(api.teacherRelistLesson, request => {
  lessonBy(request, request.args.id).isUnlisted = request.body.status === 2;
  return {};
});
answer(api.teacherDeleteLesson, request => {
  const offer = lessonBy(request, request.args.id);
  if (offer.forId && isBooked(request.world, offer)) refuse(409);
  offer.deletedAt = timestamp();
  return {};
});
