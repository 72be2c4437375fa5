import type { UnknownAction } from '@reduxjs/toolkit';
import * as api from '@/api/video';
import type { Video } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { video } from '@/reducers/video';
import type { State, Thunk } from '@/store';
import type { FieldChange } from '@/actions/form';
import { pagesOf } from '@/actions/pages';
import { load, request, wait } from '@/actions/request';
import { endWith, task } from '@/actions/results';

const {
  updateVideoState,
  updateTrendingVideoState,
  updateTrendingItemState,
  updateSearchVideoState,
  updateSearchItemState,
  updateHomeItemState,
  updateMyUploadedVideoState,
  updateMyUploadedVideoItemState,
  updateMyLikedVideoState,
  updateMyLikedVideoItemState,
  updateUserUploadedVideoState,
  updateUserUploadedVideoItemState,
  updateDeepLinkVideoItemState,
  updateFreeUploadVideoState,
} = video.actions;
export const { resetUserUploadedVideos, resetSearchVideoState, resetDeepLinkVideoItemState } = video.actions;

type Attention = Required<Pick<Video, 'liked' | 'like_count' | 'view_count'>>;

export type AttentionChange = { index: number } & FieldChange<Attention>;

/** Likes and views of the videos in one list of the store, each by its id. */
export function attentionIn(
  listOf: (state: State) => { video_id?: number | null }[],
  change: (field: AttentionChange) => UnknownAction,
) {
  const set =
    (videoId: number, field: FieldChange<Attention>): Thunk =>
    (dispatch, getState) => {
      const index = listOf(getState()).findIndex(({ video_id }) => video_id === videoId);
      if (index >= 0) dispatch(change({ index, ...field }));
    };
  /** The heart changes at once, and back if the server doesn't take it. */
  const like = (liked: boolean) => (videoId: number) =>
    load(async dispatch => {
      dispatch(set(videoId, { prop: 'liked', value: liked }));
      try {
        const { likeCount } = await (liked ? api.likeVideo : api.unlikeVideo)({ videoId });
        dispatch(set(videoId, { prop: 'like_count', value: likeCount }));
      } catch (error) {
        dispatch(set(videoId, { prop: 'liked', value: !liked }));
        throw error;
      }
    });
  return {
    like: like(true),
    unlike: like(false),
    view: (videoId: number) =>
      load(async dispatch => {
        const { viewCount } = await api.viewVideo({ videoId });
        dispatch(set(videoId, { prop: 'view_count', value: viewCount }));
      }),
  };
}

const idOf = ({ video_id }: Video) => video_id;

const trendingVideos = pagesOf(
  ({ video }: State) => video.trendingVideos,
  'trendingList',
  updateTrendingVideoState,
  idOf,
);
export const getVideosTrending = ({ page = 1, ...order }: { sortBy: string; selectedFilter: string; page?: number }) =>
  trendingVideos(page, async () => (await api.getVideosTrendingList({ ...order, page })).videos);
export const {
  like: likeTrendingVideoById,
  unlike: unlikeTrendingVideoById,
  view: increaseTrendingVideoView,
} = attentionIn(({ video }) => video.trendingVideos.trendingList, updateTrendingItemState);

export const getHomeVideoList = () =>
  load(async dispatch => {
    const { videos } = await api.getHomeVideo();
    dispatch(updateVideoState({ prop: 'homeVideoList', value: videos }));
  });
export const {
  like: likeHomeVideo,
  unlike: unlikeHomeVideo,
  view: increaseHomeVideoView,
} = attentionIn(({ video }) => video.homeVideoList, updateHomeItemState);

const foundVideos = pagesOf(({ video }: State) => video.searchVideos, 'searchList', updateSearchVideoState, idOf);
/** Every page is one of the term that was searched for last, whatever is being typed meanwhile. */
export const getSearchVideosByPage =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { searchedTerm: searchTerm } = getState().video.searchVideos;
    return dispatch(foundVideos(page, async () => (await api.getVideosBySearchTerm({ searchTerm, page })).videos));
  };
/** Searches for what has been typed. */
export const getSearchVideos = (): Thunk<Promise<boolean>> => (dispatch, getState) => {
  dispatch(updateSearchVideoState({ prop: 'searchedTerm', value: getState().video.searchVideos.searchTerm }));
  return dispatch(getSearchVideosByPage({ page: 1 }));
};
export const {
  like: likeSearchVideo,
  unlike: unlikeSearchVideo,
  view: increaseSearchVideoView,
} = attentionIn(({ video }) => video.searchVideos.searchList, updateSearchItemState);

const myVideos = pagesOf(
  ({ video }: State) => video.myUploadedVideos,
  'uploadedList',
  updateMyUploadedVideoState,
  idOf,
);
export const getMyUploadedVideos = ({ page = 1 } = {}) =>
  myVideos(page, async () => (await api.getMyUploadedVideoList({ page })).videos);
export const {
  like: likeMyUploadedVideo,
  unlike: unlikeMyUploadedVideo,
  view: increaseMyUploadedVideoView,
} = attentionIn(({ video }) => video.myUploadedVideos.uploadedList, updateMyUploadedVideoItemState);

const likedVideos = pagesOf(({ video }: State) => video.myLikedVideos, 'likedList', updateMyLikedVideoState, idOf);
export const getMyLikedVideos = ({ page = 1 } = {}) =>
  likedVideos(page, async () => (await api.getMyLikedVideoList({ page })).videos);
export const {
  like: likeMyLikedVideo,
  unlike: unlikeMyLikedVideo,
  view: increaseMyLikedVideoView,
} = attentionIn(({ video }) => video.myLikedVideos.likedList, updateMyLikedVideoItemState);

const userVideos = pagesOf(
  ({ video }: State) => video.userUploadedVideos,
  'userUploadedList',
  updateUserUploadedVideoState,
  idOf,
);
export const getUserUploadedVideoList = ({ userId, page = 1 }: { userId: number; page?: number }) =>
  userVideos(page, async () => (await api.getOtherUserUploadedVideos({ userId, page })).videos);
export const {
  like: likeUserUploadedVideo,
  unlike: unlikeUserUploadedVideo,
  view: increaseUserUploadedVideoView,
} = attentionIn(({ video }) => video.userUploadedVideos.userUploadedList, updateUserUploadedVideoItemState);

/** The video of a shared link or of a notification. */
export const getDeepLinkVideoItem = (link: { videoCode: string } | { videoId: number }) =>
  task(async dispatch => {
    const answer = 'videoCode' in link ? api.getVideoByDeepLink(link) : api.getVideo(link);
    const { video: value } = await dispatch(wait(answer)).catch(
      endWith(labels.error, refusal => (refusal === 404 ? messages.contentNotFound : messages.unableToLoadContent)),
    );
    dispatch(updateVideoState({ prop: 'deepLinkVideoItem', value }));
    return null;
  });
export const {
  like: likeDeepLinkVideoItem,
  unlike: unlikeDeepLinkVideoItem,
  view: increaseDeepLinkVideoItemView,
} = attentionIn(
  ({ video }) => [video.deepLinkVideoItem],
  ({ index: _, ...field }) => updateDeepLinkVideoItemState(field),
);

/** What a video can be: the first of each kind is chosen. */
export const getVideoTypes = () =>
  request(
    messages.failedToGetVideoTypes,
    async dispatch => {
      const { musicTypes, instruments } = await api.getFreeUploadVideoTypes();
      const [musicType, instrument] = [musicTypes[0], instruments[0]];
      dispatch(updateFreeUploadVideoState({ prop: 'musicTypes', value: musicTypes }));
      dispatch(updateFreeUploadVideoState({ prop: 'instruments', value: instruments }));
      dispatch(updateFreeUploadVideoState({ prop: 'selectedMusicType', value: musicType?.name ?? '' }));
      dispatch(updateFreeUploadVideoState({ prop: 'selectedMusicTypeId', value: musicType?.id ?? null }));
      dispatch(updateFreeUploadVideoState({ prop: 'selectedInstrument', value: instrument?.name ?? '' }));
      dispatch(updateFreeUploadVideoState({ prop: 'selectedInstrumentId', value: instrument?.id ?? null }));
    },
    { isNeeded: true },
  );
