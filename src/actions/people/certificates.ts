import * as api from '@/api/cert';
import { messages } from '@/i18n/messages';
import { cert } from '@/reducers/cert';
import type { State, Thunk } from '@/store';
import { pagesOf } from '@/actions/pages';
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
      certificates(page, async () => {
        const { certificates } = await api.getUploadedCertificates({ page });
        dispatch(updateUploadedCertificatesState({ prop: 'totalItem', value: certificates.total }));
        return certificates;
      }),
    );

export const deleteSelectedCertificate = ({ id }: { id: number }) =>
  request(messages.somethingWrong, async dispatch => {
    await api.deleteCertificate({ certId: id });
    void dispatch(getUploadedCertByPage({ page: 1 }));
  });
