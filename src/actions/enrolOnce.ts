import { unseen, untilGivenUp } from '@/api/client';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { Thunk } from '@/store';
import { ifThere, orNull, ours, wait } from './request';
import { End } from './results';
import { askWhether, neverTwice, type Deed } from './tries';

/** One that exists. `enrolledIn` names it if another one may be a mistake. */
export type Enrolment = { id: number; isUsed?: boolean; enrolledIn?: string };

/** As `neverTwice`, but whoever is enrolled in the same already is asked first. What can't be looked up doesn't hold that up. */
export const enrolOnce =
  <Answer, Means = void>(
    deed: Deed<Enrolment>,
    send: (means: Means) => Promise<Answer>,
    prepare?: () => Promise<Means>,
  ): Thunk<Promise<Answer | Enrolment>> =>
  dispatch => {
    const before = unseen(deed.list).catch(orNull);
    const ask = async () => {
      const there = await dispatch(wait(ifThere(untilGivenUp(before))));
      const name = there?.find(({ enrolledIn }) => enrolledIn)?.enrolledIn;
      const question = name && fillIn(messages.enrolledAlready, name);
      if (question && !(await dispatch(ours(askWhether(deed.title, question))))) throw new End(null);
      return (await prepare?.()) as Means;
    };
    return dispatch(neverTwice({ ...deed, before }, send, ask));
  };
