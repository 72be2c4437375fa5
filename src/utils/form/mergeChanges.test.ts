import { mergeChanges } from './mergeChanges';

const loaded = { type: 1, title: 5, composer: '', video: 'old' };

test.each([
  [
    'what was added or removed elsewhere stays so',
    {},
    { composer: 'Bach', video: '' },
    { composer: 'Bach', video: '' },
  ],
  ['what was changed here comes first', { video: 'mine' }, { video: 'theirs', title: 6 }, { video: 'mine', title: 6 }],
  [
    'a title stays with its type',
    { title: 6 },
    { type: 2, title: 9, composer: 'Bach' },
    { title: 6, composer: 'Bach' },
  ],
])('%s', (_, mine, now, merged) => {
  expect(mergeChanges({ ...loaded, ...mine }, loaded, { ...loaded, ...now }, ['type', 'title'])).toEqual({
    ...loaded,
    ...merged,
  });
});
