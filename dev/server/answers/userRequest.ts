import * as api from '@/api';
import { answer } from '../answer';

/** Requests reach the support by mail. */
answer(api.sendUserRequest, ({ world, user, body }) => {
  world.mails.push({
    to: 'support@example.com',
    subject: `${user.record.firstName} ${user.record.lastName}: ${body.subjects}`,
    text: body.description,
  });
  return {};
});
