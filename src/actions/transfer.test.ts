import { GivenUp } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { auth } from '@/reducers/auth';
import { store } from '@/store';
import { endSession, endWaits } from './request';
import { carry, stopTransfer, type Carriage } from './transfer';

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

test('the loading sign tells how far a file has come, also while it is made ready, and can stop it', async () => {
  const shown: unknown[] = [];
  const look = () => {
    const { loadingText, loadingPercent } = getState().common;
    shown.push([loadingText, loadingPercent]);
  };
  const end = dispatch(
    carry(labels.uploading, ({ onPreparing, onProgress, signal }) => {
      onPreparing!(0.4, 1);
      look();
      onProgress!(50, 200);
      look();
      return new Promise((_, reject) => signal!.addEventListener('abort', () => reject(new Error('stopped'))));
    }),
  );
  expect(shown).toEqual([
    [labels.preparing, '40'],
    [labels.uploading, '25'],
  ]);
  stopTransfer();
  await expect(end).rejects.toBeInstanceOf(GivenUp);
  expect(getState().common).toMatchObject({ loading: false, loadingPercent: null });
});
