import { GivenUp, NoAnswer } from '@/api/failures';
import { withNews } from './readAgain';
import { End } from './results';

const mine = { title: 'Minuet', video: '' };
const loaded = { title: '', video: '' };
const now = { title: '', video: 'theirs' };
const merged = { title: 'Minuet', video: 'theirs' };

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['is read once', [now], merged],
  ['is read again after a failure', [500, now], merged],
  ['is saved as it is known here where nothing can be read', [new NoAnswer(), 500, now], mine],
  ['isn’t saved once the wait is given up', [new GivenUp(), now], null],
  ['isn’t saved once the second wait is given up', [500, new GivenUp(), now], null],
])('a record of several people %s', async (_, answers, result) => {
  const read = async () => {
    const answer = answers.shift()!;
    if (typeof answer === 'number' || answer instanceof Error) throw answer;
    return answer;
  };
  const saved = withNews(mine, loaded, read);
  await (result ? expect(saved).resolves.toEqual(result) : expect(saved).rejects.toBeInstanceOf(End));
});

test('it is waited for as long as it takes', async () => {
  jest.useFakeTimers();
  const saved = withNews(mine, loaded, () => new Promise(resolve => setTimeout(() => resolve(now), 50_000)));
  await jest.runAllTimersAsync();
  expect(await saved).toEqual(merged);
});
