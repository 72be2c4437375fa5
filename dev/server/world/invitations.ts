import type { Offer } from './offers';
import type { World } from './world';

/** Eight signs, as a link ends with. */
const codeOf = ({ id }: Offer) => `L${String(id).padStart(7, '0')}`;

/** The link that a teacher shares. */
export const invitationTo = (offer: Offer, origin: string) =>
  `${origin}/lumaris/invite/${offer.slot_type === 'ms' ? 'meet?u=' : ''}${codeOf(offer)}`;

export const offerByCode = (world: World, type: Offer['slot_type'], code: string) =>
  world.offers.find(offer => offer.slot_type === type && codeOf(offer) === code && !offer.forId && !offer.deletedAt);
