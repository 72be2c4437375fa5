import * as api from '@/api/exam';
import type { ExamVideoFilter } from '@/api/exam';
import { video } from '@/reducers/video';
import type { Thunk } from '@/store';
import { loader } from '@/actions/request';

const preview = loader();

/** A few of the best performances. What was known of them stays until they are there. */
export const getExamVideoPreview = (): Thunk<Promise<boolean>> =>
  preview(api.getExamVideoPreview, ({ examVideos, instruments }, dispatch) => {
    if (!examVideos || !instruments) throw new Error('no performances');
    dispatch(video.actions.updateVideoState({ prop: 'hallOfFame', value: { levels: examVideos, instruments } }));
  });

/** One page of the performances of a level. */
export async function getExamVideos(filter: ExamVideoFilter) {
  const { examVideos } = await api.getExamVideo(filter);
  if (!examVideos) throw new Error('no performances');
  return examVideos;
}
