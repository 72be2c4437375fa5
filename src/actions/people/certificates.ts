import * as api from '@/api/cert';
import { messages } from '@/i18n/messages';
import { cert } from '@/reducers/cert';
import type { State, Thunk } from '@/store';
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

/** No screen has a button for it: what was handed in as proof stays. */
export const deleteSelectedCertificate = ({ id }: { id: number }) =>
  request(messages.somethingWrong, async dispatch => {
    await api.deleteCertificate({ certId: id });
    void dispatch(getUploadedCertByPage({ page: HELD }));
  });
