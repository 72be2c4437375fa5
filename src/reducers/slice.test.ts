import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { slice } from './slice';

test('no two slices have an action of the same name', () => {
  const files = readdirSync(__dirname).filter(file => !/slice|paging|\.test\./.test(file));
  const names = files.flatMap(file => {
    const slices: Record<string, { actions?: object }> = jest.requireActual(join(__dirname, file));
    return Object.keys(slices[basename(file, '.ts')]?.actions ?? {});
  });
  expect(names.length).toBeGreaterThan(100);
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

const initial = { entries: ['first'], page: { entries: [] as string[], last: 0 }, name: '' };
const { reducer, actions } = slice(initial, ({ set, setIn }) => ({ set: set(), setInPage: setIn('page') }));

test.each([
  ['no list', actions.set({ prop: 'entries', value: null as never }), initial],
  ['something else than a list', actions.set({ prop: 'entries', value: {} as never }), initial],
  ['no list in a record', actions.setInPage({ prop: 'entries', value: undefined as never }), initial],
  ['no record', actions.set({ prop: 'page', value: null as never }), initial],
  [
    'a record without its list',
    actions.set({ prop: 'page', value: { last: 3 } as never }),
    { ...initial, page: { entries: [], last: 3 } },
  ],
  ['an empty list', actions.set({ prop: 'entries', value: [] }), { ...initial, entries: [] }],
  ['no text', actions.set({ prop: 'name', value: null as never }), { ...initial, name: null }],
])('an answer with %s leaves lists and records what they are', (_, action, state) => {
  expect(reducer(initial, action)).toEqual(state);
});
