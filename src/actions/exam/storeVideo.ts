import type { Transfer } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { isUploadedVideoLink } from '@/store/selectors';
import { endWith } from '@/actions/results';
import { carry } from '@/actions/transfer';

/** Uploads a recording to the exam board's video store, which answers with its link. Ends the task where that fails. */
export const storeVideo =
  (send: (transfer: Transfer) => Promise<string>): Thunk<Promise<string>> =>
  async (dispatch, getState) => {
    const store = async () => {
      const link = (await dispatch(carry(labels.uploading, send))).trim();
      if (!isUploadedVideoLink(getState(), link)) throw new Error('The video store gave no link.');
      return link;
    };
    return store().catch(endWith(labels.videoUpload, messages.videoUploadFail));
  };
