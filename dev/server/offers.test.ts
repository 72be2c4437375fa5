/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import { freeTimes, toChosen } from '@/utils/lesson/freeTimes';
import { totalOf } from '@/utils/money/fees';
import { startServer } from './testServer';
import { answerLessonRequest, askForLesson } from './world/lessonRequests';
import { teachersOfSchool } from './world/schools';

const server = startServer();
const { signIn } = server;
const [mia, noah, daniel] = ['student@example.com', 'noah@example.com', 'teacher@example.com'];

const balance = async () => Number((await api.getFundBalanceDetails()).fund.balance);
const inDays = (days: number, hour: number) => new Date(new Date().setHours(24 * days + hour, 0, 0, 0));
/** Next week at 9:00, when nothing else is offered, in summer as in winter. */
const [start, end] = [inDays(7, 9), inDays(7, 10)];
const freeThen = async (hostUserId = 2) => {
  const { slots, unavailableSlots } = await api.getMeetSchedulesForBooking({ hostUserId });
  return freeTimes(slots, unavailableSlots).filter(free => +free.start === +start);
};
const schedule = {
  currencyCode: 'AUD',
  pricePerDuration: '20.00',
  perMinutes: 30,
  startTime: start,
  endTime: end,
  startDateTime: inDays(7, 0),
  endDateTime: inDays(8, 0),
  minuteDuration: 60,
  isRecurring: false,
  recurringDay: null,
  maxParticipants: 1,
};
const create = (more: object = {}) =>
  api.createMeetSchedule({
    ...schedule,
    desc: null,
    requestRequired: false,
    invitees: [],
    meetScheduleSourceId: 1,
    ...more,
  });

test('a meet is for those who are invited, up to its last place', async () => {
  await signIn(daniel);
  await create({ invitees: [{ user_id: 6 }] });
  const listed = (await api.getHostedMeetScheduleList()).meetSchedules.at(-1)!;
  expect(listed).toMatchObject({ studentFirstName: 'Noah', pricePerDuration: 20, perMinutes: 30 });

  await signIn(mia);
  expect(await freeThen()).toEqual([]);
  await signIn(noah);
  const before = await balance();
  const slot = toChosen((await freeThen())[0]);
  const anHourLater = { ...slot, startDateTime: end, endDateTime: inDays(7, 11) };
  await expect(api.createMeetBooking({ slot: anHourLater })).rejects.toBe(422);
  const { meetId } = await api.createMeetBooking({ slot });
  expect(await balance()).toBeCloseTo(before - totalOf([slot]));
  await signIn(mia);
  await expect(api.createMeetBooking({ slot })).rejects.toBe(404);

  await signIn(daniel);
  const id = { meetScheduleId: listed.meet_schedule_id! };
  const { invitees } = await api.createMeetScheduleInvitee({ ...id, inviteeUserId: 1 });
  expect((await api.getScheduledMeet({ meetId: meetId! })).meet).toMatchObject({
    max_participants: 2,
    creator_to_receive_txns: { amount: 40 },
    invitees: [{ first_name: 'Mia' }],
  });
  await signIn(mia);
  await api.createMeetBooking({ slot });
  await signIn(daniel);
  for (const { meet_schedule_invitee_id } of invitees!)
    await api.deleteMeetScheduleInvitee({ ...id, meetScheduleInviteeId: meet_schedule_invitee_id });
  await signIn('ava@example.com');
  expect(await freeThen()).toEqual([]);
  await expect(api.createMeetBooking({ slot })).rejects.toBe(409);
});

test.each([
  ['once', 7, undefined],
  ['weekly', 20, inDays(14, 9).toISOString()],
])('whoever comes second by the link of a meet that is offered %s', async (_, lastDay, next) => {
  await signIn(daniel);
  const recurringDay = lastDay > 7 ? ((start.getDay() + 1) as 1) : null;
  const { inviteUrl } = await create({
    endDateTime: inDays(lastDay + 1, 0),
    isRecurring: Boolean(recurringDay),
    recurringDay,
  });
  const query = { u: inviteUrl.split('u=')[1] };
  const startFor = async (email: string) => {
    await signIn(email);
    return (await api.getInvitedMeetDetail({ query })).meetSchedule?.start_time;
  };
  expect(await startFor(mia)).toBe(start.toISOString());
  await api.createMeetBooking({ slot: toChosen((await freeThen())[0]) });
  expect(await startFor(noah)).toBe(next);
});

test('whom a teacher knows, has invited or has accepted needs no notice', async () => {
  const { world } = server.standIn;
  const [chloe, lucas] = ['Chloe', 'Lucas'].map(name => world.people.find(({ record }) => record.firstName === name)!);
  const noticeOf = async (email: string) => {
    await signIn(email);
    return (await api.getMeetSchedulesForBooking({ hostUserId: 2 })).bookingMinimumBufferInHr;
  };
  const notices = async () => [await noticeOf(chloe.record.email), await noticeOf(lucas.record.email)];
  expect([await noticeOf(mia), ...(await notices())]).toEqual([0, 24, 24]);

  await signIn(daniel);
  await create({ invitees: [{ id: chloe.record.id }] });
  const times = { start_date_time: start.toISOString(), end_date_time: end.toISOString() };
  const request = askForLesson(world, lucas, world.personById(2)!, { ...times, description: '' });
  expect(await notices()).toEqual([0, 24]);
  answerLessonRequest(world, request, 2);
  expect(await notices()).toEqual([0, 0]);
});

test('what a teacher changes counts for the next booking alone', async () => {
  await signIn(daniel);
  const slots = [
    { startTime: start, endTime: end, startDate: inDays(7, 0), endDate: inDays(8, 0), recurringDay: null },
  ];
  const terms = { duration: 60, fee: '45.00', currencyCode: 'AUD', requestRequired: true, slots };
  const request = { isFromLessonRequest: false, lessonRequestId: null, fixedTeacherPrice: null };
  await api.createLessonV3({ ...terms, ...request, notifyList: [{ id: 1 }] });
  const { id } = (await api.getTeacherLessonList()).lessons.at(-1)!;

  // It is for the student who was told of it.
  await signIn(noah);
  expect(await freeThen()).toEqual([]);
  await signIn(mia);
  const chosen = toChosen((await freeThen())[0]);
  expect(totalOf([chosen])).toBe(50);
  const { bookingSlotId } = await api.bookLessonV3({ slots: [chosen], lessonGoals: '' });
  await signIn(daniel);
  await api.updateLessonV3({ ...terms, id, fee: '90.00' });
  expect((await api.getTeacherLessonBookingSlot({ id: bookingSlotId! })).bookingSlot.price).toBe(45);
  await api.teacherRejectLessonBookingSlot({ id: bookingSlotId! });
  await signIn(mia);
  await expect(api.bookLessonV3({ slots: [chosen], lessonGoals: '' })).rejects.toBe(409);
  expect(totalOf([toChosen((await freeThen())[0])])).toBe(100);
  await signIn(daniel);
  await api.teacherDeleteLesson({ id });
  await signIn(mia);
  expect(await freeThen()).toEqual([]);
});

test("a school's price holds whatever a teacher sends", async () => {
  const { world } = server.standIn;
  const teacher = teachersOfSchool(
    world,
    world.schools.find(({ name }) => name === 'Harbour Academy')!,
  ).at(-1)!;
  await signIn(teacher.record.email);
  const { fixed_rate } = (await api.getMeetSettings({})).meetSettings;
  await create({ pricePerDuration: 1 });
  await signIn(mia);
  const [free] = await freeThen(teacher.record.id);
  const { totalFee, oriFee } = free.slot.price;
  expect([oriFee, totalFee / free.slot.price.rate].map(price => Number(price!.toFixed(2)))).toEqual([
    fixed_rate!.teacher_paid_per_duration,
    fixed_rate!.price_per_duration,
  ]);
});

const beginLesson = (duration: number, now = new Date()) =>
  api.lessonCreateAndEnter({
    startTime: now,
    endTime: new Date(+now + duration * 60_000),
    duration,
    lessonFee: 18,
    currencyCode: 'AUD',
    isFree: false,
    studentUid: 1,
  });

test('a lesson that begins at once is for who joins it, and over once it is cancelled', async () => {
  await signIn(daniel);
  expect(await api.getAnyOngoingImmediateLesson()).toEqual({});
  const { lesson: created } = await beginLesson(30);
  expect(await api.getHostUpcomingMeet()).toMatchObject({ immediateLesson: { studentFirstName: 'Mia' } });

  await signIn(noah);
  expect(await api.getParticipantUpcomingMeet()).toMatchObject({ immediateLessons: [] });
  await signIn(mia);
  expect(await api.getParticipantUpcomingMeet()).toMatchObject({ immediateLessons: [{ lesson_type_id: 3 }] });
  const { slot } = await api.getSlotsByHashedLessonId({ hashedLessonId: created!.shareUrl.split('/').at(-1)! });
  const { start_time, end_time } = slot!;
  const chosen = toChosen({
    start: new Date(start_time),
    end: new Date(end_time),
    slot: slot as unknown as api.MeetSlot,
  });
  expect(totalOf([chosen])).toBe(20);
  const { bookingSlotId: id } = await api.bookLessonV3({ slots: [chosen], lessonGoals: '' });
  expect(await api.getParticipantUpcomingMeet()).toMatchObject({ immediateLessons: [] });

  await signIn(daniel);
  expect(await api.getAnyOngoingImmediateLesson()).toMatchObject({
    bookingSlot: { id, booking_slot_status_id: 'CF' },
    lessonSession: { otherUser: { firstName: 'Mia' } },
  });
  await expect(api.cancelBeforeBooking({ lessonId: created!.id })).rejects.toBe(409);
  await api.teacherCancelLessonBookingSlot({ id: id! });
  expect(await api.getAnyOngoingImmediateLesson()).toEqual({});
});

test('after a lesson that ended early the next one can be booked at once', async () => {
  const book = async () => {
    await signIn(mia);
    const { slots, unavailableSlots } = await api.getMeetSchedulesForBooking({ hostUserId: 2 });
    const [begun] = freeTimes(slots, unavailableSlots).filter(({ slot }) => slot.lesson_type_id === 3);
    const { bookingSlotId: id } = await api.bookLessonV3({ slots: [toChosen(begun)], lessonGoals: '' });
    await signIn(daniel);
    return { id: id! };
  };
  await signIn(daniel);
  await beginLesson(20);
  await api.teacherCompleteLessonBookingSlot(await book());
  await beginLesson(20);
  await api.teacherCancelLessonBookingSlot(await book());
});

test('students of a teacher can join a meet that begins at once', async () => {
  const [startTime, endTime] = [new Date(), new Date(Date.now() + 30 * 60_000)];
  await signIn(daniel);
  const times = { startTime, endTime, startDateTime: startTime, endDateTime: endTime, minuteDuration: 30 };
  const { meet } = await create({ ...times, maxParticipants: 2, meetScheduleSourceId: 2 });
  expect((await api.getImmediateMeet()).meet).toMatchObject({ meet_id: meet!.meet_id, max_participants: 2 });

  await signIn(mia);
  const { immediateLessons } = await api.getParticipantUpcomingMeet();
  expect(immediateLessons).toMatchObject([{ meet_id: meet!.meet_id, isImmediate: true }]);
  const { meetSchedule } = await api.getInvitedMeetDetail({ meetId: meet!.meet_id });
  const slot = { ...(meetSchedule as unknown as api.MeetSlot), slot_type: 'ms' as const };
  await api.createMeetBooking({ slot: toChosen({ start: startTime, end: endTime, slot }) });
  expect((await api.getParticipantUpcomingMeet()).immediateLessons).toEqual([]);

  await signIn(daniel);
  await api.cancelMeet({ meetId: meet!.meet_id });
  expect((await api.getImmediateMeet()).meet).toBeUndefined();
  await signIn(mia);
  await expect(api.getInvitedMeetDetail({ meetId: meet!.meet_id })).rejects.toBe(404);
});
