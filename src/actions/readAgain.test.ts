import { GivenUp, NoAnswer } from '@/api/failures';
import { readAgain } from './readAgain';
import { End } from './results';

const now = { video: 'theirs' };

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['is read once', [now], now],
  ['is read again after a failure', [500, now], now],
  ['isn’t waited for where nothing can be read', [new NoAnswer(), 500, now], null],
  ['isn’t saved once the wait is given up', [new GivenUp(), now], End],
  ['isn’t saved once the second wait is given up', [500, new GivenUp(), now], End],
])('a record of several people %s', async (_, answers, result) => {
  const read = async () => {
    const answer = answers.shift()!;
    if (typeof answer === 'number' || answer instanceof Error) throw answer;
    return answer;
  };
  const answer = expect(readAgain(read));
  await (result === End ? answer.rejects.toBeInstanceOf(End) : answer.resolves.toEqual(result));
});

test('it is waited for as long as it takes', async () => {
  jest.useFakeTimers();
  const answer = readAgain(() => new Promise(resolve => setTimeout(() => resolve(now), 50_000)));
  await jest.runAllTimersAsync();
  expect(await answer).toEqual(now);
});
