import { auth } from '@/reducers/auth';
import { store } from '@/store';
import { endSession, endWaits } from './request';
import { carry, type Carriage } from './transfer';

const { dispatch, getState } = store;

test('a file stays behind when its sender signs out, and the next person hears nothing of it', async () => {
  const { promise, resolve: arrive } = Promise.withResolvers<string>();
  let carriage: Carriage = {};
  const end = dispatch(
    carry('Uploading', given => {
      carriage = given;
      return promise;
    }),
  );
  dispatch(auth.actions.resetToken());
  dispatch(endSession());
  dispatch(endWaits());
  expect(carriage.signal?.aborted).toBe(true);
  carriage.onPreparing!(1, 2);
  arrive('link');
  const next = new Promise(resolve => setTimeout(resolve, 10, 'nothing'));
  expect(await Promise.race([end, next])).toBe('nothing');
  expect(getState().common).toMatchObject({ loadingText: '', loadingPercent: null });
});
