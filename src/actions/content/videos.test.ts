import { connect } from '@/api/endpoint';
import type { Video } from '@/api/video';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import {
  getDeepLinkVideoItem,
  getSearchVideosByPage,
  getVideosTrendingByPage,
  likeSearchVideo,
  resetDeepLinkVideoItemState,
  startVideoSearch,
  unlikeSearchVideo,
  updateSearchVideoState,
  updateVideosPage,
} from './videos';

const { dispatch, getState } = store;
const searchVideos = () => getState().video.searchVideos;
const deepLinkVideoItem = () => getState().video.deepLinkVideoItem;
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

/** Every request waits until its answer or its refusal is given. */
function waitingServer() {
  const requests: { path: string; answer: (answer: object) => void; refuse: (status: number) => void }[] = [];
  connect((_, path) => new Promise((answer, refuse) => requests.push({ path, answer, refuse })));
  return requests;
}
const settled = () => new Promise(resolve => setTimeout(resolve));

test.each([
  ['taken', [true], ['like'], ['ok'], { liked: true, like_count: 8 }],
  ['refused', [true], ['like'], ['fails'], { liked: false, like_count: 7 }],
  ['taken back before the answer', [true, false], ['like', 'unlike'], ['ok', 'ok'], { liked: false, like_count: 8 }],
  ['given twice before the answer', [true, false, true], ['like'], ['ok'], { liked: true, like_count: 8 }],
  [
    'taken back before the refusal',
    [true, false],
    ['like', 'unlike'],
    ['fails', 'ok'],
    { liked: false, like_count: 8 },
  ],
  [
    'taken back, and both refused',
    [true, false],
    ['like', 'unlike'],
    ['fails', 'fails'],
    { liked: false, like_count: 7 },
  ],
])('a like that is %s', async (_, presses, sent, answers, expected) => {
  dispatch(
    updateSearchVideoState({ prop: 'searchList', value: [{ video_id: 3, liked: false, like_count: 7 } as Video] }),
  );
  const requests = waitingServer();
  const done = presses.map(liked => {
    const end = dispatch((liked ? likeSearchVideo : unlikeSearchVideo)(3));
    expect(searchVideos().searchList[0].liked).toBe(liked);
    return end;
  });
  for (const [place, answer] of answers.entries()) {
    if (answer === 'ok') requests[place].answer({ likeCount: 8 });
    else requests[place].refuse(500);
    await settled();
  }
  await Promise.all(done);
  expect(requests.map(({ path }) => path)).toEqual(sent.map(deed => expect.stringContaining(`/3/${deed}`)));
  expect(searchVideos().searchList[0]).toMatchObject(expected);
});

test('further pages are of the term that was searched for, and an answer to an earlier term is dropped', async () => {
  const type = (value: string) => dispatch(updateSearchVideoState({ prop: 'searchTerm', value }));
  const page = (video_id: number) => ({ videos: { data: [{ video_id }], last_page: 2 } });
  const requests = waitingServer();
  type('swan');
  dispatch(startVideoSearch());
  const late = dispatch(getSearchVideosByPage({ page: 1 }));
  type('moon');
  dispatch(startVideoSearch());
  const first = dispatch(getSearchVideosByPage({ page: 1 }));
  requests[0].answer(page(1));
  await late;
  expect(searchVideos().searchList).toEqual([]);
  requests[1].answer(page(2));
  await first;
  type('moonl');
  const second = dispatch(getSearchVideosByPage({ page: 2 }));
  requests[2].answer(page(3));
  await second;
  expect(requests[2].path).toContain('/moon?page=2');
  expect(searchVideos().searchList.map(({ video_id }) => video_id)).toEqual([2, 3]);
});

test('the video of the last link shows, whichever answer comes last', async () => {
  const requests = waitingServer();
  const early = dispatch(getDeepLinkVideoItem({ videoCode: 'V1' }));
  const last = dispatch(getDeepLinkVideoItem({ videoId: 2 }));
  requests[1].answer({ video: { video_id: 2 } });
  requests[0].answer({ video: { video_id: 1 } });
  expect(await Promise.all([early, last])).toEqual([null, null]);
  expect(deepLinkVideoItem().video_id).toBe(2);
});

test.each([
  [404, messages.contentNotFound],
  [500, messages.unableToLoadContent],
])('a linked video that is refused with %i', async (status, content) => {
  connect(() => Promise.reject(status));
  dispatch(resetDeepLinkVideoItemState());
  expect(await dispatch(getDeepLinkVideoItem({ videoCode: 'V1' }))).toBe(content);
  expect(deepLinkVideoItem().video_id).toBeNull();
});

test('what is trending goes on with the page that was named', async () => {
  const requests = waitingServer();
  const order = { sortBy: 'likes', selectedFilter: 'all' };
  const bring = async (page: number, video_id: number) => {
    dispatch(updateVideosPage(page));
    const done = dispatch(getVideosTrendingByPage(order));
    requests.at(-1)!.answer({ videos: { data: [{ video_id }], last_page: 2 } });
    await done;
  };
  await bring(1, 4);
  await bring(2, 5);
  expect(requests.map(({ path }) => path)).toEqual([1, 2].map(page => expect.stringContaining(`page=${page}`)));
  expect(getState().video.trendingVideos.trendingList).toMatchObject([{ video_id: 4 }, { video_id: 5 }]);
});
