import * as api from '@/api/cert';
import { messages } from '@/i18n/messages';
import { cert } from '@/reducers/cert';
import type { State, Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { getUserProfileInfo } from '@/actions/account/user';
import { HELD, pagesOf } from '@/actions/pages';
import { request } from '@/actions/request';

const { updateUploadedCertificatesState } = cert.actions;

const certificates = pagesOf(
  ({ cert }: State) => cert.uploadedCertificates,
  'uploadedCertList',
  updateUploadedCertificatesState,
);
export const getUploadedCertByPage =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      certificates(page, async page => {
        const { certificates } = await api.getUploadedCertificates({ page });
        dispatch(updateUploadedCertificatesState({ prop: 'totalItem', value: certificates.total }));
        return certificates;
      }),
    );

/** Whether a teacher whom the platform hasn't approved yet still has to upload a certificate. Where that can't be told, nobody does. */
export const lacksCertificate = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  const isNew = () => isVMXTeacher(getState()) && Number(getState().user.user.profileStatusId) !== 1;
  if (!isNew()) return false;
  // The approval may have come since the profile was loaded.
  const [isKnown] = await Promise.all([dispatch(getUploadedCertByPage({ page: 1 })), dispatch(getUserProfileInfo())]);
  return isKnown && isNew() && !getState().cert.uploadedCertificates.uploadedCertList.length;
};

/** No screen has a button for it: what was handed in as proof stays. */
export const deleteSelectedCertificate = ({ id }: { id: number }) =>
  request(messages.somethingWrong, async dispatch => {
    await api.deleteCertificate({ certId: id });
    void dispatch(getUploadedCertByPage({ page: HELD }));
  });
