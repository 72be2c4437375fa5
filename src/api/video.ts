import { getFileNameWithExtension } from '@/utils/media/files';
import { form, platform, returns, videoStore, type FormFile } from './endpoint';
import type { Page } from './page';
import type { IntroVideo } from './user';

const { get, getBy, post, upload } = platform;

/** A performance that a user has published on the platform. Texts may be empty. */
export type Video = {
  video_id: number;
  user_id: number;
  video_title: string;
  performer_name: string;
  synopsis?: string | null;
  video_url: string;
  thumbnail: string;
  /** The public link that is shared. */
  playback_url: string;
  userAvatar?: string | null;
  user_level?: { id: number | null; level: number | null; levelName?: string } | null;
  city?: string | null;
  country?: string | null;
  publish_date?: string | null;
  grades?: string | null;
  musicType?: string | null;
  like_count: number | null;
  view_count: number | null;
  liked?: boolean;
};

/** A video of the user's collection that lasts at most a minute. */
export type OneMinuteVideo = { id: number; video_id: number; thumbnail: string; duration_ms: number };

type Videos = { videos: Page<Video> };

/** Without a page, the first one. */
type InPages = { page?: number | null };
const pageField = ({ page }: InPages) => ({ page: page || null });

export const getVideosTrendingList = get(
  'videos/trending?page={page?}&sortBy={sortBy}&selectedFilter={selectedFilter}&country={country}',
  returns<Videos>,
);
export const getVideosBySearchTerm = get('videos/search/{searchTerm}?page={page?}&country={country}', returns<Videos>);
export const getHomeVideo = get('videos/home?country={country}', returns<{ videos: Video[] }>);
export const getMyUploadedVideoList = getBy('profile/videos/uploaded?country={country}', pageField, returns<Videos>);
export const getMyLikedVideoList = getBy('profile/videos/liked?country={country}', pageField, returns<Videos>);
export const getOtherUserUploadedVideos = getBy(
  'user/{userId}/videos/uploaded?country={country}',
  pageField,
  returns<Videos>,
);
export const getOneMinVideo = get('achments-one-min?page={page}', returns<{ videos: Page<OneMinuteVideo> }>);

export const getVideo = get('video?id={videoId}&country={country}', returns<{ video: Video }>);
/** `videoCode` is the code of a shared link. */
export const getVideoByDeepLink = get('video?c={videoCode}&country={country}', returns<{ video: Video }>);

export const likeVideo = post('video/{videoId}/like', null, returns<{ likeCount: number }>);
export const unlikeVideo = post('video/{videoId}/unlike', null, returns<{ likeCount: number }>);
export const viewVideo = post('video/{videoId}/view', null, returns<{ viewCount: number }>);
export const saveIntroVid = post('intro-video/{vid}', null, returns<{ introVideo: IntroVideo }>);

type NamedType = { id: number; name: string };
export const getFreeUploadVideoTypes = get(
  'free/types',
  returns<{ musicTypes: NamedType[]; instruments: NamedType[] }>,
);

const videoFile = (videoPath: string): FormFile => ({
  uri: videoPath,
  name: getFileNameWithExtension(videoPath),
  type: 'video/mp4',
});

type VideoUpload = { videoPath: string; fileHash?: string | null };

const SCHOOL_ACHIEVEMENT = 3;

/** Without a `playbackUrl` in the answer the upload has failed. */
export const quickUpload = upload(
  'free/video',
  ({
    videoPath,
    fileHash,
    title,
    synopsis,
    achievementTypeId,
    orgId,
  }: VideoUpload & { title: string; synopsis: string; achievementTypeId?: number; orgId?: number }) =>
    form({
      video_file: videoFile(videoPath),
      file_hash: fileHash,
      title,
      synopsis,
      ...(achievementTypeId === SCHOOL_ACHIEVEMENT && { achievementTypeId, orgId }),
    }),
  returns<{ playbackUrl?: string }>,
);

/** `studentId` is set by a teacher who uploads for a student. */
export const uploadEventEnrolmentVideo = upload(
  'event-enrolment/{eventEnrolmentId}/video',
  ({ videoPath, fileHash, studentId }: VideoUpload & { studentId?: number | string | null }) =>
    form({ video_file: videoFile(videoPath), file_hash: fileHash, studentId: studentId || null }),
  returns<{ playbackUrl?: string }>,
);

/** `pieceId` is the piece's number from 1 on. The answer is the video's link. */
export const uploadExamVideo = videoStore.upload(
  '',
  ({
    userId,
    examId,
    videoPath,
    fileHash,
    pieceId,
  }: VideoUpload & { userId: number; examId: number; pieceId: number }) =>
    form({
      video_file: videoFile(videoPath),
      user_id: userId,
      file_hash: fileHash,
      exam_id: examId,
      piece_id: pieceId,
    }),
  returns<string>,
  { isText: true },
);
export const uploadPieceEvaVideo = videoStore.upload(
  '',
  ({ userId, pieceEvaId, videoPath, fileHash }: VideoUpload & { userId: number; pieceEvaId: number | string }) =>
    form({ video_file: videoFile(videoPath), user_id: userId, file_hash: fileHash, piece_id: pieceEvaId }),
  returns<string>,
  { isText: true },
);
