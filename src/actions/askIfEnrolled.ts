import { untilGivenUp } from '@/api/client';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { Thunk } from '@/store';
import { ifThere, ours, wait } from './request';
import { End } from './results';
import { askWhether, type Deed } from './tries';

/** One that exists. `enrolledIn` names it if another one may be a mistake. */
export type Enrolment = { id: number; isUsed?: boolean; enrolledIn?: string };

/** Asks before somebody enrols in the same once more. What can't be looked up doesn't hold that up. */
export const askIfEnrolled =
  ({ title, list, before = list() }: Deed<Enrolment>): Thunk<Promise<void>> =>
  async dispatch => {
    const there = await dispatch(wait(ifThere(untilGivenUp(before))));
    const name = there?.find(({ enrolledIn }) => enrolledIn)?.enrolledIn;
    if (!name) return;
    if (!(await dispatch(ours(askWhether(title, fillIn(messages.enrolledAlready, name)))))) throw new End(null);
  };
