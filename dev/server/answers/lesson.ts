import * as api from '@/api';
import { answer, refuse } from '../answer';
import { addFavourite } from '../world/relations';
import { askForLesson, lessonRequestOf } from '../world/lessonRequests';

answer(api.requestLesson, ({ world, user, body: { toUid, description, startDate, endDate } }) => {
  const teacher = world.personById(toUid);
  if (!teacher?.record.teachId || user.record.teachId) refuse(403);
  if (!(Date.parse(startDate) > Date.now())) refuse(422);
  const request = askForLesson(world, user, teacher, {
    start_date_time: startDate,
    end_date_time: endDate,
    description,
  });
  addFavourite(user, teacher);
  return { lessonRequest: lessonRequestOf(world, request), favourite: true };
});

answer(api.getLessonRequest, ({ world, args }) => {
  const request = world.lessonRequests.find(({ id }) => id === Number(args.lessonRequestId));
  return { lessonRequest: request && lessonRequestOf(world, request) };
});
