import type { Transfer } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { isUploadedVideoLink } from '@/store/selectors';
import { endWith } from '@/actions/results';
import { dropVideo, prepareVideo } from '@/actions/prepareVideo';
import { carry, renewToken } from '@/actions/transfer';

type ChosenVideo = Parameters<typeof prepareVideo>[1];
type SentVideo = Awaited<ReturnType<typeof prepareVideo>>;

/**
 * Uploads a chosen video to the exam board's video store, which answers with its link. Ends the task where that fails.
 * `digits` are those of its progress.
 */
export const storeVideo =
  (
    video: ChosenVideo,
    send: (video: SentVideo, transfer: Transfer) => Promise<string>,
    digits?: number,
  ): Thunk<Promise<string>> =>
  async (dispatch, getState) => {
    const store = async () => {
      await dispatch(renewToken());
      const link = await dispatch(
        carry(
          labels.uploading,
          async carriage => (await send(await prepareVideo(getState(), video, carriage), carriage)).trim(),
          digits,
        ),
      );
      if (!isUploadedVideoLink(getState(), link)) throw new Error('The video store gave no link.');
      void dropVideo(video);
      return link;
    };
    return store().catch(endWith(labels.videoUpload, messages.videoUploadFail));
  };
