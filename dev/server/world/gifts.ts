import type { Gift } from '@/api/gift';
import { vectorAnimation, type Art } from '@/img/vectorAnimation';
import { giftArt, star } from '../giftArt';
import type { Person } from './people';
import { inLang, type Lang, type Texts } from './texts';
import { balanceOf, book, inCurrencyOf, type Txn } from './wallets';
import type { World } from './world';

// prettier-ignore
const names: Texts[] = [
  ['Rose', '玫瑰', '玫瑰'], ['Applause', '掌声', '掌聲'], ['Golden note', '金色音符', '金色音符'], ['Star', '星星', '星星'],
  ['Trophy', '奖杯', '獎盃'], ['Cake', '蛋糕', '蛋糕'], ['Grand piano', '三角钢琴', '三角鋼琴'], ['Fireworks', '烟花', '煙花'],
];

export const gifts = (lang: Lang): Gift[] =>
  names.map((texts, place) => ({
    id: place + 1,
    hid: `gift${place + 1}`,
    name: inLang(lang, texts),
    imgUrl: `/drawings/gift-${place + 1}`,
    coming_soon: place === 7 ? 1 : 0,
    json: animation(giftArt[place]),
  }));

const priceOf = (giftId: number) => 100 * Math.ceil(giftId / 2);

export const canPayGifts = (world: World, person: Person, giftIds: number[]) =>
  giftIds.reduce((sum, id) => sum + inCurrencyOf(world, person, priceOf(id)), 0) <= balanceOf(person.wallet);

/** The sender pays for a gift; who gets it keeps four fifths. */
export function giveGift(
  world: World,
  from: Person,
  to: Person,
  giftId: number,
  more: Pick<Txn, 'callId'> & { date?: string; isRead?: boolean } = {},
) {
  const cents = priceOf(giftId);
  book(world, from, 'gift', -inCurrencyOf(world, from, cents), { ...more, giftId, partnerId: to.record.id });
  book(world, to, 'gift', inCurrencyOf(world, to, 0.8 * cents), { ...more, giftId, partnerId: from.record.id });
}

const sparkle: Art = [['#FFCF3F', star(4, 46, 10)]];

/** Rises into view among sparks, sways, and flies off upwards. */
const animation = (art: Art) =>
  vectorAnimation(300, 135, [
    {
      art,
      poses: [
        { at: 0, place: [70, 330], size: 30, turn: -60 },
        { at: 32, place: [150, 155], size: 190, turn: 10 },
        { at: 54, place: [150, 150], size: 180, turn: -8 },
        { at: 76, place: [150, 155], size: 190, turn: 6 },
        { at: 98, place: [150, 150], size: 180, turn: 0 },
        { at: 134, place: [240, -60], size: 40, turn: 40 },
      ],
    },
    ...Array.from({ length: 8 }, (_, place) => {
      const angle = (Math.PI * place) / 4 + 0.3;
      const reach = place % 2 ? 135 : 115;
      return {
        art: sparkle,
        poses: [
          { at: 24, place: [150, 150], size: 0 },
          { at: 60, place: [150 + reach * Math.cos(angle), 150 + reach * Math.sin(angle)], size: 32, turn: 90 },
          { at: 100, place: [150 + 1.1 * reach * Math.cos(angle), 160 + reach * Math.sin(angle)], size: 0, turn: 180 },
        ],
      } as const;
    }),
  ]);
