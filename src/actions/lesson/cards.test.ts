import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { getPrivateLessonSlotByLessonId, refreshCards } from './cards';

const slot = (lesson_id: number, more = {}) => ({ lesson_id, start_time: '2999-01-01T10:00:00Z', ...more });
const shown = (id: number) => store.getState().lesson.privateLessons[id];
const show = (id: number, maxAge?: number) => store.dispatch(getPrivateLessonSlotByLessonId(id, maxAge));

let asked: string[];
/** Says what the next questions get. */
const answer = (...answers: unknown[]) => {
  asked = [];
  connect(async (_, path) => {
    asked.push(path);
    const next = answers.shift();
    if (next instanceof Error) throw next;
    return next as object;
  });
};

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

test('a card that was shown a moment ago is not asked for again', async () => {
  answer({ slot: slot(1) });
  await Promise.all([show(1, 1000), show(1, 1000)]);
  await show(1, 1000);
  expect(asked).toHaveLength(1);
  expect(shown(1)).toEqual(slot(1));
});

test('a failure can be tried again, and later ones leave what is there', async () => {
  answer(new Error('no connection'), { slot: slot(2) }, new Error('no connection'), { slot: null });
  await show(2);
  expect(shown(2)).toBe('failed');
  const again = show(2);
  expect(shown(2)).toBe('loading');
  await again;
  await show(2);
  expect(shown(2)).toEqual(slot(2));
  await show(2);
  expect(shown(2)).toBeNull();
});

test('after a change only the lessons are asked for whose card can still change', async () => {
  answer(
    { slot: slot(3) },
    { slot: slot(4, { isBooked: true }) },
    { slot: slot(5, { slot_deleted_at: '2026-01-01' }) },
  );
  for (const id of [3, 4, 5]) await show(id);
  answer();
  store.dispatch(refreshCards());
  expect(asked.filter(path => /[345]$/.test(path))).toEqual([expect.stringMatching(/3$/), expect.stringMatching(/4$/)]);
});
