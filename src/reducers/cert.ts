import type { Certificate } from '@/api/cert';
import { paging } from './paging';
import { slice } from './slice';

const initialState = {
  uploadCertificate: { remarks: '', filePath: '', error: { remarks: '', filePath: '' } },
  /** `totalItem` counts the certificates on the server. */
  uploadedCertificates: { uploadedCertList: [] as Certificate[], ...paging, totalItem: 0 },
};

export const cert = slice(initialState, ({ set, setIn, errorIn, reset }) => ({
  updateCertificateState: set(),
  updateUploadCertState: setIn('uploadCertificate'),
  updateUploadCertError: errorIn('uploadCertificate'),
  resetUploadCertState: reset('uploadCertificate'),
  updateUploadedCertificatesState: setIn('uploadedCertificates'),
  resetUploadedCertificatesState: reset('uploadedCertificates'),
}));
