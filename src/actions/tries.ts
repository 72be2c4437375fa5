import { unseen, untilGivenUp } from '@/api/client';
import { GivenUp, NoAnswer } from '@/api/failures';
import { getFundBalanceDetails } from '@/api/fund';
import { getCountries } from '@/api/startUp';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { confirm } from '@/utils/confirm';
import { sha256 } from '@/utils/platform/hash';
import { readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { describe, inTime, orNull, ours, wait } from './request';
import { alone, End, endWith, InDoubt, result } from './results';

type Id = number | string;
type Listed = { id: Id; /** Somebody has worked with it since, so it is known to be there. */ isUsed?: boolean };

type Kind =
  | 'appeal'
  | 'booking'
  | 'certificate'
  | 'evaluation'
  | 'event'
  | 'exam'
  | 'feeCategory'
  | 'lesson'
  | 'offer'
  | 'payment'
  | 'paymentMethod'
  | 'pieceRequest'
  | 'school'
  | 'transaction'
  | 'upload'
  | 'withdrawal';

/** What costs somebody something when it is done twice: a payment, a withdrawal, an offer that others see. */
export type Deed<Item extends Listed = Listed> = {
  title: string;
  kind: Kind;
  /** Names what is wanted among its kind, as closely as `list` can tell it from other things and no closer. */
  which: Id;
  /** What `list` can't tell of it: an earlier try for something else is no success of this one. */
  exactly?: Id;
  /** All that is just this and still counts, such as the exams of this student, instrument and grade. */
  list: () => Promise<Item[]>;
  /** The same as it was a moment ago, so that an ordinary try needn't wait for it; null if it couldn't be had. */
  before?: Promise<Item[] | null>;
  /** Nobody wants it twice: an earlier try that has worked is the success. */
  isUnique?: boolean;
  /** Somebody pays for it. */
  isPaid?: boolean;
  /** Where to look when nobody can tell whether it was done. */
  advice?: string;
};

/** A try of which nobody knows yet what has come: what was there before it, null if that couldn't be had, and when it was sent. */
type Try = Pick<Deed, 'exactly'> & { known: Id[] | null; time: number };

/** As late as that a payment may still arrive. */
const HOUR = 60 * 60_000;

/** On the phone, for the app may be ended meanwhile. */
const read = async <Value>(place: string): Promise<Value | null> =>
  JSON.parse((await readItem(place).catch(orNull)) ?? 'null');
const note = (place: string, value: unknown) => saveItem(place, JSON.stringify(value)).catch(orNull);

const seenPlace = (userId: Id, kind: Kind) => `seen-${userId}-${kind}`;

/** The person has a list of these in view: an earlier try that has brought one of them is no news any more. */
export const haveSeen =
  (kind: Kind, ids: Id[]): Thunk<Promise<unknown>> =>
  async (_, getState) => {
    const place = seenPlace(getState().user.user.id, kind);
    const before = await read<Id[]>(place);
    return note(place, [...new Set([...ids, ...(before ?? [])])].slice(0, 500));
  };

/** Whether the server itself has spoken. A gateway in its place knows no more than a line that is cut. */
const isAnswered = (error: unknown) => typeof error === 'number' && !(error >= 502 && error <= 504);
/** Then nothing was done. After a fault of its own the server may have done it all the same. */
export const isRefused = (error: unknown) => typeof error === 'number' && error < 500;

/**
 * What is there before a deed, or null: what can't be looked up doesn't hold it up. Only where nothing gets through to any
 * server it ends here, so that nobody is left in doubt about what was never sent.
 */
const lookBefore =
  <Item>(list: () => Promise<Item[]>): Thunk<Promise<Item[] | null>> =>
  async dispatch => {
    const reach = (ask: () => Promise<unknown>) => () => ask().then(() => null);
    let failure: unknown;
    for (const ask of [list, reach(getCountries), reach(getFundBalanceDetails)]) {
      try {
        return await dispatch(wait(inTime(ask())));
      } catch (error) {
        failure = error;
        if (!(error instanceof NoAnswer)) return orNull(error);
        if (error instanceof GivenUp) break;
      }
    }
    throw failure;
  };

/**
 * Does the deed by `send`, which holds only what can't be taken back; what comes before, such as the form for a card,
 * goes in `prepare`. Gives the answer, or what the list has of it. Unless that comes, what is there now is compared with
 * what was there before:
 *
 * | What has come of it | The server has answered    | No answer, or `InDoubt`                  |
 * |---------------------|----------------------------|------------------------------------------|
 * | this one            | that is the success        | that is the success                      |
 * | nothing             | a failure                  | unknown; the next try asks, for an hour  |
 * | nobody can tell     | unknown; the next try asks | unknown; the next try asks, however late |
 *
 * A refusal says that nothing has come of this try, but an earlier one that is still open may be the reason for it.
 */
export const neverTwice =
  <Answer, Item extends Listed, Means = void>(
    { title, kind, which, exactly, list, before, isUnique, isPaid, advice = messages.mayBeDone }: Deed<Item>,
    send: (means: Means) => Promise<Answer>,
    prepare?: () => Promise<Means>,
  ): Thunk<Promise<Answer | Item>> =>
  async (dispatch, getState) => {
    const { id: userId } = getState().user.user;
    // Names and numbers of accounts don't stay on the phone. Where a browser has no digest, all of a kind share the place.
    const place = `try-${userId}-${kind}-${await sha256(String(which)).catch(() => '')}`;
    const forget = () => removeItem(place).catch(orNull);
    const ask = (question: string) => dispatch(ours(askWhether(title, question)));

    /** What has come of a try: this one, null for nothing, undefined where nobody can tell. */
    const cameOf = ({ known }: Try, there: Item[] | null) =>
      known && there ? (there.find(({ id }) => !known.includes(id)) ?? null) : undefined;

    let open = await read<Try>(place);
    const seen = (await read<Id[]>(seenPlace(userId, kind))) ?? [];
    /** Closes an open try as far as that can be told. Gives what has come of it if that is all that is wanted. */
    const settle = async (there: Item[] | null) => {
      const come = open && cameOf(open, there);
      if (open && come === null && Date.now() - open.time > HOUR) open = null;
      if (!come) return null;
      const isKnown = come.isUsed || seen.includes(come.id);
      const isEnough = !isKnown && (isUnique || !(await ask(isPaid ? messages.paidAfterAll : messages.doneAfterAll)));
      await forget();
      if (isEnough && open?.exactly !== exactly) throw new End(null);
      open = null;
      return isEnough ? come : null;
    };

    // It can come while a card is chosen, but not where something may arrive meanwhile.
    const early = open ? null : (before ?? (prepare && unseen(list).catch(orNull)));
    const looked = open && (await dispatch(lookBefore(list)));
    const earlier = await settle(looked);
    if (earlier) return earlier;
    if (open && !(await ask(isPaid ? messages.mayStillBePaid : messages.mayStillBeDone))) throw new End(null);
    // What the person has seen comes of no try that follows.
    if (open?.known) open = { ...open, known: [...open.known, ...seen] };

    const means = (await prepare?.()) as Means;
    // What couldn't be had a moment ago isn't waited for again.
    const there =
      open && !looked ? null : await dispatch(lookBefore(async () => (early && (await untilGivenUp(early))) ?? list()));
    const late = await settle(there);
    if (late) return late;

    // While an earlier try is open, what is new since that may come of either. What nobody wants twice wasn't there before.
    const first = open ?? { exactly, known: there?.map(({ id }) => id) ?? (isUnique ? [] : null) };
    // Which of the two it is then, nobody can tell.
    const isMixed = first.exactly !== exactly;
    const sent: Try = { ...first, exactly: isMixed ? undefined : exactly, time: Date.now() };
    await note(place, sent);
    try {
      const answer = await send(means);
      await forget();
      return answer;
    } catch (error) {
      const isVoid = isRefused(error) || (error instanceof End && !(error instanceof InDoubt));
      const tried = !isVoid ? sent : isMixed ? null : open;
      if (tried) console.warn('not confirmed:', describe(error));
      const found = tried && cameOf(tried, await dispatch(wait(inTime(list()))).catch(orNull));
      const come = found && isMixed ? undefined : found;
      const isOver = come === null && (isVoid || isAnswered(error));
      const left = come ? null : isOver ? open : tried;
      await (left ? note(place, left) : forget());
      if (come) return come;
      // Whoever ends it has a reason to tell.
      if (isOver || error instanceof End) throw error;
      throw new End(result('alert', title, advice, { canRepeat: true }));
    }
  };

/** Asks whether to do it once more. */
export const askWhether = (title: string, question: string) =>
  new Promise<boolean>(resolve =>
    confirm(title, question, () => resolve(true), { yes: labels.yes, onNo: () => resolve(false) }),
  );

type Doubt<Answer> = {
  /** Finds out what became of it. Gives the answer, or null if nothing was done; where nobody can tell, it fails. */
  lookUp?: () => Promise<Answer | null>;
  /** What to do before trying again. */
  advice?: string;
  /** The server does it only once, so the form may stay for another try. */
  canRepeat?: boolean;
};

/** What was sent without an answer, and who by. */
const unanswered = new Set<string>();

/**
 * For what changes something in place. Where the answer is lost, it is looked up whether it was done; where nobody can tell,
 * the person hears that. A refusal holds, unless an earlier try without an answer may be the reason for it.
 */
export const findOutIfLost =
  <Answer>(
    sent: Promise<Answer>,
    title: string,
    { lookUp, advice = messages.mayBeDone, canRepeat }: Doubt<Answer> = {},
  ): Thunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const mark = `${getState().auth.session} ${title}`;
    const find = async () => {
      try {
        const answer = await sent;
        unanswered.delete(mark);
        return answer;
      } catch (error) {
        // It ended before anything was sent.
        if (error instanceof End) throw error;
        if (isRefused(error) && !unanswered.has(mark)) throw error;
        console.warn('not confirmed:', describe(error));
        if (!isAnswered(error)) unanswered.add(mark);
        const found = lookUp && (await lookUp().catch(orNothing));
        if (found) unanswered.delete(mark);
        if (found) return found;
        if (isAnswered(error) || found === null) throw error;
        throw new End(result('alert', title, advice, { canRepeat }));
      }
    };
    return dispatch(wait(find()));
  };

/**
 * For what creates something that nobody can look up. Gives the answer, or null once the person knows that it has failed, or
 * that it may have arrived.
 */
export const sendUnlisted =
  <Answer>(title: string, failure: string, send: () => Promise<Answer>): Thunk<Promise<Answer | null>> =>
  async dispatch => {
    let answer: Answer | null = null;
    await dispatch(
      alone(async dispatch => {
        answer = await dispatch(findOutIfLost(send(), title)).catch(endWith(title, failure));
        return null;
      }),
    );
    return answer;
  };

const orNothing = (error: unknown) => void orNull(error);
