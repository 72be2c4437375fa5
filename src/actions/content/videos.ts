import type { UnknownAction } from '@reduxjs/toolkit';
import * as api from '@/api/video';
import type { Video } from '@/api/video';
import { messages } from '@/i18n/messages';
import { noUploads, video } from '@/reducers/video';
import type { State, Thunk } from '@/store';
import type { FieldChange } from '@/actions/form';
import { pagesOf } from '@/actions/pages';
import { askFor, describe, load, request } from '@/actions/request';
import { wishes } from '@/actions/wishes';

const {
  updateVideoState,
  updateTrendingVideoState,
  updateTrendingItemState,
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
export const { updateSearchVideoState, resetSearchVideoState, resetDeepLinkVideoItemState } = video.actions;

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
  const wish = wishes();
  /** The heart changes at once, and back if the server doesn't take it. */
  const like = (liked: boolean) => (videoId: number) =>
    load(dispatch => {
      const show = (value: boolean) => dispatch(set(videoId, { prop: 'liked', value }));
      const send = async (isLiked: boolean) => {
        const { likeCount } = await (isLiked ? api.likeVideo : api.unlikeVideo)({ videoId });
        dispatch(set(videoId, { prop: 'like_count', value: likeCount }));
        return isLiked;
      };
      return dispatch(wish(videoId, liked, show, send));
    });
  return {
    like: (videoId: number) => askFor(like(true)(videoId)),
    unlike: (videoId: number) => askFor(like(false)(videoId)),
    view: (videoId: number) =>
      load(async dispatch => {
        const { viewCount } = await api.viewVideo({ videoId });
        dispatch(set(videoId, { prop: 'view_count', value: viewCount }));
      }),
  };
}

const idOf = ({ video_id }: Video) => video_id;

/** What has been typed is searched for from now on. What another term has found is forgotten. */
export const startVideoSearch = (): Thunk => (dispatch, getState) => {
  const { searchTerm } = getState().video.searchVideos;
  dispatch(resetSearchVideoState({ searchTerm, searchedTerm: searchTerm }));
};
const foundVideos = pagesOf(({ video }: State) => video.searchVideos, 'searchList', updateSearchVideoState, idOf);
/** Every page is one of the term that was searched for last, whatever is being typed meanwhile. */
export const getSearchVideosByPage =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { searchedTerm: searchTerm } = getState().video.searchVideos;
    return dispatch(
      foundVideos(
        page,
        async page => (await api.getVideosBySearchTerm({ searchTerm, page })).videos,
        ({ video }) => video.searchVideos.searchedTerm === searchTerm,
      ),
    );
  };
export const {
  like: likeSearchVideo,
  unlike: unlikeSearchVideo,
  view: increaseSearchVideoView,
} = attentionIn(({ video }) => video.searchVideos.searchList, updateSearchItemState);

/** What another user has uploaded. */
export function uploadsOf(userId: number) {
  const of = ({ video }: State) => video.userUploadedVideos[userId] ?? noUploads;
  const bring = pagesOf(
    of,
    'userUploadedList',
    change => updateUserUploadedVideoState({ of: userId, ...change }),
    idOf,
  );
  return {
    of,
    load: (page: number) => bring(page, async page => (await api.getOtherUserUploadedVideos({ userId, page })).videos),
    ...attentionIn(
      state => of(state).userUploadedList,
      change => updateUserUploadedVideoItemState({ of: userId, ...change }),
    ),
  };
}

type VideoLink = { videoCode: string } | { videoId: number };

let latestLink: VideoLink;

/** Brings the video of a link. Gives what has to be said if it doesn't come. */
export const getDeepLinkVideoItem =
  (link: VideoLink): Thunk<Promise<string | null>> =>
  async dispatch => {
    latestLink = link;
    try {
      const { video: value } = await ('videoCode' in link ? api.getVideoByDeepLink(link) : api.getVideo(link));
      if (link === latestLink) dispatch(updateVideoState({ prop: 'deepLinkVideoItem', value }));
      return null;
    } catch (refusal) {
      console.warn('not loaded:', describe(refusal));
      return refusal === 404 ? messages.contentNotFound : messages.unableToLoadContent;
    }
  };
export const {
  like: likeDeepLinkVideoItem,
  unlike: unlikeDeepLinkVideoItem,
  view: increaseDeepLinkVideoItemView,
} = attentionIn(
  ({ video }) => [video.deepLinkVideoItem],
  ({ index: _, ...field }) => updateDeepLinkVideoItemState(field),
);

/** What a video can be, for a form that sends one in freely: the first of each kind is chosen. No screen has such a form. */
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

// No screen shows what is trending, the home's videos, or the user's own and liked ones as lists: the hall of fame, the
// search and the collections do. These four work like every other list of videos.

const trendingVideos = pagesOf(
  ({ video }: State) => video.trendingVideos,
  'trendingList',
  updateTrendingVideoState,
  idOf,
);
export const getVideosTrending = ({ page = 1, ...order }: { sortBy: string; selectedFilter: string; page?: number }) =>
  trendingVideos(page, async page => (await api.getVideosTrendingList({ ...order, page })).videos);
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

const myVideos = pagesOf(
  ({ video }: State) => video.myUploadedVideos,
  'uploadedList',
  updateMyUploadedVideoState,
  idOf,
);
export const getMyUploadedVideos = ({ page = 1 } = {}) =>
  myVideos(page, async page => (await api.getMyUploadedVideoList({ page })).videos);
export const {
  like: likeMyUploadedVideo,
  unlike: unlikeMyUploadedVideo,
  view: increaseMyUploadedVideoView,
} = attentionIn(({ video }) => video.myUploadedVideos.uploadedList, updateMyUploadedVideoItemState);

const likedVideos = pagesOf(({ video }: State) => video.myLikedVideos, 'likedList', updateMyLikedVideoState, idOf);
export const getMyLikedVideos = ({ page = 1 } = {}) =>
  likedVideos(page, async page => (await api.getMyLikedVideoList({ page })).videos);
export const {
  like: likeMyLikedVideo,
  unlike: unlikeMyLikedVideo,
  view: increaseMyLikedVideoView,
} = attentionIn(({ video }) => video.myLikedVideos.likedList, updateMyLikedVideoItemState);

// No screen uses these names: a list of videos is told which page it loads, and brings its hearts along.

export { getMyUploadedVideos as getMyUploadedVideosByPage, getMyLikedVideos as getMyLikedVideosByPage };

/** The page that `getVideosTrendingByPage` loads. */
export const updateVideosPage = (value: number) => updateTrendingVideoState({ prop: 'page', value });
export const getVideosTrendingByPage =
  (order: { sortBy: string; selectedFilter: string }): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(getVideosTrending({ ...order, page: getState().video.trendingVideos.page }));

export const refreshSearchVideos = () => getSearchVideosByPage({ page: 1 });
export const getSearchVideos = (): Thunk<Promise<boolean>> => dispatch => {
  dispatch(startVideoSearch());
  return dispatch(refreshSearchVideos());
};

type Uploaded = { userId: number; videoId: number };
export const getUserUploadedVideoList = ({ userId, page = 1 }: { userId: number; page?: number }) =>
  uploadsOf(userId).load(page);
export const likeUserUploadedVideo = ({ userId, videoId }: Uploaded) => uploadsOf(userId).like(videoId);
export const unlikeUserUploadedVideo = ({ userId, videoId }: Uploaded) => uploadsOf(userId).unlike(videoId);
export const increaseUserUploadedVideoView = ({ userId, videoId }: Uploaded) => uploadsOf(userId).view(videoId);
