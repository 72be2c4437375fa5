import { connect } from '@/api/endpoint';
import { organisation } from '@/reducers/organisation';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { askFor } from '@/actions/request';
import { achievementKey, collections, findNewIntro, getMyAchievements, getSchoolAchievements } from './achievements';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const { dispatch, getState } = store;
const { of, like, remove } = collections.achievements;
const held = () => of(getState());
const keys = () => held().achievementList.map(achievementKey);

const [video, photo] = [(id: number) => ({ id, video_id: id, liked: false, like_count: 3 }), (id: number) => ({ id })];
let works: { id: number; video_id?: number }[];

beforeEach(async () => {
  jest.mocked(alert).mockClear();
  jest.spyOn(console, 'warn').mockImplementation();
  works = [photo(1), video(1), photo(2), video(2), photo(3)];
  connect(async (_, path) => {
    if (path.startsWith('achievements/delete')) {
      const [, id, type] = /id=(\d+)&type=(\w+)/.exec(path)!;
      const others = works.filter(work => work.id !== Number(id) || Boolean(work.video_id) !== (type === 'video'));
      if (others.length === works.length) throw 404;
      works = others;
      return {};
    }
    if (path.endsWith('/like')) return path.includes('/1/') ? { likeCount: 4 } : Promise.reject(500);
    const page = Number(/page=(\d)/.exec(path)![1]);
    return { items: works.slice(page * 2 - 2, page * 2), maxPage: Math.ceil(works.length / 2) };
  });
  for (const page of [1, 2]) await dispatch(getMyAchievements({ page }));
});

test('videos and photos may have the same id', async () => {
  expect(keys()).toEqual(['photo 1', 'video 1', 'photo 2', 'video 2']);
  await Promise.all([1, 2].map(id => dispatch(like(id))));
  expect(held().achievementList.filter(({ video_id }) => video_id)).toEqual([
    { ...video(1), liked: true, like_count: 4 },
    video(2),
  ]);
});

test('a deleted work leaves the others in place, and what moves up is not missed', async () => {
  await dispatch(remove!(held().achievementList[1]));
  expect(keys()).toEqual(['photo 1', 'photo 2', 'video 2']);
  await dispatch(getMyAchievements({ page: held().page + 1 }));
  expect(keys()).toEqual(['photo 1', 'photo 2', 'video 2', 'photo 3']);
});

test('the works of a school never show for the one that was opened since, nor that they could not be had', async () => {
  const { showSchool } = organisation.actions;
  for (const answer of [async () => ({ items: works, maxPage: 1 }), () => Promise.reject(500)]) {
    connect(answer);
    dispatch(showSchool(1));
    const early = dispatch(askFor(getSchoolAchievements({ orgId: 1 })));
    dispatch(showSchool(2));
    await early;
    expect(collections.schoolAchievement.of(getState()).achievementList).toEqual([]);
  }
  expect(alert).not.toHaveBeenCalled();
});

test('a work that is gone already leaves the collection when it is deleted again', async () => {
  works = works.slice(1);
  await dispatch(remove!(held().achievementList[0]));
  expect(keys()).toEqual(['video 1', 'photo 2', 'video 2']);
});

test.each<[string, () => Promise<unknown>, { found?: number; told: number }]>([
  ['too long for an intro', async () => ({ videos: { data: [{ video_id: 5 }], last_page: 1 } }), { told: 1 }],
  ['perhaps on a later page', async () => ({ videos: { data: [{ video_id: 5 }], last_page: 2 } }), { told: 0 }],
  ['not to be looked up', () => Promise.reject(500), { told: 0 }],
  [
    'short enough, wherever it stands',
    async () => ({ videos: { data: [{ video_id: 5 }, { video_id: 6 }], last_page: 1 } }),
    { found: 6, told: 0 },
  ],
])('an uploaded video that is %s', async (_, answer, { found, told }) => {
  connect(answer);
  expect(await dispatch(findNewIntro([5]))).toBe(found);
  expect(alert).toHaveBeenCalledTimes(told);
});
