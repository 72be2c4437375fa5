import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { callsOf, peopleOf } from '../world/calls';
import { peopleIn, roomIdOf } from '../world/callRooms';
import { canPayGifts, giveGift, gifts } from '../world/gifts';
import { participantOf } from '../world/meets';
import type { Person } from '../world/people';
import type { Lang } from '../world/texts';
import type { Txn } from '../world/wallets';

answer(api.getGifts, ({ lang }) => ({ gifts: gifts(lang) }));
answer(api.getGift, ({ args, lang }) => ({ gift: gifts(lang).find(({ hid }) => hid === args.hid) ?? refuse(404) }));

/** How often the person got each gift, in the calls that are asked for. */
const receivedBy = ({ wallet }: Person, lang: Lang, isAsked: (txn: Txn) => boolean) => {
  const received = wallet.txns.filter(txn => txn.giftId && txn.cents >= 0 && isAsked(txn));
  return gifts(lang)
    .map(({ id, name, imgUrl }) => ({
      id,
      gift_id: id,
      name,
      imgUrl,
      count: received.filter(({ giftId }) => giftId === id).length,
    }))
    .filter(({ count }) => count);
};
answer(api.giftReceivedTotal, ({ user, lang }) => ({ gifts: receivedBy(user, lang, () => true) }));
answer(api.giftReceived, ({ user, args: { bsid, mid }, lang }) => ({
  gifts: receivedBy(user, lang, ({ callId }) => callId === Number(bsid ?? mid)),
}));

type Asker = Pick<Request, 'world' | 'user'>;
const callOf = ({ world, user }: Asker, callId: unknown) =>
  callsOf(world, user).find(({ id }) => id === Number(callId)) ?? refuse(404);

/** The others in the lesson or the meet. */
answer(api.getGiftRecipients, request => {
  const { world, user, args } = request;
  const call = callOf(request, args.lsid ?? args.mid);
  return {
    recipients: peopleOf(world, call)
      .filter(person => person !== user)
      .map(participantOf),
  };
});

/** In a call of two the gift comes as its room heard of it. */
answer(api.giftSend, ({ world, user, body }) => {
  const { data, session_id: roomId } = body.data as { data: { gift: { id: number } }; session_id: string };
  const people = peopleIn(world, roomId);
  const other = people.find(person => person !== user);
  if (!other || !people.includes(user)) return refuse(403);
  const callId = world.calls.find(call => roomIdOf(call) === roomId)?.id;
  if (!canPayGifts(world, user, [data.gift.id])) return refuse(402);
  giveGift(world, user, other, data.gift.id, { callId });
  return {};
});
answer(api.recordSentGifts, request => {
  const { world, user, body } = request;
  const call = callOf(request, body.lsid ?? body.mid);
  const recipients = body.sentGifts.map(
    ({ recipient_user_id: id }) => peopleOf(world, call).find(({ record }) => record.id === id) ?? refuse(404),
  );
  const giftIds = body.sentGifts.map(({ gid }) => gid);
  if (!canPayGifts(world, user, giftIds)) return refuse(402);
  recipients.forEach((person, place) => giveGift(world, user, person, body.sentGifts[place].gid, { callId: call.id }));
  return {};
});
