import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { pageOf } from '../world/pages';
import { instruments, musicTypes } from '../world/reference';
import { managedSchool } from './school';
import {
  introVideoOf,
  lengthOf,
  likesOf,
  publish,
  videoCode,
  videoFor,
  videosOf,
  worksOf,
  type Work,
} from '../world/works';

const MINUTE = 60_000;

type Videos = ReturnType<typeof videosOf>;
const pageFor = (request: Request, videos: Videos, page?: string) => {
  const { data, ...rest } = pageOf(videos, page);
  return { videos: { ...rest, data: data.map(video => videoFor(video, request)) } };
};

answer(api.getVideosTrendingList, request => {
  const byLikes: Videos = videosOf(request.world).sort((one, other) => likesOf(other.work) - likesOf(one.work));
  return pageFor(request, byLikes, request.args.page);
});
answer(api.getVideosBySearchTerm, request => {
  const wanted = request.args.searchTerm.trim().toLowerCase();
  const found = videosOf(request.world).filter(({ work, owner: { record } }) =>
    `${work.title} ${record.firstName} ${record.lastName}`.toLowerCase().includes(wanted),
  );
  return pageFor(request, found, request.args.page);
});
answer(api.getHomeVideo, request => ({
  videos: videosOf(request.world)
    .slice(0, 5)
    .map(video => videoFor(video, request)),
}));
answer(api.getMyUploadedVideoList, request =>
  pageFor(request, videosOf(request.world, [request.user]), request.args.page),
);
answer(api.getMyLikedVideoList, request =>
  pageFor(
    request,
    videosOf(request.world).filter(({ work }) => work.likedBy.has(request.user.record.id)),
    request.args.page,
  ),
);
answer(api.getOtherUserUploadedVideos, request => {
  const owner = request.world.personById(Number(request.args.userId)) ?? refuse(404);
  return pageFor(request, videosOf(request.world, [owner]), request.args.page);
});

const videoBy = (request: Request, isIt: (work: Work) => boolean) =>
  videosOf(request.world).find(({ work }) => isIt(work)) ?? refuse(404);
answer(api.getVideo, request => ({
  video: videoFor(
    videoBy(request, ({ id }) => id === Number(request.args.id)),
    request,
  ),
}));
answer(api.getVideoByDeepLink, request => ({
  video: videoFor(
    videoBy(request, work => videoCode(work) === request.args.c),
    request,
  ),
}));

const workOf = (request: Request<{ videoId: string }>) =>
  videoBy(request, ({ id }) => id === Number(request.args.videoId)).work;
answer(api.likeVideo, request => {
  const work = workOf(request);
  work.likedBy.add(request.user.record.id);
  return { likeCount: likesOf(work) };
});
answer(api.unlikeVideo, request => {
  const work = workOf(request);
  work.likedBy.delete(request.user.record.id);
  return { likeCount: likesOf(work) };
});
answer(api.viewVideo, request => {
  const work = workOf(request);
  work.views++;
  return { viewCount: work.views };
});

const shortVideosOf = (request: Pick<Request, 'user'>) =>
  worksOf(request.user, 'video').filter(({ milliseconds }) => milliseconds <= MINUTE);
answer(api.getOneMinVideo, request => ({
  videos: pageOf(
    shortVideosOf(request).map(({ id, thumbnail, milliseconds }) => ({
      id,
      video_id: id,
      thumbnail,
      duration_ms: milliseconds,
    })),
    request.args.page,
    12,
  ),
}));
answer(api.saveIntroVid, request => {
  const { id } = shortVideosOf(request).find(video => video.id === Number(request.args.vid)) ?? refuse(404);
  request.user.profile.introVideoId = id;
  return { introVideo: introVideoOf(request.user)! };
});

answer(api.getFreeUploadVideoTypes, ({ lang }) => ({ musicTypes: musicTypes(lang), instruments: instruments(lang) }));
answer(api.quickUpload, request => {
  const { world, user, fields, files } = request;
  const file = files.video_file ?? refuse(422);
  const title = fields.title ?? '';
  const schoolId = Number(fields.orgId) || undefined;
  if (schoolId) managedSchool(request, schoolId);
  const work = publish(world, user, {
    schoolId,
    kind: 'video',
    title,
    text: fields.synopsis,
    file: world.keepFile(file),
    thumbnail: `/drawings/wide-${encodeURIComponent(title)}`,
    milliseconds: lengthOf(file.bytes),
  });
  return { playbackUrl: videoFor({ work, owner: user }, request).playback_url };
});
