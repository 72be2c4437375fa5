import { screen } from '@testing-library/react';
import { Text } from '@/components/basics/Text';
import { renderInApp } from '@dev/renderInApp';
import { Tabs } from './Tabs';

test.each([
  ['an earlier page goes', ['b', 'c', 'd'], 'c'],
  ['pages change places', ['d', 'c', 'b', 'a'], 'c'],
  ['the page itself goes', ['a', 'b', 'd'], 'd'],
  ['the page goes with all after it', ['a', 'b'], 'b'],
  ['the page goes and has an heir', ['a', 'b', 'd'], 'a', 'a'],
])('the page in view when %s', (_, keys, expected, heir = '') => {
  const pages = (list: string[]) => (
    <Tabs
      initialPage={2}
      tabs={list.map((key, index) => ({ key, heir, name: String(index + 1), page: null }))}
      renderTabBar={({ tabs, activeTab }) => <Text role="status">{tabs[activeTab].key}</Text>}
    />
  );
  const { rerender } = renderInApp(pages(['a', 'b', 'c', 'd']));
  rerender(pages(keys));
  expect(screen.getByRole('status').textContent).toBe(expected);
});
