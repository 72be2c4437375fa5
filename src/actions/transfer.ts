import { downloadFile } from '@/api/downloadFile';
import type { Transfer } from '@/api/endpoint';
import { GivenUp } from '@/api/failures';
import { getFundBalanceDetails } from '@/api/fund';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import type { Thunk } from '@/store';
import { getUploadPercentage } from '@/utils/media/files';
import { leadToSettings } from '@/utils/leadToSettings';
import { removeFile, saveToAlbum } from '@/utils/platform/files';
import { hasPhotoPermission } from '@/utils/platform/permissions';
import { ifThere, ours, tellIfLost, untilSignOut, wait } from '@/actions/request';
import { End, endWith, result, task } from '@/actions/results';
import { neverTwice } from '@/actions/tries';

const { updateCommonStates } = common.actions;

let connection = new AbortController();

/** Stops the file that is on its way. */
export const stopTransfer = () => connection.abort();

/** `onPreparing` follows what has to be done with the file before it is sent. */
export type Carriage = Transfer & { onPreparing?: Transfer['onProgress'] };

/**
 * Waits for a file that is sent or loaded. The loading sign tells how far it has come, in per cent with so many `digits`,
 * and offers to stop it. Signing out stops it, too, also while it is made ready.
 */
export const carry =
  <Answer>(loadingText: string, start: (carriage: Carriage) => Promise<Answer>, digits = 0): Thunk<Promise<Answer>> =>
  async dispatch => {
    const own = (connection = new AbortController());
    const { signal } = own;
    const forget = untilSignOut(() => own.abort());
    const show = (text: string, percent: string | null) => {
      dispatch(updateCommonStates({ prop: 'loadingText', value: text }));
      dispatch(updateCommonStates({ prop: 'loadingPercent', value: percent }));
    };
    const follow = (text: string) => (done: number, total: number) => {
      if (!signal.aborted) show(text, getUploadPercentage(done, total, digits));
    };
    show(loadingText, '0');
    try {
      const end = start({ signal, onProgress: follow(loadingText), onPreparing: follow(labels.preparing) });
      return await dispatch(wait(dispatch(ours(end))));
    } catch (error) {
      throw signal.aborted ? new GivenUp('stopped') : error;
    } finally {
      forget();
      show('', null);
    }
  };

/**
 * Before a file is sent to a server that takes no token that has run out, as during a long recording or call. Any answer
 * renews it but that of a file.
 */
export const renewToken = (): Thunk<Promise<unknown>> => dispatch => dispatch(wait(ifThere(getFundBalanceDetails())));

type FileUpload<Answer, Id> = {
  title: string;
  /** What is said where it fails. */
  failure: string;
  filePath: string;
  /** Gives what tells that the server has taken it, or nothing. */
  send: (carriage: Carriage) => Promise<Answer>;
  /** The ids of what the person has uploaded. */
  list: () => Promise<Id[]>;
};

/** Uploads a file, and not a second time unasked where its answer is lost behind the last byte. Gives the answer or the new id. */
export const upload =
  <Answer, Id extends string | number>({
    title,
    failure,
    filePath,
    send,
    list,
  }: FileUpload<Answer, Id>): Thunk<Promise<NonNullable<Answer> | Id>> =>
  async dispatch => {
    const fail = endWith(title, failure);
    const sendFile = async () => {
      let isAllSent = false;
      const start = (carriage: Carriage) =>
        send({
          ...carriage,
          onProgress: (done, total) => {
            isAllSent = done >= total;
            carriage.onProgress?.(done, total);
          },
        });
      const id = await dispatch(carry(labels.uploading, start)).catch((error: unknown) => {
        if (isAllSent) throw error;
        // Nothing has arrived.
        if (dispatch(tellIfLost(error))) throw new End(null);
        return fail(error);
      });
      if (!id) throw 422;
      return { id };
    };
    const files = async () => (await list()).map(id => ({ id }));
    const deed = { title, kind: 'upload', which: filePath, list: files } as const;
    return (await dispatch(neverTwice(deed, sendFile)).catch(fail)).id;
  };

/** Saves a photo or video of the server in the phone's albums. */
export const saveToCameraRoll = (file: { url: string; type: 'photo' | 'video' }) =>
  task(async dispatch => {
    if (!(await hasPhotoPermission())) {
      leadToSettings('', messages.savePermission);
      return null;
    }
    const save = async () => {
      const uri = await dispatch(carry(labels.downloading, transfer => downloadFile(file, transfer)));
      await saveToAlbum(uri);
      await removeFile(uri);
    };
    await save().catch(endWith(labels.unsuccessful, messages.failedToDownload));
    return result('success', labels.success, messages.savedToAlbums);
  });
