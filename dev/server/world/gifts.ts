import type { Gift } from '@/api/gift';
import type { Person } from './people';
import { inLang, type Lang, type Texts } from './texts';
import { book, inCurrencyOf, type Txn } from './wallets';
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
    json: JSON.stringify(animation(place)),
  }));

/** The sender pays for a gift; who gets it keeps four fifths. */
export function giveGift(
  world: World,
  from: Person,
  to: Person,
  giftId: number,
  more: Pick<Txn, 'callId'> & { date?: string; isRead?: boolean } = {},
) {
  const cents = 100 * Math.ceil(giftId / 2);
  book(world, from, 'gift', -inCurrencyOf(world, from, cents), { ...more, giftId, partnerId: to.record.id });
  book(world, to, 'gift', inCurrencyOf(world, to, 0.8 * cents), { ...more, giftId, partnerId: from.record.id });
}

const key = (t: number, s: number[]) => ({ t, s, i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } });
const still = (k: number | number[]) => ({ a: 0, k });

/** A coloured ball that grows, turns and fades: the smallest thing a vector animation can show. */
// prettier-ignore
function animation(place: number) {
  const colour = [[0.76, 0.15, 0.18, 1], [0.95, 0.65, 0.2, 1], [0.85, 0.7, 0.25, 1], [0.25, 0.45, 0.75, 1]][place % 4];
  return {
    v: '5.7.0', fr: 30, ip: 0, op: 60, w: 300, h: 300, nm: 'gift', ddd: 0, assets: [],
    layers: [{
      ddd: 0, ind: 1, ty: 4, nm: 'star', sr: 1, ip: 0, op: 60, st: 0, bm: 0,
      ks: {
        o: { a: 1, k: [key(40, [100]), key(60, [0])] }, r: { a: 1, k: [key(0, [0]), key(60, [180])] },
        p: still([150, 150, 0]), a: still([0, 0, 0]), s: { a: 1, k: [key(0, [20, 20, 100]), key(30, [120, 120, 100]), key(60, [100, 100, 100])] },
      },
      shapes: [{
        ty: 'gr', nm: 'shape', it: [
          { ty: 'sr', sy: 1, d: 1, pt: still(5), p: still([0, 0]), r: still(0), ir: still(45), is: still(0), or: still(100), os: still(0) },
          { ty: 'fl', c: still(colour), o: still(100), r: 1 },
          { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100), sk: still(0), sa: still(0) },
        ],
      }],
    }],
  };
}
