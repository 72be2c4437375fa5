import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

test('no two slices have an action of the same name', () => {
  const files = readdirSync(__dirname).filter(file => !/slice|paging|\.test\./.test(file));
  const names = files.flatMap(file => {
    const slices: Record<string, { actions?: object }> = jest.requireActual(join(__dirname, file));
    return Object.keys(slices[basename(file, '.ts')]?.actions ?? {});
  });
  expect(names.length).toBeGreaterThan(100);
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});
