import { exam } from '@/reducers/exam';
import type { Thunk } from '@/store';
import { createVideo, getVideo, removeVideo, type RecordedVideo } from '@/utils/exam/recordings';
import { loader } from '@/actions/request';

const list = loader();
/** Loads the user's recordings. */
export const getVideoList = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    list(
      () => getVideo(getState().user.user),
      (videos, dispatch) => {
        dispatch(exam.actions.updateVideoList(videos));
      },
    ),
  );

/** Takes over the file of a finished recording. Fails only while the file is still where it was. */
export const createNewVideo =
  ({ filePath }: { filePath: string }): Thunk<Promise<RecordedVideo>> =>
  async (dispatch, getState) => {
    const video = await createVideo(filePath, getState().user.user);
    await dispatch(getVideoList());
    return video;
  };

export const deleteVideo =
  (video: RecordedVideo): Thunk<Promise<boolean>> =>
  async dispatch => {
    await removeVideo(video);
    return dispatch(getVideoList());
  };
