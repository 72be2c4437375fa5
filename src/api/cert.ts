import { form, pictureFile, platform, returns, type Transfer } from './endpoint';
import type { Page } from './page';

/** Proof of a user's level, as a picture. */
export type Certificate = {
  id: number;
  file_path: string;
  remarks: string | null;
  uploaded_date_time: string | null;
  /** 1 once the staff have looked at it. */
  reviewed?: number | null;
};

/** `achievementTypeId`: 1 a certificate, 2 a photo of the user's achievements, 4 one of a school's. */
type Upload = { achievementTypeId: 1 | 2 | 4; remarks: string; filePath: string; orgId?: number };

const picture = ({ filePath, remarks, achievementTypeId }: Upload) => ({
  file: filePath ? pictureFile(filePath) : null,
  remarks,
  achievementTypeId,
});

export const uploadUserPicture = platform.upload(
  'certificate',
  (upload: Upload) => form(picture(upload)),
  returns<{ success: boolean }>,
  { hasAppFields: true },
);
export const uploadSchoolPicture = platform.upload(
  'school-achievement/photo',
  (upload: Upload) => form({ ...picture(upload), orgId: upload.orgId }),
  returns<{ success: boolean }>,
  { hasAppFields: true },
);
export const uploadCertificate = (upload: Upload, transfer?: Transfer) =>
  (upload.achievementTypeId === 4 ? uploadSchoolPicture : uploadUserPicture)(upload, transfer);

export const getUploadedCertificates = platform.get(
  'certificates?page={page}',
  returns<{ certificates: Page<Certificate> & { total: number } }>,
);
export const deleteCertificate = platform.get('certificate/delete?certId={certId}', returns<unknown>);
