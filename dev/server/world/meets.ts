import type { Meet, MeetParticipant, MeetQualityReview, MeetReview, ReceivedMeetReview } from '@/api/meet';
import { isKept } from '@/utils/lesson/bookingRules';
import { allowances, incomeOf, offerOf, seatsOf, type Call } from './calls';
import { invitationTo } from './invitations';
import { opinionOn } from './opinions';
import type { Person } from './people';
import { toAmount } from './wallets';
import type { World } from './world';

export const participantOf = ({ record }: Person) => ({
  user_id: record.id,
  first_name: record.firstName,
  last_name: record.lastName,
  avatar_url: record.avatarUrl ?? null,
});

/** The host and who is in a meet, with the state of each person's latest booking. The host also sees who has left it. */
export const participantsOf = (world: World, call: Call, viewer: Person): MeetParticipant[] => [
  { ...participantOf(world.personById(call.hostId)!), meet_participant_type_id: 2 },
  ...seatsOf(call)
    .filter(({ status }) => isKept(status) || viewer.record.id === call.hostId)
    .map(({ id, personId, status }) => ({
      ...participantOf(world.personById(personId)!),
      meet_participant_type_id: 1,
      meet_booking_id: id,
      meet_booking_status_id: status,
    })),
];

/** One for each person whom somebody is to review after a meet: the host everybody who had a place, the others the host. */
export const authoredReviewsOf = (world: World, { id, hostId, seats }: Call, author: Person): MeetReview[] =>
  (author.record.id === hostId
    ? seats.filter(({ status }) => isKept(status) && status !== 'RQ').map(({ personId }) => personId)
    : [hostId]
  ).map(personId => {
    const reviewee = world.personById(personId)!;
    const { user_id, first_name, last_name, avatar_url } = participantOf(reviewee);
    const written = opinionOn(reviewee, author, id);
    return {
      meet_review_id: written?.id ?? null,
      meet_id: id,
      meet_review_type_id: personId === hostId ? 2 : 1,
      reviewee_user_id: user_id,
      reviewee_first_name: first_name,
      reviewee_last_name: last_name,
      reviewee_avatar_url: avatar_url,
      rating: written?.rating ?? null,
      review_text: written?.comment ?? null,
      anonymous: written?.isAnonymous ?? false,
    };
  });

const receivedReviewsOf = (world: World, { id }: Call, { profile }: Person): ReceivedMeetReview[] =>
  profile.opinions
    .filter(({ kind, callId }) => kind === 'meet' && callId === id)
    .map(opinion => {
      const { record } = world.personById(opinion.fromId)!;
      return {
        meet_review_id: opinion.id,
        rating: opinion.rating,
        review_text: opinion.comment,
        reviewer_first_name: opinion.isAnonymous ? '' : record.firstName,
        reviewer_last_name: opinion.isAnonymous ? '' : record.lastName,
        reviewer_avatar_url: opinion.isAnonymous ? null : (record.avatarUrl ?? null),
      };
    });

/** How the call was concerns nobody but who wrote it. */
function qualityReviewOf({ id }: Call, author: Person): MeetQualityReview | null {
  const written = opinionOn(author, author, id, true);
  return written
    ? { meet_quality_review_id: written.id, meet_id: id, rating: written.rating, review_text: written.comment }
    : null;
}

/** A meet as its host or somebody who has booked it sees it. */
export function meetOf(world: World, call: Call, viewer: Person, origin: string): Meet {
  const { id, hostId, status, seats, start_date_time, end_date_time } = call;
  const host = world.personById(hostId)!;
  const offer = offerOf(world, call);
  const own = seats.findLast(({ personId }) => personId === viewer.record.id);
  const income = seats
    .filter(seat => isKept(seat.status) && seat.status !== 'RQ')
    .reduce((sum, seat) => sum + incomeOf(world, call, seat), 0);
  return {
    start_date_time,
    end_date_time,
    meet_id: id,
    meet_status_id: status,
    is_creator: viewer === host,
    creator_user_id: hostId,
    creator_first_name: host.record.firstName,
    creator_last_name: host.record.lastName,
    creator_avatar_url: host.record.avatarUrl ?? null,
    creator_to_receive_txns: viewer === host ? { currencyCode: host.wallet.currency, amount: toAmount(income) } : null,
    meet_booking_id: own?.id,
    meet_booking_status_id: own?.status,
    meetSchedule: {
      currency_code: offer.price.currencyCode,
      price_per_duration: offer.price.fee,
      per_minutes: offer.min_duration,
    },
    inviteUrl: invitationTo(offer, origin),
    participants: participantsOf(world, call, viewer),
    invitees:
      viewer === host
        ? offer.invitations
            .filter(({ personId }) => !seats.some(seat => seat.personId === personId))
            .map(invitation => ({
              ...participantOf(world.personById(invitation.personId)!),
              meet_schedule_invitee_id: invitation.id,
            }))
        : [],
    max_participants: offer.places,
    start_minute_allowance: allowances.startMinuteAllowance,
    end_minute_allowance: allowances.endMinuteAllowance,
    complete_minute_allowance: viewer === host ? allowances.completeMinuteAllowance : null,
    student_cancel_late_booking_hour: allowances.studentCancelLateBookingHour,
    userReviews: receivedReviewsOf(world, call, viewer),
    authoredReviews: authoredReviewsOf(world, call, viewer),
    meetQualityReview: qualityReviewOf(call, viewer),
  };
}
