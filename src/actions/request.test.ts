import { user } from '@/reducers/user';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { updateCommonStates } from './common';
import { loader, request } from './request';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

test.each([
  ['a refusal', 500, false, true],
  ['a refusal while another request has lost the connection', 500, true, true],
  ['a lost connection that its window tells of', new TypeError('Failed to fetch'), true, false],
  ['the end of the session, which the client tells,', 401, false, false],
  ['a failure that has no window', new TypeError('Failed to upload'), false, true],
])('%s is told once', async (_, failure, hasWindow, hasAlert) => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(alert).mockClear();
  await store.dispatch(
    request('Not saved.', async dispatch => {
      dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: hasWindow }));
      throw failure;
    }),
  );
  expect(jest.mocked(alert).mock.calls).toHaveLength(hasAlert ? 1 : 0);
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

test('an answer for somebody who has signed out is dropped, and nothing waits for it any more', async () => {
  const { ask, marks, kept } = openQuestions();
  store.dispatch(user.actions.setUserProfile({ ...store.getState().user.user, id: 1 } as never));
  const question = ask();
  store.dispatch(user.actions.setUserProfile({ ...store.getState().user.user, id: 2 } as never));
  await question.give('the balance of user 1');
  expect({ kept, marks }).toEqual({ kept: [], marks: [true, false] });
});
