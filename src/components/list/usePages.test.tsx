import { act, renderHook } from '@testing-library/react';
import { HELD } from '@/actions/pages';
import { askFor } from '@/actions/request';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { renewAll } from '@/utils/renewals';
import { usePages } from './usePages';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

/** A list whose answers the test gives, in any order. */
function openList(maxPage = 3) {
  const answers: { page: number; give: (answer?: unknown) => Promise<void>; fail: () => Promise<void> }[] = [];
  const load = (page: number) =>
    new Promise<unknown>((resolve, reject) => {
      answers.push({
        page,
        give: answer => act(async () => resolve(answer)),
        fail: () => act(async () => reject(new Error())),
      });
    });
  const { result, rerender } = renderHook((heldPage?: number) => usePages(load, maxPage, heldPage));
  return { answers, result, rerender };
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
  act(() => {
    result.current.retry();
  });
  await answers[2].fail();
  expect(result.current.state).toBe('failed');
  act(() => {
    result.current.retry();
  });
  await answers[3].give();
  expect(answers.map(({ page }) => page)).toEqual([1, 2, 2, 2]);
  expect(result.current).toMatchObject({ state: 'ready', page: 2 });
});

test('who pulls the list down hears that it can’t be had', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { answers, result } = openList(1);
  await answers[0].fail();
  expect(alert).not.toHaveBeenCalled();
  act(() => void store.dispatch(askFor(() => result.current.refresh())));
  await answers[1].fail();
  expect(alert).toHaveBeenCalledTimes(1);
});

test('an answer from before a refresh changes nothing', async () => {
  const { answers, result } = openList();
  await answers[0].give();
  act(() => result.current.loadNext());
  act(() => {
    result.current.refresh();
  });
  await answers[2].give();
  await answers[1].give(false);
  expect(result.current).toMatchObject({ state: 'ready', page: 1 });
});

test('a list that was begun anew from elsewhere goes on after the page it holds', async () => {
  const { answers, result, rerender } = openList(5);
  for (const page of [1, 2, 3]) {
    await answers[page - 1].give();
    rerender(page);
    act(() => result.current.loadNext());
  }
  rerender(1);
  await answers[3].fail();
  act(() => {
    result.current.retry();
  });
  await answers[4].give();
  expect(answers.map(({ page }) => page)).toEqual([1, 2, 3, 4, 2]);
});

test('an end that comes in sight while a page is taken in brings the next one', async () => {
  const { answers, result } = openList();
  act(() => result.current.loadNext());
  await answers[0].give();
  await answers[1].give();
  expect(answers.map(({ page }) => page)).toEqual([1, 2]);
  expect(result.current).toMatchObject({ state: 'ready', page: 2 });
});

test('who comes back to the app finds what is there brought up to date, and what has failed loaded', async () => {
  const { answers, result } = openList();
  await answers[0].fail();
  act(renewAll);
  await answers[1].give();
  expect(result.current.state).toBe('ready');
  act(() => result.current.loadNext());
  await answers[2].fail();
  act(renewAll);
  await answers[3].give();
  expect(answers.map(({ page }) => page)).toEqual([1, HELD, 2, 2, HELD]);
  expect(result.current).toMatchObject({ state: 'ready', page: 2 });
});
