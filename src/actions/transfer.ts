import type { Transfer } from '@/api/endpoint';
import { common } from '@/reducers/common';
import type { Thunk } from '@/store';
import { getUploadPercentage } from '@/utils/media/files';
import { orNull, wait } from '@/actions/request';
import { once } from '@/actions/results';
import { labels } from '@/i18n/labels';

const { updateCommonStates } = common.actions;

let connection = new AbortController();

/** Stops the file that is on its way. */
export const stopTransfer = () => connection.abort();

/** Waits for a file that is sent or loaded. The loading sign tells how far it has come and offers to stop it. */
export const carry =
  <Answer>(loadingText: string, start: (transfer: Transfer) => Promise<Answer>): Thunk<Promise<Answer>> =>
  async dispatch => {
    const { signal } = (connection = new AbortController());
    const show = (text: string, percent: number | null) => {
      dispatch(updateCommonStates({ prop: 'loadingText', value: text }));
      dispatch(updateCommonStates({ prop: 'loadingPercent', value: percent }));
    };
    show(loadingText, 0);
    try {
      return await dispatch(
        wait(
          start({
            signal,
            onProgress: (done, total) => show(loadingText, Number(getUploadPercentage(done, total, 0))),
          }),
        ),
      );
    } finally {
      show('', null);
    }
  };

/**
 * Uploads a file under `title`; `send` gives whether the server has taken it. Where the answer is lost behind the last
 * byte, `list` tells: it gives the ids of what the person has uploaded, the newest first.
 */
export const upload =
  (
    title: string,
    send: (transfer: Transfer) => Promise<boolean>,
    list: () => Promise<unknown[]>,
  ): Thunk<Promise<unknown>> =>
  dispatch => {
    const before = list().catch(orNull);
    let isAllSent = false;
    const sent = dispatch(
      carry(labels.uploading, ({ signal, onProgress }) =>
        send({
          signal,
          onProgress: (done, total) => {
            isAllSent = done >= total;
            onProgress?.(done, total);
          },
        }),
      ),
    ).then(isTaken => {
      if (!isTaken) throw 422;
      return true;
    });
    const lookUp = async () => {
      if (!isAllSent) return null;
      const known = await before;
      if (!known) throw new Error('Nobody knows what was there before.');
      return (await list()).some(id => !known.includes(id)) || null;
    };
    return dispatch(once(sent, title, { lookUp, canRepeat: true }));
  };
