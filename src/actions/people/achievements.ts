import * as api from '@/api/profile';
import type { Achievement } from '@/api/profile';
import { getSchoolAchievementList } from '@/api/organisation';
import { getOneMinVideo } from '@/api/video';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import { organisation } from '@/reducers/organisation';
import { video } from '@/reducers/video';
import type { State } from '@/store';
import { pagesOf } from '@/actions/pages';

/** Tells the works of a collection apart: photos have ids of their own. */
export const achievementKey = ({ id, video_id }: Achievement) => (video_id ? `video ${video_id}` : `photo ${id}`);

const toPage = ({ items, maxPage }: { items: Achievement[]; maxPage: number }) => ({
  data: items,
  last_page: maxPage,
});

const mine = pagesOf(
  ({ lumarisProfile }: State) => lumarisProfile.myAchievements,
  'achievementList',
  lumarisProfile.actions.updateMyAchievementState,
  achievementKey,
);
export const getMyAchievements = ({ page = 1 } = {}) =>
  mine(page, async () => toPage(await api.getAchievementList({ page })));

/** Those that can be the intro of the profile. */
const shortVideos = pagesOf(
  ({ video }: State) => video.oneMinVideo,
  'oneMinVidList',
  video.actions.updateOneMinVideoState,
);
export const getAchmentWithinOneMinute = ({ page = 1 } = {}) =>
  shortVideos(page, async () => (await getOneMinVideo({ page })).videos);

const ofSchool = pagesOf(
  ({ organisation }: State) => organisation.schoolAchievements,
  'achievementList',
  organisation.actions.updateSchoolAchievementState,
  achievementKey,
);
/** `admin` for those who keep the school's profile. */
export const getSchoolAchievements = ({ page = 1, ...school }: { orgId: number; admin?: boolean; page?: number }) =>
  ofSchool(page, async () => toPage(await getSchoolAchievementList({ ...school, page })));
