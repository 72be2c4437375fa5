import * as api from '@/api';
import { answer, refuse } from '../answer';
import { callsOf, peopleOf } from '../world/calls';
import { gifts } from '../world/gifts';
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

/** The others in the lesson or the meet. */
answer(api.getGiftRecipients, ({ world, user, args: { lsid, mid } }) => {
  const call = callsOf(world, user).find(({ id }) => id === Number(lsid ?? mid)) ?? refuse(404);
  return {
    recipients: peopleOf(world, call)
      .filter(person => person !== user)
      .map(participantOf),
  };
});
