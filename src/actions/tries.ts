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
  /** Nobody wants it twice, and the server does it once: an earlier try that has worked is the success. */
  isUnique?: boolean;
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
 * Does the deed by `send`, which holds only what can't be taken back: a card is chosen before. If an earlier try has
 * worked after all, or still may, the person is asked first. Without an answer, or with `InDoubt`, the list tells what
 * became of it; where it can't, the task ends and the next try asks. Gives the answer, or what the list has of it.
 */
export const neverTwice =
  <Answer, Item extends Listed>(
    { title, kind, which, list, isUnique, advice = messages.mayBeDone }: Deed<Item>,
    send: () => Promise<Answer>,
  ): Thunk<Promise<Answer | Item>> =>
  async (dispatch, getState) => {
    const { id: userId } = getState().user.user;
    const place = `try-${userId}-${kind}-${which}`;
    const forget = () => removeItem(place).catch(orNull);
    const earlier = await read<Try>(place);

    let there = await dispatch(wait(list()));
    const newSince = ({ known }: Try) => there.find(({ id }) => !known.includes(id));
    let isOpen = !!earlier && !newSince(earlier) && Date.now() - earlier.time < HOUR;
    if (isOpen && !isUnique) {
      if (!(await dispatch(ours(isWanted(title, messages.mayStillBeDone))))) throw new End(null);
      // It may have arrived while the question was read.
      there = await dispatch(wait(list()));
      isOpen = !newSince(earlier!);
    }
    const arrived = earlier && newSince(earlier);
    const isNews = arrived && !arrived.isUsed && !(await read<Id[]>(seenPlace(userId, kind)))?.includes(arrived.id);
    if (isNews && (isUnique || !(await dispatch(ours(isWanted(title, messages.doneAfterAll)))))) {
      await forget();
      return arrived;
    }

    const sent: Try = { known: there.map(({ id }) => id), time: Date.now() };
    await note(place, sent);
    try {
      const answer = await send();
      await forget();
      return answer;
    } catch (error) {
      const isRefused = typeof error === 'number' && error < 500;
      const isOver = isRefused || (error instanceof End && !(error instanceof InDoubt));
      // That this one has failed says nothing of the earlier one, which may be why it was refused.
      if (isOver && !isOpen) await forget();
      if (isOver && !(isOpen && isUnique)) throw error;
      console.warn('not confirmed:', describe(error));
      there = (await dispatch(wait(list())).catch(orNull)) ?? [];
      const found = newSince(sent);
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
    confirm(title, question, () => resolve(true), { yes: labels.yes, no: labels.no, onNo: () => resolve(false) }),
  );
