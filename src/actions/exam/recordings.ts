import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { exam } from '@/reducers/exam';
import { video } from '@/reducers/video';
import type { Thunk } from '@/store';
import {
  beginVideo,
  createVideo,
  getVideo,
  removeVideo,
  rescueVideos,
  shrinkVideo,
  type Owner,
  type RecordedVideo,
} from '@/utils/exam/recordings';
import { getVideoPath } from '@/utils/media/videos';
import { alert } from '@/utils/platform/alert';
import { delay } from '@/utils/time/durations';
import { describe, loader, orNull } from '@/actions/request';

/** What is being made smaller. Its file is about to go, so nobody may choose it. */
const inWork = new Set<string>();

const list = loader();
const showVideos = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    list(
      () => getVideo(getState().user.user),
      (videos, dispatch) => {
        dispatch(exam.actions.updateVideoList(videos.map(each => ({ ...each, isInWork: inWork.has(each.id) }))));
      },
    ),
  );

/** Loads the user's recordings, also those that the camera couldn't hand over. Not while it records. */
export const getVideoList = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  await rescueVideos(getState().user.user).catch(orNull);
  return dispatch(showVideos());
};

/** Has to be done before the camera records. */
export const prepareRecording = (): Thunk<Promise<void>> => (_, getState) => beginVideo(getState().user.user);

/** Keeps what the camera is recording, as soon as it is done. Also for somebody who has been signed out by then. */
export const keepRecording =
  (film: Promise<string>): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const owner = getState().user.user;
    try {
      await dispatch(createNewVideo({ filePath: await film }, owner));
    } catch (error) {
      console.warn('recording failed:', describe(error));
      // The camera may still be closing the file.
      await delay(1000);
      const isKept = await rescueVideos(owner).catch(orNull);
      void dispatch(showVideos());
      alert(labels.videoCaptureError, isKept ? messages.recordingCutShort : messages.recordingFailed);
    }
  };

/** Takes over the file of a finished recording. Fails only while the file is still where it was. */
export const createNewVideo =
  ({ filePath }: { filePath: string }, owner?: Owner): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const setProcessing = (value: boolean) =>
      dispatch(video.actions.updateVideoState({ prop: 'isProcessingNewVideo', value }));
    setProcessing(true);
    try {
      const user = owner ?? getState().user.user;
      const recorded = await createVideo(filePath, user);
      inWork.add(recorded.id);
      void dispatch(showVideos());
      await shrinkVideo(recorded, user).catch(orNull);
      inWork.delete(recorded.id);
    } finally {
      setProcessing(false);
      void dispatch(showVideos());
    }
  };

/** For which pieces of the edited exam the recording is chosen, and not uploaded yet: their places. */
export const getPiecesWith =
  ({ filePath }: RecordedVideo): Thunk<number[]> =>
  (_, getState) =>
    getState().exam.pieceDetails.flatMap(({ video }, index) =>
      video.filePath === getVideoPath(filePath) ? index : [],
    );

/** A piece for which it was chosen has to get another one. */
export const deleteVideo =
  (video: RecordedVideo): Thunk<Promise<boolean>> =>
  async dispatch => {
    const pieces = dispatch(getPiecesWith(video));
    await removeVideo(video);
    for (const index of pieces) dispatch(exam.actions.examVideoFieldUpdate({ index, prop: 'filePath', value: '' }));
    return dispatch(showVideos());
  };
