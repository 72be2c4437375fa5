import { act, renderHook } from '@testing-library/react';
import { usePages } from './usePages';

/** A list whose answers the test gives, in any order. */
function openList(maxPage = 3) {
  const answers: { page: number; give: (answer?: unknown) => Promise<void>; fail: () => Promise<void> }[] = [];
  const load = (page: number) => new Promise<unknown>((resolve, reject) => {
    answers.push({ page, give: answer => act(async () => resolve(answer)), fail: () => act(async () => reject(new Error())) });
  });
  const { result } = renderHook(() => usePages(load, maxPage));
  return { answers, result };
}

test('brings the pages one after the other until the last', async () => {
  const { answers, result } = openList(2);
  expect(result.current.state).toBe('loading');
  await answers[0].give();
  act(() => result.current.loadNext());
  act(() => result.current.loadNext());
  await answers[1].give();
  act(() => result.current.loadNext());
  expect(answers.map(({ page }) => page)).toEqual([1, 2]);
  expect(result.current).toMatchObject({ state: 'ready', page: 2 });
});

test('a page that failed is asked for again', async () => {
  const { answers, result } = openList();
  await answers[0].give();
  act(() => result.current.loadNext());
  await answers[1].give(false);
  expect(result.current).toMatchObject({ state: 'failed', page: 2 });
  act(() => { result.current.retry(); });
  await answers[2].fail();
  expect(result.current.state).toBe('failed');
  act(() => { result.current.retry(); });
  await answers[3].give();
  expect(answers.map(({ page }) => page)).toEqual([1, 2, 2, 2]);
  expect(result.current).toMatchObject({ state: 'ready', page: 2 });
});

test('an answer from before a refresh changes nothing', async () => {
  const { answers, result } = openList();
  await answers[0].give();
  act(() => result.current.loadNext());
  act(() => { result.current.refresh(); });
  await answers[2].give();
  await answers[1].give(false);
  expect(result.current).toMatchObject({ state: 'ready', page: 1 });
});
