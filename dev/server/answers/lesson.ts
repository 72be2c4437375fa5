import * as api from '@/api';
import { formatName } from '@/utils/people/names';
import { answer, refuse } from '../answer';
import { lessonRequestOf } from '../world/lessons';
import { notify } from '../world/notices';

answer(api.requestLesson, ({ world, user, body: { toUid, description, startDate, endDate } }) => {
  const teacher = world.personById(toUid);
  if (!teacher?.record.teachId || user.record.teachId) refuse(403);
  const [start_date_time, end_date_time] = [String(startDate), String(endDate)];
  if (!(Date.parse(start_date_time) > Date.now())) refuse(422);
  const lesson_request = lessonRequestOf(user, teacher, {
    id: world.newId(),
    start_date_time,
    end_date_time,
    description,
  });
  const student = formatName(user.record.firstName, user.record.lastName);
  notify(
    world,
    teacher,
    27,
    [`${student} asks you for a lesson.`, `${student} 向您申请上课。`, `${student} 向您申請上課。`],
    { lesson_request, from: user },
  );
  return { lessonRequest: lesson_request, favourite: true };
});
