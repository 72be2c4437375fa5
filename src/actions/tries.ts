import { unseen, untilGivenUp } from '@/api/client';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { confirm } from '@/utils/confirm';
import { readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { describe, orNull, ours, wait } from './request';
import { End, InDoubt, result } from './results';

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
  | 'withdrawal';

/** What costs somebody something when it is done twice: a payment, a withdrawal, an offer that others see. */
export type Deed<Item extends Listed = Listed> = {
  title: string;
  kind: Kind;
  /** Names what is wanted among its kind, as closely as `list` can tell it from other things and no closer. */
  which: Id;
  /** All that is just this, such as the exams of this student, instrument and grade. */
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

/** A try whose end nobody knows: what was there before it, and when it was sent. */
type Try = { known: Id[]; time: number };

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

/**
 * Does the deed by `send`, which holds only what can't be taken back; what comes before, such as the form for a card,
 * goes in `prepare`. If an earlier try has worked after all, or still may, the person is asked first. Without an answer,
 * or with `InDoubt`, the list tells what became of it; where it can't, the task ends and the next try asks. Gives the
 * answer, or what the list has of it.
 */
export const neverTwice =
  <Answer, Item extends Listed, Means = void>(
    { title, kind, which, list, before, isUnique, isPaid, advice = messages.mayBeDone }: Deed<Item>,
    send: (means: Means) => Promise<Answer>,
    prepare?: () => Promise<Means>,
  ): Thunk<Promise<Answer | Item>> =>
  async (dispatch, getState) => {
    const { id: userId } = getState().user.user;
    const place = `try-${userId}-${kind}-${which}`;
    const forget = () => removeItem(place).catch(orNull);
    const ask = (question: string) => dispatch(ours(isWanted(title, question)));
    const newSince = ({ known }: Try, there: Item[]) => there.find(({ id }) => !known.includes(id));

    let earlier = await read<Try>(place);
    const isFirst = !earlier;
    /** Whether the earlier try has worked by now, and that is all that is wanted. */
    const settle = async (there: Item[]) => {
      const arrived = earlier && newSince(earlier, there);
      if (!arrived) return null;
      const isKnown = arrived.isUsed || (await read<Id[]>(seenPlace(userId, kind)))?.includes(arrived.id);
      const isEnough = !isKnown && (isUnique || !(await ask(isPaid ? messages.paidAfterAll : messages.doneAfterAll)));
      await forget();
      earlier = null;
      return isEnough ? arrived : null;
    };

    if (earlier) {
      const found = await settle(await dispatch(wait(list())));
      if (found) return found;
    }
    if (earlier && Date.now() - earlier.time > HOUR) earlier = null;
    if (earlier && !(await ask(isPaid ? messages.mayStillBePaid : messages.mayStillBeDone))) throw new End(null);

    // Where there was nothing to settle, the list can come while a card is chosen.
    const known = isFirst ? (before ?? (prepare && unseen(list).catch(orNull))) : null;
    const means = (await prepare?.()) as Means;
    const there = (known && (await dispatch(wait(untilGivenUp(known))))) ?? (await dispatch(wait(list())));
    // Meanwhile it may have arrived.
    const found = await settle(there);
    if (found) return found;

    const sent: Try = { known: there.map(({ id }) => id), time: Date.now() };
    await note(place, sent);
    try {
      const answer = await send(means);
      await forget();
      return answer;
    } catch (error) {
      const isRefused = typeof error === 'number' && error < 500;
      const isOver = isRefused || (error instanceof End && !(error instanceof InDoubt));
      // That this one has failed says nothing of the earlier one, which may be why it was refused.
      if (isOver && !earlier) await forget();
      if (isOver && !(earlier && isUnique)) throw error;
      console.warn('not confirmed:', describe(error));
      const found = newSince(sent, (await dispatch(wait(list())).catch(orNull)) ?? []);
      if (found) {
        await forget();
        return found;
      }
      if (isOver || error instanceof InDoubt) throw error;
      throw new End(result('alert', title, advice, { canRepeat: true }));
    }
  };

/** Asks whether to do it once more. */
const isWanted = (title: string, question: string) =>
  new Promise<boolean>(resolve =>
    confirm(title, question, () => resolve(true), { yes: labels.yes, onNo: () => resolve(false) }),
  );
