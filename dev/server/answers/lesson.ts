import * as api from '@/api';
import type { TeacherBookingDetail } from '@/api/lesson';
import { formatName } from '@/utils/names';
import { answer, refuse, type Request } from '../answer';
import { lessonRequestOf, type Lesson } from '../world/lessons';
import { notify } from '../world/notices';
import { pageOf } from '../world/pages';
import { inLang } from '../world/texts';
import { timestamp } from '../world/times';
import { book } from '../world/wallets';
import type { World } from '../world/world';

answer(api.requestLesson, ({ world, user, body: { toUid, description, startDate, endDate } }) => {
  const teacher = world.personById(toUid);
  if (!teacher?.record.teachId || user.record.teachId) refuse(403);
  const [start_date_time, end_date_time] = [String(startDate), String(endDate)];
  if (!(Date.parse(start_date_time) > Date.now())) refuse(422);
  const lesson_request = lessonRequestOf(user, teacher, { id: world.newId(), start_date_time, end_date_time, description });
  const student = formatName(user.record.firstName, user.record.lastName);
  notify(world, teacher, 27, [`${student} asks you for a lesson.`, `${student} 向您申请上课。`, `${student} 向您申請上課。`], { lesson_request, from: user });
  return { lessonRequest: lesson_request, favourite: true };
});

const lessonsOf = ({ world, user }: Pick<Request, 'world' | 'user'>) =>
  world.lessons.filter(({ teacherId }) => teacherId === user.record.id).toSorted((one, other) => other.start_date_time.localeCompare(one.start_date_time));
const lessonOf = (request: Pick<Request, 'world' | 'user'>, id: string) => lessonsOf(request).find(lesson => lesson.id === Number(id)) ?? refuse(404);

function studentOf(world: World, { studentId }: Lesson) {
  const { firstName, lastName, avatarUrl } = world.personById(studentId)!.record;
  return { studentFirstName: firstName, studentLastName: lastName, studentAvatarUrl: avatarUrl ?? '' };
}

const referenceOf = ({ id }: Lesson) => `L${String(id).padStart(6, '0')}`;
const bookingOf = (world: World, lesson: Lesson) => ({
  ...lesson, ...studentOf(world, lesson), _id: `bs${lesson.id}`, type: 'bs' as const, booking_slot_id: lesson.id, reference_id: referenceOf(lesson), booking_date_time: lesson.start_date_time,
});

answer(api.getTeacherUpcomingLessonBookings, request => ({
  bookingSlots: lessonsOf(request).filter(({ booking_slot_status_id: status }) => status !== 'CP').reverse().map(lesson => bookingOf(request.world, lesson)),
}));
answer(api.getTeacherLessonBookings, request => ({
  sorting_key: 'start_date_time' as const, bookingSlots: pageOf(lessonsOf(request).map(lesson => bookingOf(request.world, lesson)), request.args.page),
}));

answer(api.getTeacherLessonBookingSlot, request => {
  const lesson = lessonOf(request, request.args.id);
  const bookingSlot: TeacherBookingDetail = {
    ...lesson, ...studentOf(request.world, lesson), studentUid: lesson.studentId, learn_profile_id: 100 + lesson.studentId, reference_id: referenceOf(lesson), lesson_id: 31, lesson_type_id: 2,
    lessonName: inLang(request.lang, ['Piano lesson', '钢琴课', '鋼琴課']), lessonTypeName: '', booking_date_time: lesson.start_date_time, startMinuteAllowance: 30, endMinuteAllowance: 30, completeMinuteAllowance: 30,
    shareUrl: `${request.origin}/lumaris/invite/accepted`, price: 40, currencyCode: 'AUD',
  };
  return { bookingSlot, bookingSlotChangeRequests: [] };
});

answer(api.teacherCompleteLessonBookingSlot, request => {
  const lesson = lessonOf(request, request.args.id);
  const { booking_slot_status_id: status, start_date_time: start, studentId: partnerId, id: slotId } = lesson;
  if (request.body.status !== 'CP') refuse(501);
  if (status !== 'IP' && status !== 'CF' || Date.parse(start) > Date.now()) refuse(422);
  lesson.booking_slot_status_id = 'CP';
  book(request.world, request.user, 'lessonCompleted', 4050, { partnerId, call: { slotId, start: timestamp(Date.parse(start)), minutes: 45 } });
  return {};
});
