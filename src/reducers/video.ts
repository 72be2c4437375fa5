import type { ExamVideo } from '@/api/exam';
import type { Instrument } from '@/api/startUp';
import type { OneMinuteVideo, Video } from '@/api/video';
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

export const noUploads = { userUploadedList: [] as Video[], ...paging };

type NamedType = { id: number; name: string };

const initialState = {
  trendingVideos: { trendingList: [] as Video[], ...paging },
  /** `searchTerm` is being typed, `searchedTerm` has found the list. */
  searchVideos: { searchTerm: '', searchedTerm: '', searchList: [] as Video[], ...paging },
  homeVideoList: [] as Video[],
  /** A few marked performances of each level, from beginners to the advanced. */
  hallOfFame: { levels: [] as ExamVideo[][], instruments: [] as Instrument[] },
  myUploadedVideos: { uploadedList: [] as Video[], ...paging },
  myLikedVideos: { likedList: [] as Video[], ...paging },
  /** Other users' videos, by the users' ids: those of several can be open over each other. */
  userUploadedVideos: {} as Partial<Record<number, typeof noUploads>>,
  deepLinkVideoItem: noVideo as Video | typeof noVideo,
  isProcessingNewVideo: false,
  oneMinVideo: { oneMinVidList: [] as OneMinuteVideo[], ...paging },
  uploadVideo: {
    instruments: [] as NamedType[],
    musicTypes: [] as NamedType[],
    selectedInstrument: '',
    selectedInstrumentId: null as number | null,
    selectedMusicType: '',
    selectedMusicTypeId: null as number | null,
    videoPath: '',
    thumbnailPath: '',
    fileHash: undefined as string | undefined,
    title: '',
    synopsis: '',
    error: { videoPath: '', title: '', synopsis: '' },
  },
};

export const video = slice(initialState, ({ on, set, setIn, setItem, setOf, setItemOf, errorIn, reset }) => ({
  updateVideoState: set(),
  updateTrendingVideoState: setIn('trendingVideos'),
  updateTrendingItemState: setItem('trendingVideos', 'trendingList'),
  updateSearchVideoState: setIn('searchVideos'),
  updateSearchItemState: setItem('searchVideos', 'searchList'),
  resetSearchVideoState: reset('searchVideos'),
  updateHomeItemState: on<{ index: number } & Change<Video>>((state, { index, prop, value }) => {
    if (state.homeVideoList[index]) Object.assign(state.homeVideoList[index], { [prop]: value });
  }),
  updateMyUploadedVideoState: setIn('myUploadedVideos'),
  updateMyUploadedVideoItemState: setItem('myUploadedVideos', 'uploadedList'),
  updateMyLikedVideoState: setIn('myLikedVideos'),
  updateMyLikedVideoItemState: setItem('myLikedVideos', 'likedList'),
  updateUserUploadedVideoState: setOf('userUploadedVideos', noUploads),
  updateUserUploadedVideoItemState: setItemOf('userUploadedVideos', 'userUploadedList'),
  updateDeepLinkVideoItemState: setIn('deepLinkVideoItem'),
  resetDeepLinkVideoItemState: reset('deepLinkVideoItem'),
  updateOneMinVideoState: setIn('oneMinVideo'),
  updateFreeUploadVideoState: setIn('uploadVideo'),
  uploadFieldErrorUpdate: errorIn('uploadVideo'),
  resetFreeUploadVideoState: reset('uploadVideo'),
}));
