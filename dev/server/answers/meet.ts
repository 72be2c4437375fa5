import * as api from '@/api';
import { answer } from '../answer';
import { meetOf, participantsOf } from '../world/meets';
import { meetWishOf } from '../world/timeWishes';
import { callOf } from './booking';

answer(api.getScheduledMeet, request => {
  const { world, user, origin, args } = request;
  const meet = callOf(request, 'm', ({ id }) => id === Number(args.mid));
  return {
    meet: meetOf(world, meet, user, origin),
    meetChangeRequests: meet.timeWishes.map(wish => meetWishOf(world, meet, wish)),
  };
});
answer(api.getMeetParticipants, request => ({
  participants: participantsOf(
    request.world,
    callOf(request, 'm', ({ id }) => id === Number(request.args.mid)),
  ),
}));
