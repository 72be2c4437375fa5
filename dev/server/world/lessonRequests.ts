import type { LessonRequest, Period } from '@/api/lesson';
import { notify, type When } from './notices';
import { nameOf, type Person } from './people';
import type { World } from './world';

/** A student's wish for a lesson: 1 awaits the teacher's answer, 2 accepted, 3 rejected. */
export type LessonWish = Period & {
  id: number;
  studentId: number;
  teacherId: number;
  description: string;
  status: 1 | 2 | 3;
};

export function askForLesson(
  world: World,
  student: Person,
  teacher: Person,
  { id = world.newId(), ...wish }: Period & { id?: number; description: string },
  when: When = {},
) {
  const request: LessonWish = { ...wish, id, studentId: student.record.id, teacherId: teacher.record.id, status: 1 };
  world.lessonRequests.push(request);
  const name = nameOf(student);
  notify(
    world,
    teacher,
    'lessonRequest',
    [`${name} asks you for a lesson.`, `${name} 向您申请上课。`, `${name} 向您申請上課。`],
    {
      ...when,
      from: student,
      lesson_request_id: id,
    },
  );
  return request;
}

export function answerLessonRequest(world: World, request: LessonWish, status: 2 | 3, when: When = {}) {
  request.status = status;
  const [student, teacher] = [request.studentId, request.teacherId].map(id => world.personById(id)!);
  const name = nameOf(teacher);
  notify(
    world,
    student,
    'answeredLessonRequest',
    status === 2
      ? [
          `${name} has accepted your lesson request. Book it now.`,
          `${name} 已接受您的课程申请，请立即预约。`,
          `${name} 已接受您的課程申請，請立即預約。`,
        ]
      : [`${name} can't take your lesson request.`, `${name} 无法接受您的课程申请。`, `${name} 無法接受您的課程申請。`],
    { ...when, from: teacher, lesson_request_id: request.id },
  );
}

export function lessonRequestOf(world: World, { studentId, teacherId, status, ...wish }: LessonWish): LessonRequest {
  const [{ record: student }, { record: teacher }] = [studentId, teacherId].map(id => world.personById(id)!);
  return {
    ...wish,
    lesson_request_status_id: status,
    for_user_id: student.id,
    teach_profile_id: teacher.teachId!,
    firstName: teacher.firstName,
    lastName: teacher.lastName,
    avatarUrl: teacher.avatarUrl ?? null,
    studentFirstName: student.firstName,
    studentLastName: student.lastName,
    studentAvatarUrl: student.avatarUrl ?? null,
  };
}
