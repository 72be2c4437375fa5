import type { Certificate } from '@/api/cert';
import * as types from '@/constants/actionTypes';
import { paging } from './paging';
import { slice } from './slice';

const initialState = {
  uploadCertificate: { remarks: '', filePath: '' },
  /** `totalItem` counts the certificates on the server. */
  uploadedCertificates: { uploadedCertList: [] as Certificate[], ...paging, totalItem: 0 },
};

export const cert = slice(initialState, ({ set, setIn, reset }) => ({
  updateCertificateState: set(types.UPDATE_CERTIFICATE_STATE),
  updateUploadCertState: setIn('uploadCertificate', types.UPDATE_UPLOAD_CERTIFICATE_STATE),
  resetUploadCertState: reset(types.RESET_UPLOAD_CERTIFICATE_STATE, 'uploadCertificate'),
  updateUploadedCertificatesState: setIn('uploadedCertificates', types.UPDATE_UPLOADED_CERTIFICATES_STATE),
  resetUploadedCertificatesState: reset(types.RESET_UPLOADED_CERTIFICATES_STATE, 'uploadedCertificates'),
}));
