import * as api from '@/api/cert';
import { getSchoolAchievementList } from '@/api/organisation';
import { getAchievementList } from '@/api/profile';
import { quickUpload } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { cert } from '@/reducers/cert';
import { video } from '@/reducers/video';
import type { State, Thunk } from '@/store';
import { form } from '@/actions/form';
import { dropVideo } from '@/actions/prepareVideo';
import { result } from '@/actions/results';
import { upload } from '@/actions/transfer';
import { achievementKey, getAchmentWithinOneMinute, getMyAchievements, getSchoolAchievements } from './achievements';
import { getUploadedCertByPage } from './certificates';

/** Whose collection grows: the user's own, or that of a school. */
type Place = { orgId?: number };

const newestIn = async ({ orgId }: Place) => {
  const { items } = await (orgId ? getSchoolAchievementList({ orgId, admin: true }) : getAchievementList());
  return items.map(achievementKey);
};
const reload =
  ({ orgId }: Place): Thunk =>
  dispatch => {
    if (orgId) return void dispatch(getSchoolAchievements({ orgId, admin: true }));
    void dispatch(getMyAchievements());
    void dispatch(getAchmentWithinOneMinute());
  };

export const videoForm = form({
  values: ({ video }: State) => video.uploadVideo,
  errors: ({ video }: State) => video.uploadVideo.error,
  change: video.actions.updateFreeUploadVideoState,
  tell: video.actions.uploadFieldErrorUpdate,
  reset: video.actions.resetFreeUploadVideoState,
  fields: () => ['videoPath'],
  check: (prop, { video }) => (prop === 'videoPath' && !video.uploadVideo.videoPath ? messages.pleaseSelectVideo : ''),
});

export const freeUploadVideo = (place: Place) =>
  videoForm.submit(async (dispatch, getState) => {
    const { videoPath, fileHash, title, synopsis } = getState().video.uploadVideo;
    const film = { videoPath, fileHash, title, synopsis, ...place, achievementTypeId: place.orgId && 3 };
    await dispatch(
      upload({
        title: labels.uploadVideo,
        failure: messages.videoUploadFail,
        filePath: videoPath,
        send: async transfer => Boolean((await quickUpload(film, transfer)).playbackUrl),
        list: () => newestIn(place),
      }),
    );
    void dropVideo({ filePath: videoPath, isCompressed: false });
    void dispatch(reload(place));
    return result('success', labels.uploadVideo, messages.vidUploaded);
  });

const newestCertificates = async () =>
  (await api.getUploadedCertificates({ page: 1 })).certificates.data.map(({ id }) => id);

export const pictureForm = form({
  values: ({ cert }: State) => cert.uploadCertificate,
  errors: ({ cert }: State) => cert.uploadCertificate.error,
  change: cert.actions.updateUploadCertState,
  tell: cert.actions.updateUploadCertError,
  reset: cert.actions.resetUploadCertState,
  fields: () => [],
  check: () => '',
});

/** Uploads a photo for a collection, or else a certificate for the staff to look at. */
export const uploadUserCertificate = ({ isPhoto, ...place }: Place & { isPhoto: boolean }) =>
  pictureForm.submit(async (dispatch, getState) => {
    const { remarks, filePath } = getState().cert.uploadCertificate;
    const [title, success, failure] = isPhoto
      ? [labels.uploadPhoto, messages.photoUploadSuccess, messages.photoUploadFail]
      : [labels.uploadCertificate, messages.certUploadSuccess, messages.certUploadFail];
    const achievementTypeId = !isPhoto ? 1 : place.orgId ? 4 : 2;
    await dispatch(
      upload({
        title,
        failure,
        filePath,
        send: async transfer =>
          (await api.uploadCertificate({ achievementTypeId, remarks, filePath, ...place }, transfer)).success,
        list: (): Promise<(string | number)[]> => (isPhoto ? newestIn(place) : newestCertificates()),
      }),
    );
    void dispatch(isPhoto ? reload(place) : getUploadedCertByPage({ page: 1 }));
    return result('success', title, success);
  });
