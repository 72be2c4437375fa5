import type { LessonRequest, Period } from '@/api/lesson';
import type { Person } from './people';

const MINUTE = 60_000;
const from = (start: number, minutes: number): Period => ({
  start_date_time: new Date(start).toISOString(),
  end_date_time: new Date(start + minutes * MINUTE).toISOString(),
});

/** Three quarters of an hour at the time of day when lessons begin. */
export const lessonOnDay = (days: number) =>
  from(new Date(Date.now() + days * 1440 * MINUTE).setUTCHours(6, 0, 0, 0), 45);

/** A student's wish for a lesson, which waits for the teacher's answer. */
export const lessonRequestOf = (
  { record: student }: Person,
  { record: teacher }: Person,
  wish: Period & Pick<LessonRequest, 'id' | 'description'>,
): LessonRequest => ({
  ...wish,
  lesson_request_status_id: 1,
  for_user_id: student.id,
  teach_profile_id: teacher.teachId!,
  firstName: teacher.firstName,
  lastName: teacher.lastName,
  avatarUrl: teacher.avatarUrl ?? null,
  studentFirstName: student.firstName,
  studentLastName: student.lastName,
  studentAvatarUrl: student.avatarUrl ?? null,
});
