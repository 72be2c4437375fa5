import { asJson, connect, form, only, platform, returns, returnsWith } from './endpoint';
import { sentBy } from './sentBy';

const fields = only<{ name: string; levels?: number[] }>({ name: true, levels: true });
const piece = { name: 'Für Elise', levels: [1, 2], composer: 'Beethoven' };
const cover = { uri: 'file:///cover.png', name: 'cover.png', type: 'image/png' };

test.each<[string, () => unknown, ...unknown[]]>([
  [
    'a body of the named fields alone',
    () => platform.post('piece', fields, returns<unknown>)(piece),
    'POST piece',
    { name: 'Für Elise', levels: [1, 2] },
  ],
  [
    'a query of them, as JSON',
    () => platform.getBy('pieces?sort=name', asJson(fields), returns<unknown>)(piece),
    'GET pieces?sort=name&name=%22F%C3%BCr%20Elise%22&levels=%5B1%2C2%5D',
  ],
  [
    'a query without those that are absent',
    () => platform.getBy('pieces', asJson(fields), returns<unknown>)({ name: '' }),
    'GET pieces?name=%22%22',
  ],
  [
    'a form in its order, with a field for each file',
    () =>
      platform.post(
        'piece',
        ({ name }: { name: string }) => form({ name, 'files[]': [cover, cover], composer: null, isOwn: false }),
        returns<unknown>,
      )(piece),
    'POST piece',
    [
      ['name', 'Für Elise'],
      ['files[]', 'cover.png image/png'],
      ['files[]', 'cover.png image/png'],
      ['isOwn', false],
    ],
  ],
])('sends %s', async (_, call, ...expected) => {
  expect(await sentBy(call)).toEqual(expected);
});

test('numbers that the server leaves out are those of the row', async () => {
  type Hall = { id: number; seats: number; stage: { width: number; depth: number } };
  const getHall = platform.get(
    'hall',
    returnsWith<{ hall: Hall }>({ hall: { seats: 40, stage: { width: 6, depth: 4 } } }),
  );
  connect(async () => ({ hall: { id: 1, seats: null, stage: { width: 0 } } }));
  expect(await getHall()).toEqual({ hall: { id: 1, seats: 40, stage: { width: 0, depth: 4 } } });
});
