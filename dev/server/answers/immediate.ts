import * as api from '@/api';
import type { ImmediateLesson } from '@/api/lesson';
import type { JitsiSettings } from '@/api/lessonSession';
import { LESSON_TYPE } from '@/constants/values';
import { answer, refuse, type Request } from '../answer';
import { callRoomOf, lessonRoomOf, roomIdOf } from '../world/callRooms';
import { allowances } from '../world/calls';
import { callFrom, openNow } from '../world/immediate';
import { invitationTo } from '../world/invitations';
import { meetOf } from '../world/meets';
import { addOffer, studentOf, type Offer } from '../world/offers';
import { acquaintancesOf, isAdded } from '../world/relations';
import { canBookFree, schoolRateOf } from '../world/terms';
import { timestamp } from '../world/times';
import type { Asker } from './booking';
import { amountOf, invite, teacherOnly } from './offer';

answer(api.getImmediateStudent, request => {
  const teacher = teacherOnly(request);
  return {
    studentList: acquaintancesOf(request.world, teacher).map(student => {
      const { id, firstName, lastName, avatarUrl = null, lumarisProfileId } = student.record;
      return {
        learn_profile_id: lumarisProfileId ?? 0,
        userId: id,
        firstName,
        lastName,
        studentAvatarUrl: avatarUrl,
        canBookFreeLesson: canBookFree(student),
        isExploreRelationship: !isAdded(request.world, student, teacher),
        fixedTeacherPrice: null,
      };
    }),
  };
});

export function lessonNow(
  request: Asker & Pick<Request, 'origin' | 'token'>,
  offer: Offer,
  config: JitsiSettings = {},
): ImmediateLesson {
  const { world, user, origin } = request;
  const { id, callId, price, start_time, end_time } = offer;
  const call = callFrom(world, offer);
  const seat = call?.seats.at(-1);
  const student = seat ? world.personById(seat.personId) : studentOf(world, offer);
  const roomId = roomIdOf({ type: 'bs', id: callId! });
  const settings = { ...user.sound, ...config };
  return {
    lesson: {
      id: offer.lesson_id!,
      duration: (Date.parse(end_time) - Date.parse(start_time)) / 60_000,
      price: price.fee,
      shareUrl: invitationTo(offer, origin),
    },
    slot: { id },
    bookingSlot: call && {
      id: call.id,
      start_date_time: call.start_date_time,
      end_date_time: call.end_date_time,
      booking_slot_status_id: call.status,
      completeLessonMinuteAllowance: allowances.completeMinuteAllowance,
    },
    lessonSession: {
      ...(student
        ? lessonRoomOf(request, roomId, student, settings)
        : { ...callRoomOf(request, roomId, settings), otherUser: null }),
      id: callId!,
      booking_slot_id: call?.id ?? null,
      start_date_time: call?.start_date_time ?? start_time,
      end_date_time: call?.end_date_time ?? end_time,
    },
    selectedStudentUid: student?.record.id ?? null,
  };
}

answer(api.lessonCreateAndEnter, request => {
  const { world, body } = request;
  const teacher = teacherOnly(request);
  const open = openNow(world, teacher, 's');
  if (open) return lessonNow(request, open);
  const start = Date.parse(body.startTime);
  const end = Date.parse(body.endTime);
  if (!(end > start && end > Date.now())) refuse(422);
  const student = body.studentUid && body.studentUid > 0 ? (world.personById(body.studentUid) ?? refuse(422)) : null;
  const [start_time, end_time] = [start, end].map(time => new Date(time).toISOString());
  const offer = addOffer(world, teacher, {
    type: 's',
    lessonTypeId: LESSON_TYPE.IMMEDIATE,
    callId: world.newId(),
    start_time,
    end_time,
    start_date_time: start_time,
    end_date_time: end_time,
    recurring_day: null,
    min_duration: schoolRateOf(world, teacher)?.minutes ?? body.duration,
    amount: body.isFree ? 0 : amountOf(body.lessonFee),
    invited: student ? [student] : [],
    isSettled: true,
  });
  invite(world, teacher, student ? [student] : [], offer);
  return lessonNow(request, offer);
});
answer(api.getAnyOngoingImmediateLesson, request => {
  const offer = openNow(request.world, request.user, 's');
  return offer ? lessonNow(request, offer) : {};
});
answer(api.cancelBeforeBooking, ({ world, user, args }) => {
  const offer = openNow(world, user, 's');
  if (offer?.lesson_id !== Number(args.lessonId)) return refuse(404);
  if (callFrom(world, offer)) refuse(409);
  offer.deletedAt = timestamp();
  return {};
});

answer(api.getImmediateMeet, ({ world, user, origin }) => {
  const offer = openNow(world, user, 'ms');
  return { meet: offer && meetOf(world, callFrom(world, offer)!, user, origin) };
});
