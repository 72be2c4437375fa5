import type { Certificate } from '@/api/cert';
import type { Achievement } from '@/api/profile';
import type { IntroVideo } from '@/api/user';
import type { Video } from '@/api/video';
import { nameOf, type Person } from './people';
import { placeNames } from './places';
import type { Lang } from './texts';
import { timestamp } from './times';
import type { World } from './world';

/** A video or photo that somebody has published, or the picture of a certificate. */
export type Work = {
  id: number;
  kind: 'video' | 'photo' | 'certificate';
  title: string;
  text: string;
  date: string;
  /** The film, or the picture itself. */
  file: string;
  thumbnail: string;
  milliseconds: number;
  /** Likes from before, and those who like it now. */
  likes: number;
  likedBy: Set<number>;
  views: number;
  isReviewed?: boolean;
  /** Stands in this school's collection in place of the person's own. */
  schoolId?: number;
};

const newest = (one: Work, other: Work) => other.date.localeCompare(one.date) || other.id - one.id;

export const worksOf = ({ profile }: Person, ...kinds: Work['kind'][]) =>
  profile.works.filter(({ kind, schoolId }) => !schoolId && kinds.includes(kind)).sort(newest);

export const likesOf = ({ likes, likedBy }: Work) => likes + likedBy.size;

export function introVideoOf({ profile }: Person): IntroVideo | null {
  const video = profile.works.find(({ id }) => id === profile.introVideoId);
  return video ? { video_url: video.file, thumbnail: video.thumbnail } : null;
}

type Published = { work: Work; owner: Person };

/** What these people have published, the newest first. */
const publishedBy = (people: Person[], isWanted: (work: Work) => boolean): Published[] =>
  people
    .flatMap(owner => owner.profile.works.filter(isWanted).map(work => ({ work, owner })))
    .sort((one, other) => newest(one.work, other.work));

export const videosOf = (world: World, people = world.people) => publishedBy(people, ({ kind }) => kind === 'video');
export const worksOfSchool = (world: World, id: number) => publishedBy(world.people, ({ schoolId }) => schoolId === id);

/** What the link of a video ends with. */
export const videoCode = ({ id }: Work) => `V${String(id).padStart(7, '0')}`;

export type Viewer = { user: Person; lang: Lang; origin: string };

export function videoFor({ work, owner }: Published, { user, lang, origin }: Viewer): Video {
  const { id, avatarUrl = null, userLevel } = owner.record;
  const level = userLevel?.level ?? 0;
  const { city, country } = placeNames(owner.record, lang);
  return {
    video_id: work.id,
    user_id: id,
    video_title: work.title,
    performer_name: nameOf(owner),
    synopsis: work.text,
    video_url: work.file,
    thumbnail: work.thumbnail,
    playback_url: `${origin}/lumaris/video/${videoCode(work)}`,
    userAvatar: avatarUrl,
    user_level: { id: level, level },
    city,
    country,
    publish_date: work.date,
    like_count: likesOf(work),
    view_count: work.views,
    liked: work.likedBy.has(user.record.id),
  };
}

/** Whoever has a photo's link sees it without signing in. */
const sharedAddress = (photo: string) =>
  photo.replace('/photos/photo-', '/drawings/photo-').replace('/photos/', '/files/');

export const achievementFor = (published: Published, viewer: Viewer): Achievement => {
  const { id, kind, thumbnail, date, text } = published.work;
  return kind === 'video'
    ? { ...videoFor(published, viewer), id, publish_date: date }
    : { id, thumbnail, publish_date: date, synopsis: text, share_url: viewer.origin + sharedAddress(thumbnail) };
};

export const certificateOf = ({ id, file, text, date, isReviewed }: Work): Certificate => ({
  id,
  file_path: file,
  remarks: text,
  uploaded_date_time: date,
  reviewed: Number(Boolean(isReviewed)),
});

/** The film behind every video that nobody has uploaded. */
export const FILM = { file: '/files/tune.mp4', milliseconds: 17_000 };

/** How long a film lasts, as the header of an MP4 tells. What a browser has recorded doesn't, and counts as short. */
export function lengthOf(film: Uint8Array) {
  const bytes = Buffer.from(film);
  const header = bytes.indexOf('mvhd');
  if (header < 0) return 10_000;
  const [scale, length] = bytes[header + 4] ? [24, 32] : [16, 20];
  return Math.round((bytes.readUInt32BE(header + length) / bytes.readUInt32BE(header + scale)) * 1000);
}

type NewWork = Pick<Work, 'kind' | 'file'> & Partial<Work>;

export function publish(world: World, { profile }: Person, work: NewWork) {
  const kept: Work = {
    id: world.newId(),
    title: '',
    text: '',
    date: timestamp(),
    thumbnail: work.file,
    milliseconds: 0,
    likes: 0,
    likedBy: new Set(),
    views: 0,
    ...work,
  };
  profile.works.push(kept);
  return kept;
}
