import type { OneMinuteVideo, Video } from '@/api/video';
import * as types from '@/constants/actionTypes';
import { paging } from './paging';
import { slice, type Change } from './slice';

const noVideo = {
  video_id: null,
  user_id: null,
  video_title: '',
  performer_name: '',
  synopsis: '',
  video_url: '',
  view_count: null,
  like_count: null,
  city: '',
  country: '',
  publish_date: '',
  grades: '',
  musicType: '',
  playback_url: '',
  thumbnail: '',
  liked: false,
  userAvatar: '',
  user_level: { id: null, level: null },
};

type NamedType = { id: number; name: string };

const initialState = {
  trendingVideos: { trendingList: [] as Video[], currentPage: 1, ...paging },
  /** `searchTerm` is being typed, `searchedTerm` has found the list. */
  searchVideos: { searchTerm: '', searchedTerm: '', searchList: [] as Video[], ...paging },
  homeVideoList: [] as Video[],
  myUploadedVideos: { uploadedList: [] as Video[], ...paging },
  myLikedVideos: { likedList: [] as Video[], ...paging },
  /** Another user's videos. */
  userUploadedVideos: { userUploadedList: [] as Video[], ...paging },
  deepLinkVideoItem: noVideo as Video | typeof noVideo,
  isProcessingNewVideo: false,
  oneMinVideo: {
    oneMinVidList: [] as OneMinuteVideo[],
    currentPage: 1,
    lastPage: 1,
    isLoading: false,
  },
  uploadVideo: {
    instruments: [] as NamedType[],
    musicTypes: [] as NamedType[],
    selectedInstrument: '',
    selectedInstrumentId: null as number | null,
    selectedMusicType: '',
    selectedMusicTypeId: null as number | null,
    error: { video: '' },
  },
};

export const video = slice(initialState, ({ on, set, setIn, setItem, reset }) => ({
  updateVideoState: set(types.UPDATE_VIDEO_STATE),
  updateTrendingVideoState: setIn('trendingVideos', types.UPDATE_TRENDING_VIDEOS_STATE),
  updateTrendingItemState: setItem('trendingVideos', 'trendingList', types.UPDATE_TRENDING_VIDEO_ITEM_STATE),
  updateSearchVideoState: setIn('searchVideos', types.UPDATE_SEARCH_VIDEOS_STATE),
  updateSearchItemState: setItem('searchVideos', 'searchList', types.UPDATE_SEARCH_VIDEO_ITEM_STATE),
  resetSearchVideoState: reset(types.RESET_SEARCH_VIDEO_STATE, 'searchVideos'),
  updateHomeItemState: on<{ index: number } & Change<Video>>(
    types.UPDATE_HOME_VIDEO_ITEM_STATE,
    (state, { index, prop, value }) => {
      if (state.homeVideoList[index]) Object.assign(state.homeVideoList[index], { [prop]: value });
    },
  ),
  updateMyUploadedVideoState: setIn('myUploadedVideos', types.UPDATE_MY_UPLOADED_VIDEOS_STATE),
  updateMyUploadedVideoItemState: setItem(
    'myUploadedVideos',
    'uploadedList',
    types.UPDATE_MY_UPLOADED_VIDEO_ITEM_STATE,
  ),
  updateMyLikedVideoState: setIn('myLikedVideos', types.UPDATE_MY_LIKED_VIDEOS_STATE),
  updateMyLikedVideoItemState: setItem('myLikedVideos', 'likedList', types.UPDATE_MY_LIKED_VIDEO_ITEM_STATE),
  updateUserUploadedVideoState: setIn('userUploadedVideos', types.UPDATE_USER_UPLOADED_VIDEOS_STATE),
  updateUserUploadedVideoItemState: setItem(
    'userUploadedVideos',
    'userUploadedList',
    types.UPDATE_USER_UPLOADED_VIDEO_ITEM_STATE,
  ),
  /** The same action empties that user's figures in the user slice. */
  resetUserUploadedVideos: reset(types.RESET_USER_LUMARIS_PROFILE_STATE, 'userUploadedVideos'),
  updateDeepLinkVideoItemState: setIn('deepLinkVideoItem', types.UPDATE_DEEP_LINK_VIDEO_ITEM_STATE),
  resetDeepLinkVideoItemState: reset(types.RESET_DEEP_LINK_VIDEO_ITEM_STATE, 'deepLinkVideoItem'),
  updateOneMinVideoState: setIn('oneMinVideo', types.UPDATE_ONE_MIN_VIDEO_STATE),
  updateFreeUploadVideoState: setIn('uploadVideo', types.UPDATE_FREE_UPLOAD_VIDEO_STATE),
  resetFreeUploadVideoState: reset(types.RESET_FREE_UPLOAD_VIDEO_STATE, 'uploadVideo'),
}));
