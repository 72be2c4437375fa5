import type { Amount, FundTxn, FundTxnDetails, PaymentMethodDetail, Withdrawal } from '@/api/fund';
import { formatName } from '@/utils/people/names';
import { gifts } from './gifts';
import { notify } from './notices';
import { learnIdOf, type Person } from './people';
import { inLang, type Lang, type Texts } from './texts';
import { timestamp } from './times';
import type { World } from './world';

/** What the wallet tells apart. The app knows the gift's number. */
// prettier-ignore
const kinds = {
  deposit: { id: 1, name: ['Deposit', '充值', '充值'] },
  lessonBooked: { id: 2, name: ['Lesson booking', '课程预约', '課程預約'] },
  lessonRefunded: { id: 3, name: ['Lesson refund', '课程退款', '課程退款'] },
  lessonCompleted: { id: 4, name: ['Lesson fee', '课程收入', '課程收入'] },
  meetBooked: { id: 5, name: ['Group lesson booking', '小组课预约', '小組課預約'] },
  meetRefunded: { id: 10, name: ['Group lesson refund', '小组课退款', '小組課退款'] },
  meetCompleted: { id: 6, name: ['Group lesson fee', '小组课收入', '小組課收入'] },
  withdrawal: { id: 7, name: ['Withdrawal', '提现', '提現'] },
  referral: { id: 8, name: ['Referral reward', '推荐奖励', '推薦獎勵'] },
  commission: { id: 11, name: ['School commission', '学校佣金', '學校佣金'] },
  adjustment: { id: 9, name: ['Adjustment', '调整', '調整'] },
  gift: { id: 15, name: ['Gift', '礼物', '禮物'] },
} satisfies Record<string, { id: number; name: Texts }>;

export type Txn = {
  id: number;
  kind: keyof typeof kinds;
  cents: number;
  date: string;
  partnerId?: number;
  /** The lesson or meet that it was for. */
  callId?: number;
  giftId?: number;
  rows: [label: Texts, value: string][];
};

export type Wallet = {
  id: number;
  currency: 'AUD' | 'CNY';
  txns: Txn[];
  paymentMethods: PaymentMethodDetail[];
  withdrawals: (Omit<Withdrawal, 'status_name'> & { status: Texts })[];
};

/** What one unit of a currency is worth in Chinese yuan. */
const inYuan: Record<string, number> = {
  CNY: 1,
  AUD: 4.7,
  USD: 7.1,
  GBP: 9.2,
  EUR: 7.8,
  NZD: 4.2,
  SGD: 5.4,
  HKD: 0.91,
  MYR: 1.6,
};

/** What one unit of a currency is worth in another; NaN for a currency that isn't known. A rate that is set goes first, both ways. */
export function exchangeRate({ settings: { rates } }: World, from: string, to: string) {
  const opposite = rates[`${to}-${from}`];
  return rates[`${from}-${to}`] ?? (opposite ? 1 / opposite : inYuan[from] / inYuan[to]);
}

export const currencyOf = (countryId?: string | null) => (countryId === 'CN' ? 'CNY' : 'AUD');
export const newWallet = (personId: number, countryId?: string | null): Wallet => ({
  id: 300 + personId,
  currency: currencyOf(countryId),
  txns: [],
  paymentMethods: [],
  withdrawals: [],
});

export const toCents = (amount: Amount) => Math.round(Number(amount) * 100);
export const toAmount = (cents: number) => Math.round(cents) / 100;

/** Prices are in Australian dollars unless they say otherwise; each pays and earns in the currency of the own wallet. */
export const rateFor = (world: World, { wallet }: Person, from = 'AUD') => exchangeRate(world, from, wallet.currency);
export const inCurrencyOf = (world: World, person: Person, cents: number, from?: string) =>
  Math.round(cents * rateFor(world, person, from));

/** Whether a card or account that was chosen in the card form can be charged. */
export const isGoodCard = (nonce: string) => /^fake-(?!processor-declined)/.test(nonce);

export const balanceOf = ({ txns }: Wallet) => txns.reduce((sum, { cents }) => sum + cents, 0);

/** Money comes into a wallet or leaves it; its owner is told. */
export function book(
  world: World,
  person: Person,
  kind: Txn['kind'],
  cents: number,
  {
    date = timestamp(),
    rows = [],
    isRead,
    ...more
  }: Partial<Omit<Txn, 'id' | 'kind' | 'cents'>> & { isRead?: boolean } = {},
) {
  const { wallet } = person;
  const id = world.newId();
  wallet.txns.push({ id, kind, cents, date, rows, ...more });
  if (!cents) return;
  const { name } = kinds[kind];
  const amount = `${wallet.currency} ${toAmount(Math.abs(cents)).toFixed(2)}`;
  const from = more.partnerId ? world.personById(more.partnerId) : undefined;
  const [en, simplified, traditional] = name;
  notify(
    world,
    person,
    kind === 'withdrawal' ? 'withdrawal' : 'wallet',
    cents < 0
      ? [
          `${en}: ${amount} left your wallet.`,
          `${simplified}：钱包支出 ${amount}。`,
          `${traditional}：錢包支出 ${amount}。`,
        ]
      : [
          `${en}: ${amount} arrived in your wallet.`,
          `${simplified}：${amount} 已存入您的钱包。`,
          `${traditional}：${amount} 已存入您的錢包。`,
        ],
    { date, from, isRead, fund_txn_id: id },
  );
}

/** What the wallet shows of the lesson or meet. Only its own people can open it. */
function callOf(world: World, { callId, kind }: Txn) {
  const call = world.calls.find(({ id }) => id === callId);
  if (!call) return;
  const [start_date_time, end_date_time] = [call.start_date_time, call.end_date_time].map(time =>
    timestamp(Date.parse(time)),
  );
  const [host, guest] = [call.hostId, call.seats[0].personId].map(id => world.personById(id)!.record);
  const isLesson = call.type === 'bs';
  return {
    isLesson,
    times: { start_date_time, end_date_time },
    host,
    guest,
    way: kind === 'commission' ? {} : isLesson ? { bookingSlotId: call.id } : { meetId: call.id },
  };
}

export function txnOf(world: World, { wallet, record }: Person, txn: Txn, lang: Lang): FundTxn {
  const { id, kind, cents, date } = txn;
  const call = callOf(world, txn);
  const slots = call?.isLesson
    ? [
        {
          ...call.times,
          booking: {
            teacherFirstName: call.host.firstName,
            teacherLastName: call.host.lastName,
            studentFirstName: call.guest.firstName,
            studentLastName: call.guest.lastName,
          },
        },
      ]
    : [];
  return {
    id,
    user_id: record.id,
    txn_amount: toAmount(cents),
    txn_type_id: kinds[kind].id,
    txn_type_name: inLang(lang, kinds[kind].name),
    txn_status_id: 1,
    fund_balance: toAmount(balanceOf({ ...wallet, txns: wallet.txns.filter(other => other.date <= date) })),
    currency_code: wallet.currency,
    txn_date: date,
    booked_booking_slots: kind === 'lessonBooked' ? slots : [],
    refunded_booking_slots: kind === 'lessonRefunded' ? slots : [],
    completed_booking_slots: kind === 'lessonCompleted' || kind === 'commission' ? slots : [],
    meet_bookings:
      call && !call.isLesson
        ? [{ ...call.times, hostFirstName: call.host.firstName, hostLastName: call.host.lastName }]
        : [],
  };
}

export function txnDetailsOf(world: World, person: Person, txn: Txn, lang: Lang): FundTxnDetails {
  const fundTxn = txnOf(world, person, txn, lang);
  const call = callOf(world, txn);
  const other = txn.partnerId ? world.personById(txn.partnerId) : undefined;
  const partner = other?.record;
  const avatarUrl = partner?.avatarUrl ?? null;
  const profile = { teachId: partner?.teachId ?? null, learnId: other ? learnIdOf(other) : null };
  if (txn.kind === 'gift' && partner) {
    const gift = gifts(lang).find(({ id }) => id === txn.giftId)!;
    return {
      fundTxn,
      detailRows: {
        giftImgUrl: gift.imgUrl,
        giftName: gift.name,
        avatarUrl,
        FirstName: partner.firstName,
        LastName: partner.lastName,
        lid: profile.learnId,
        tid: profile.teachId,
        bookingSlotId: call?.way.bookingSlotId,
      },
    };
  }
  return {
    fundTxn,
    detailRows: [
      ...(partner
        ? [{ key: formatName(partner.firstName, partner.lastName), header: true, imageUrl: avatarUrl, ...profile }]
        : []),
      ...(call
        ? [
            {
              key: inLang(lang, ['Starts', '开始', '開始']),
              value: `{${call.times.start_date_time}}`,
              ...call.way,
            },
            { key: inLang(lang, ['Ends', '结束', '結束']), value: `{${call.times.end_date_time}}` },
          ]
        : []),
      ...txn.rows.map(([label, value]) => ({ key: inLang(lang, label), value })),
    ],
  };
}
