import * as api from '@/api';
import { answer, refuse } from '../answer';
import { gifts } from '../world/gifts';
import { studentsOf, type Person } from '../world/people';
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
answer(api.giftReceived, ({ user, args, lang }) => {
  const { bsid, mid } = args as { bsid?: string; mid?: string };
  return {
    gifts: receivedBy(user, lang, ({ call }) => (bsid ? call?.slotId === Number(bsid) : call?.meetId === Number(mid))),
  };
});

/** A teacher's students, or a student's fellows with their teacher. */
answer(api.getGiftRecipients, ({ world, user }) => {
  const teacher = world.people.find(person => studentsOf(world, person).includes(user)) ?? user;
  return {
    recipients: [teacher, ...studentsOf(world, teacher)]
      .filter(person => person !== user)
      .map(({ record }) => ({
        user_id: record.id,
        first_name: record.firstName,
        last_name: record.lastName,
        avatar_url: record.avatarUrl ?? null,
      })),
  };
});
