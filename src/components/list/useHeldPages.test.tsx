import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Page } from '@/api/page';
import { HELD } from '@/actions/pages';
import { store } from '@/store';
import { useHeldPages } from './useHeldPages';

test('a page that was asked for before the list began anew is left out', async () => {
  const answers: ((page: Page<{ id: string }>) => void)[] = [];
  const { result } = renderHook(
    () => useHeldPages(() => new Promise<Page<{ id: string }>>(resolve => answers.push(resolve))),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  const ask = (page: number) => act(async () => void result.current.load(page));
  const give = (question: number, id: string, page: number) =>
    act(async () => answers[question]({ data: [{ id }], current_page: page, last_page: 3 }));
  await ask(1);
  await give(0, 'old', 1);
  await ask(2);
  await ask(1);
  await give(2, 'new', 1);
  await give(1, 'old neighbour', 2);
  expect(result.current).toMatchObject({ data: [{ id: 'new' }], page: 1, maxPage: 3 });
});

test('what is held is brought up to date at once, with all that somebody has scrolled through', async () => {
  const server = { rows: ['a', 'b', 'c', 'd', 'e', 'f', 'g'], isBroken: false, asked: [] as number[] };
  const { result } = renderHook(
    () =>
      useHeldPages(async page => {
        server.asked.push(page);
        if (server.isBroken && page > 1) throw new Error();
        const data = server.rows.slice(2 * page - 2, 2 * page).map(id => ({ id }));
        // Servers needn't say again how many pages there are.
        const last_page = page === 1 ? Math.ceil(server.rows.length / 2) : undefined;
        return { data, current_page: page, last_page };
      }),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  const ask = (...pages: number[]) =>
    act(async () => void (await Promise.allSettled(pages.map(page => result.current.load(page)))));
  const held = () => result.current.data.map(({ id }) => id).join('');
  await ask(1);
  await ask(2);
  expect(result.current.maxPage).toBe(4);
  server.rows = ['new', 'a', 'c', 'd', 'e', 'f', 'g'];
  server.isBroken = true;
  await ask(HELD);
  expect(held()).toBe('abcd');

  server.isBroken = false;
  await ask(HELD);
  expect(held()).toBe('newacd');
  server.rows.unshift('newer');
  await ask(HELD);
  // What the pages no longer reach is still there.
  expect([held(), result.current.page]).toEqual(['newernewacd', 2]);

  server.asked = [];
  await ask(HELD, HELD);
  expect(server.asked).toEqual([1, 1, 2]);
});
