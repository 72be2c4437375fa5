import { common } from '@/reducers/common';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { createVideo, getVideo, shrinkVideo } from '@/utils/exam/recordings';
import { keepRecording } from './recordings';

jest.mock('@/utils/exam/recordings');

test('a film belongs to who has recorded it, also when somebody else is signed in by its end', async () => {
  const { dispatch, getState } = store;
  const film = Promise.withResolvers<string>();
  jest.mocked(createVideo).mockImplementation(async filePath => ({ id: '1', filePath }) as never);
  jest.mocked(shrinkVideo).mockResolvedValue();
  jest.mocked(getVideo).mockResolvedValue([]);
  const signIn = (id: number) => {
    dispatch(common.actions.logoutUserSuccess());
    dispatch(user.actions.updateUserState({ prop: 'id', value: id }));
    return getState().user.user;
  };
  const mia = signIn(1);
  const kept = dispatch(keepRecording(film.promise));
  signIn(2);
  film.resolve('/film.mp4');
  await kept;
  expect(createVideo).toHaveBeenCalledWith('/film.mp4', mia);
  expect(jest.mocked(shrinkVideo).mock.lastCall?.[1]).toBe(mia);
});
