import { GivenUp, NoAnswer } from '@/api/failures';
import { auth } from '@/reducers/auth';
import { store, type Thunk } from '@/store';
import { alert } from '@/utils/platform/alert';
import { updateCommonStates } from './common';
import { askFor, load, loader, request, wait } from './request';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const told = () => [
  ...jest.mocked(alert).mock.calls.map(() => 'alert'),
  ...(store.getState().common.isShowNetworkErrorModal ? ['network window'] : []),
];

describe.each([
  ['a refusal', 500, ['alert']],
  ['a lost connection', new NoAnswer(), ['network window']],
  ['a wait that the person has given up', new GivenUp(), []],
])('%s', (_, failure, windows) => {
  const fail = async () => {
    throw failure;
  };
  beforeEach(() => {
    jest.spyOn(console, 'warn').mockImplementation();
    jest.mocked(alert).mockClear();
    store.dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
  });

  test('is told once', async () => {
    expect(await store.dispatch(request('Not saved.', fail))).toBeNull();
    expect(told()).toEqual(windows);
  });

  test.each<[string, Thunk<Promise<unknown>>]>([
    ['in the background', load(fail)],
    ['quietly under the loading sign', request(null, fail)],
  ])('is told once of what loads %s, if somebody has asked for it', async (_, work) => {
    await store.dispatch(load(fail));
    expect(told()).toEqual([]);
    const twice: Thunk<Promise<unknown>> = async dispatch => {
      await Promise.resolve();
      return Promise.all([dispatch(work), dispatch(work)]);
    };
    const another = Promise.withResolvers<void>();
    const pending = store.dispatch(askFor(() => another.promise));
    await store.dispatch(askFor(twice));
    another.resolve();
    await pending;
    expect(told()).toEqual(windows);
    await store.dispatch(load(fail));
    expect(told()).toEqual(windows);
  });
});

test('the loading sign shows until the last answer is there', async () => {
  const answers = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  const waits = answers.map(({ promise }) => store.dispatch(wait(promise)));
  const isLoading = () => store.getState().common.loading;
  answers[0].resolve();
  await waits[0];
  expect(isLoading()).toBe(true);
  answers[1].resolve();
  await waits[1];
  expect(isLoading()).toBe(false);
});

/** Questions whose answers the test gives, in any order. */
function openQuestions() {
  const marks: boolean[] = [];
  const kept: string[] = [];
  const bring = loader(isLoading => {
    marks.push(isLoading);
    return { type: 'marked' };
  });
  const ask = () => {
    const { promise, resolve, reject } = Promise.withResolvers<string>();
    const isLoaded = store.dispatch(
      bring(
        () => promise,
        answer => {
          kept.push(answer);
        },
      ),
    );
    const done = (settle: () => void) => {
      settle();
      return isLoaded;
    };
    return { give: (answer: string) => done(() => resolve(answer)), fail: () => done(() => reject(500)) };
  };
  return { ask, marks, kept };
}

test('only the latest question counts', async () => {
  const { ask, marks, kept } = openQuestions();
  const [first, second] = [ask(), ask()];
  await second.give('new');
  await first.give('old');
  expect({ kept, marks }).toEqual({ kept: ['new'], marks: [true, true, false] });

  expect(await ask().fail()).toBe(false);
  expect(marks.at(-1)).toBe(false);
});

test('a good answer stays when a later question gets none', async () => {
  const { ask, kept } = openQuestions();
  const [first, second] = [ask(), ask()];
  await second.fail();
  await first.give('good');
  expect(kept).toEqual(['good']);
});

test('an answer for somebody who has signed out never comes', async () => {
  const { ask, kept } = openQuestions();
  const question = ask();
  store.dispatch(auth.actions.resetToken());
  void question.give('the balance of the former user');
  await new Promise(resolve => setTimeout(resolve));
  expect(kept).toEqual([]);
});
