import { getNetworkTestEndpoints } from '@/api/lessonSession';
import { lessonSession } from '@/reducers/lessonSession';
import { loader } from '@/actions/request';

const { updateLessonSessionState } = lessonSession.actions;

const latest = loader(isLoading => updateLessonSessionState({ prop: 'lessonSessionLoading', value: isLoading }));

/** Where the connection can be measured. */
export const getNetworkTestUrls = () =>
  latest(getNetworkTestEndpoints, ({ endpoints }, dispatch) =>
    dispatch(updateLessonSessionState({ prop: 'networkTestEndpoints', value: endpoints })),
  );
