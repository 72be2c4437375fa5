import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { authoredReviewsOf, meetOf, participantsOf } from '../world/meets';
import { keepOpinion, review } from '../world/opinions';
import { termsFor } from '../world/terms';
import { meetWishOf } from '../world/timeWishes';
import { meetBy } from './booking';

answer(api.getMeetSettings, ({ world, user, args, lang }) => ({
  meetSettings: termsFor(world, user, lang, Number(args.uid)).meetSettings,
}));
answer(api.getScheduledMeet, request => {
  const { world, user, origin, args } = request;
  const meet = meetBy(request, args.mid);
  return {
    meet: meetOf(world, meet, user, origin),
    meetChangeRequests: meet.timeWishes.map(wish => meetWishOf(world, meet, wish)),
  };
});
answer(api.getMeetParticipants, request => ({
  participants: participantsOf(request.world, meetBy(request, request.args.mid), request.user),
}));

answer(api.getAuthoredMeetReviews, request => ({
  reviews: authoredReviewsOf(request.world, meetBy(request, request.args.mid), request.user),
}));

type Written = { rating: number; reviewText: string; anonymous?: boolean };
const opinionOf = ({ rating, reviewText: comment, anonymous: isAnonymous = false }: Written) =>
  rating >= 1 && rating <= 5 ? { rating, comment, isAnonymous } : refuse(422);

answer(api.createMeetReview, request => {
  const { world, user, body } = request;
  const { id: callId } = meetBy(request, body.meetId);
  const reviewee = world.personById(body.forUserId) ?? refuse(404);
  review(world, reviewee, user, { ...opinionOf(body), kind: 'meet', callId });
  return {};
});
answer(api.createMeetQualityReview, request => {
  const { world, user, body } = request;
  const { id: callId } = meetBy(request, body.meetId);
  keepOpinion(world, user, user, { ...opinionOf(body), kind: 'callQuality', callId });
  return {};
});

const rewrite = ({ world, user }: Request, id: unknown, written: Written) => {
  for (const person of world.people) {
    const known = person.profile.opinions.find(each => each.id === Number(id) && each.fromId === user.record.id);
    if (!known) continue;
    keepOpinion(world, person, user, { ...known, ...opinionOf(written) });
    return {};
  }
  return refuse(404);
};
answer(api.updateMeetReview, request => rewrite(request, request.args.meetReviewId, request.body));
answer(api.updateMeetQualityReview, request => rewrite(request, request.args.meetQualityReviewId, request.body));
