import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Page } from '@/api/page';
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
