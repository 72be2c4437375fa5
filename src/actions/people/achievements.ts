import type { UnknownAction } from '@reduxjs/toolkit';
import * as api from '@/api/profile';
import type { Achievement } from '@/api/profile';
import { deleteSchoolAchievement, getSchoolAchievementList } from '@/api/organisation';
import { getOneMinVideo } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lumarisProfile, noAchievements } from '@/reducers/lumarisProfile';
import { organisation } from '@/reducers/organisation';
import type { paging } from '@/reducers/paging';
import { video } from '@/reducers/video';
import type { State, Thunk } from '@/store';
import { alert } from '@/utils/platform/alert';
import { getUserProfileInfo } from '@/actions/account/user';
import { attentionIn, type AttentionChange } from '@/actions/content/videos';
import type { FieldChange } from '@/actions/form';
import { pagesOf } from '@/actions/pages';
import { request, unlessGone } from '@/actions/request';
import { saveToCameraRoll } from '@/actions/transfer';

/** Tells the works of a collection apart: photos have ids of their own. */
export const achievementKey = ({ id, video_id }: Achievement) => (video_id ? `video ${video_id}` : `photo ${id}`);

type Held = typeof paging & { achievementList: Achievement[] };

/** A page of a collection as those of all other lists are. */
const asPage = ({ items, maxPage: last_page }: { items: Achievement[]; maxPage?: number }) => ({
  data: items,
  last_page,
});

/** What can be done with a collection of the store. `erase` deletes a work on the server. */
function collection(
  of: (state: State) => Held,
  update: (change: FieldChange<Held>) => UnknownAction,
  updateItem: (change: AttentionChange) => UnknownAction,
  erase?: (item: Achievement) => Promise<unknown>,
) {
  return {
    of,
    load: pagesOf(of, 'achievementList', update, achievementKey),
    ...attentionIn(state => of(state).achievementList, updateItem),
    remove:
      erase &&
      ((item: Achievement) =>
        request(messages.somethingWrong, async (dispatch, getState) => {
          await erase(item).catch(unlessGone);
          // A video may have been the intro of the own profile.
          if (item.video_id) void dispatch(getUserProfileInfo());
          const { achievementList, page } = of(getState());
          const others = achievementList.filter(each => achievementKey(each) !== achievementKey(item));
          dispatch(update({ prop: 'achievementList', value: others }));
          // The last page is asked for again, with what has moved up to it.
          dispatch(update({ prop: 'page', value: page - 1 }));
        })),
  };
}

export type Collection = ReturnType<typeof collection>;

export const collections = {
  achievements: collection(
    ({ lumarisProfile }) => lumarisProfile.myAchievements,
    lumarisProfile.actions.updateMyAchievementState,
    lumarisProfile.actions.updateMyAchievementItemState,
    api.deleteAchievement,
  ),
  schoolAchievement: collection(
    ({ organisation }) => organisation.schoolAchievements,
    organisation.actions.updateSchoolAchievementState,
    organisation.actions.updateSchoolAchievementItemState,
    deleteSchoolAchievement,
  ),
};

/** Another user's. */
export function collectionOf(uid: number) {
  const { updateOtherUserAchievementState, updateOtherUserAchievementItemState } = lumarisProfile.actions;
  const { load, ...rest } = collection(
    ({ lumarisProfile }) => lumarisProfile.otherUserAchievements[uid] ?? noAchievements,
    change => updateOtherUserAchievementState({ of: uid, ...change }),
    change => updateOtherUserAchievementItemState({ of: uid, ...change }),
  );
  return {
    ...rest,
    load: (page: number) => load(page, page => api.getOtherUserAchievementList({ id: uid, page }).then(asPage)),
  };
}

export const getMyAchievements = ({ page = 1 } = {}) =>
  collections.achievements.load(page, page => api.getAchievementList({ page }).then(asPage));

/** `admin` for those who keep the school's profile. */
export const getSchoolAchievements = ({ page = 1, ...school }: { orgId: number; admin?: boolean; page?: number }) =>
  collections.schoolAchievement.load(
    page,
    page => getSchoolAchievementList({ ...school, page }).then(asPage),
    ({ organisation }) => organisation.shownSchoolId === school.orgId,
  );

/** Those that can be the intro of the profile. */
const shortVideos = pagesOf(
  ({ video }: State) => video.oneMinVideo,
  'oneMinVidList',
  video.actions.updateOneMinVideoState,
);
export const getAchmentWithinOneMinute = ({ page = 1 } = {}) =>
  shortVideos(page, async page => (await getOneMinVideo({ page })).videos);

/** Finds a short video that wasn't among those `known` before it was uploaded to be the intro, or says why it isn't there. */
export const findNewIntro =
  (known: readonly number[]): Thunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const shown = () => getState().video.oneMinVideo;
    const find = () => shown().oneMinVidList.find(({ video_id }) => !known.includes(video_id))?.video_id;
    // The upload itself has them loaded anew, and that may still be under way.
    const isLoaded = find() || (await dispatch(getAchmentWithinOneMinute()));
    // No order is promised, so it may also be on a later page.
    if (isLoaded && !find() && shown().maxPage <= 1) alert(labels.selectVideo, messages.introVideoLength);
    return find();
  };

/** Saves a work in the phone's albums. */
export const saveSelectedAchievement = ({ video_url, thumbnail }: Achievement) =>
  saveToCameraRoll(video_url ? { url: video_url, type: 'video' } : { url: thumbnail, type: 'photo' });

// No screen uses these names: it gets a collection with all that can be done there.

export {
  getMyAchievements as getMyAchievementsByPage,
  getSchoolAchievements as getSchoolAchievementsByPage,
  saveSelectedAchievement as saveOtherSelectedAchievement,
  saveSelectedAchievement as saveSelectedSchoolAchievement,
};
export {
  likeVideo as likeOtherAchievementVideo,
  unlikeVideo as unlikeOtherAchievementVideo,
  viewVideo as increaseOtherAchievementVideoView,
} from '@/api/video';
export const {
  like: likeAchievementVideo,
  unlike: unlikeAchievementVideo,
  view: increaseAchievementVideoView,
} = collections.achievements;
export const deleteSelectedAchievement = collections.achievements.remove!;
export const {
  like: likeSchoolAchievementVideo,
  unlike: unlikeSchoolAchievementVideo,
  view: increaseSchoolAchievementVideoView,
} = collections.schoolAchievement;
export const deleteSelectedSchoolAchievement = collections.schoolAchievement.remove!;
export const getOtherUserAchievements = ({ uid: id, page }: { uid?: number; page?: number }) =>
  api.getOtherUserAchievementList({ id, page }).catch((failure: unknown) => {
    alert('', messages.failedToGetProfile);
    throw failure;
  });
