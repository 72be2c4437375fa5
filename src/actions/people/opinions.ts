import * as api from '@/api/profile';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import type { State } from '@/store';
import { renewAll } from '@/utils/renewals';
import { pagesOf } from '@/actions/pages';
import { unlessGone, wait } from '@/actions/request';
import { endWith, result, task } from '@/actions/results';

// A review is about a lesson or a meet, an endorsement about a person; screens call either an opinion.

const { updateEndorsementByMeState } = lumarisProfile.actions;

/** What a user has written about `toUid`; without `fromUid` that is the signed-in one. Nothing may also come as a 404. */
export const getEndorsement = async (users: { toUid: number; fromUid?: number }) =>
  (await api.getUserEndorsement(users).catch(unlessGone))?.endorsement;
export const getEndorsementById = async ({ eId }: { eId: number }) =>
  (await api.getUserEndorsement({ eId })).endorsement;
export const getVariousTypeReviewById = async (review: Parameters<typeof api.getVariousTypeReview>[0]) =>
  (await api.getVariousTypeReview(review)).review;

/** The reviews that a user has been given. */
export const getReviewsByPage = async (args: { uid: number; page?: number }) => (await api.getReviewList(args)).reviews;
/** The first of them. No screen uses this name. */
export { getReviewsByPage as getReviews };

const written = pagesOf(
  ({ lumarisProfile }: State) => lumarisProfile.endorsementByMe,
  'endorsementList',
  updateEndorsementByMeState,
);
/** What the signed-in user has written about others. */
export const allMyEndorsement = ({ page }: { page: number }) =>
  written(page, async page => (await api.getAllMyEndorsement({ page })).endorsements);

/** Writes what the user thinks of another, in place of what was there before. */
export const submitEndorsement = ({
  maxChar,
  ...endorsement
}: {
  toUid: number;
  rating: number;
  comment: string;
  maxChar: number;
}) =>
  task(async (dispatch, getState) => {
    const { toUid, rating, comment } = endorsement;
    const failure = comment.length > maxChar ? fillIn(messages.commentTooLong, maxChar) : messages.reviewFail;
    const sending = api.submitUserEndorsement(endorsement);
    // It may be there all the same, and only the answer is lost.
    sending.catch(renewAll);
    await dispatch(wait(sending)).catch(endWith('', failure));

    const updatedAt = new Date().toISOString();
    const value = getState().lumarisProfile.endorsementByMe.endorsementList.map(each =>
      each.to_user_id === toUid ? { ...each, rating, comment, updatedAt } : each,
    );
    dispatch(updateEndorsementByMeState({ prop: 'endorsementList', value }));
    return result('success', '', messages.reviewSuccess);
  });
