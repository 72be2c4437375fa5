import type { Amount } from '@/api/fund';
import type { LessonOptions } from '@/api/lesson';
import type { FixedRate, MeetSettings } from '@/api/meet';
import { totalOf } from '@/utils/money/fees';
import { finishedPrice } from '@/utils/money/priceEntry';
import type { Plan } from './lessonPlan';

/** What a teacher may set when offering a lesson or a meet, and what is set already. */
export type LessonTerms = {
  currencyCode: string;
  /** A fee that can't be changed, which may be 0, with what the teacher sees of it. */
  fixedFee: { amount: number; shown: number; isForTeacher: boolean } | null;
  /** Of fees that are typed. */
  limits: { min: number; max: number; canBeZero: boolean };
  /** Proposed for any length, and never for nothing: free lessons are chosen. */
  defaultFee: string;
  /** The minutes that the fee pays for; null when it pays for the whole lesson. */
  perMinutes: number | null;
  defaultMinutes: number;
  hasFixedMinutes: boolean;
  /** Lengths to choose from, in minutes. */
  durations: number[];
  /** The shortest and the longest lesson that can begin now. */
  minutesNow: { min: number; max: number };
  /** The school whose rules these are. */
  schoolName: string | null;
};

/** What the form for either asks. */
export type LessonOffer = {
  plan: Plan;
  fee: Amount;
  /** The length of the lesson. A plan can be longer: then students choose when to begin. */
  minutes: number;
};

const hasValue = <Value>(value: Value | null | undefined): value is Value => value !== null && value !== undefined;

/** `currencyCode` is that of fees that the teacher sets. */
export function termsOfLesson(options: LessonOptions, currencyCode: string): LessonTerms {
  const { price_fixed, default_price, fixedDisplayPrice, default_currency_code } = options;
  return {
    currencyCode: (price_fixed && default_currency_code) || currencyCode,
    fixedFee:
      price_fixed && hasValue(default_price)
        ? { amount: default_price, shown: fixedDisplayPrice ?? default_price, isForTeacher: true }
        : null,
    perMinutes: options.fixed_base_rate_duration ?? null,
    hasFixedMinutes: options.duration_fixed,
    schoolName: options.isRestrictedByOrgSettings ? options.orgName : null,
    ...sharedTerms(options),
  };
}

export function termsOfMeet(settings: MeetSettings, currencyCode: string): LessonTerms {
  const rate = settings.fixed_rate;
  return {
    currencyCode: rate?.currency_code ?? currencyCode,
    fixedFee: rate ? feeOf(rate) : null,
    perMinutes: rate?.per_minutes ?? null,
    hasFixedMinutes: false,
    schoolName: rate?.restricted_by_org ? rate.org_name : null,
    ...sharedTerms(settings),
  };
}

const sharedTerms = (options: LessonOptions | MeetSettings) => ({
  limits: { min: options.min_fee, max: options.max_fee, canBeZero: options.can_set_zero_fee },
  defaultFee: (options.default_price || 100).toFixed(2),
  defaultMinutes: options.default_duration,
  durations: options.durations?.map(({ key }) => key) ?? [],
  minutesNow: { min: options.minDurationOption, max: options.maxDurationOption },
});

const feeOf = ({
  price_per_duration: amount,
  teacher_paid_per_duration,
  restricted_by_org: isForTeacher,
}: FixedRate) => ({
  amount,
  shown: isForTeacher ? teacher_paid_per_duration : amount,
  isForTeacher,
});

/** The fee as it is sent: the fixed one, or what was typed, within its limits. */
export const feeToSend = ({ fixedFee, limits }: LessonTerms, typed: Amount) =>
  fixedFee ? fixedFee.amount : finishedPrice(typed, limits);

/** What the teacher sees of the price of the whole lesson. */
export const priceOf = (
  { fixedFee, perMinutes }: LessonTerms,
  { fee, minutes }: Pick<LessonOffer, 'fee' | 'minutes'>,
) =>
  totalOf([
    { duration: minutes, minDuration: perMinutes ?? minutes, price: { totalFee: Number(fixedFee?.shown ?? fee) || 0 } },
  ]).toFixed(2);
