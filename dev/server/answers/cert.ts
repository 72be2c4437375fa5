import * as api from '@/api';
import { answer, refuse } from '../answer';
import { pageOf } from '../world/pages';
import { certificateOf, publish, worksOf } from '../world/works';

const CERTIFICATE = '1';

answer(api.uploadUserPicture, ({ world, user, fields, files }) => {
  if (!files.file) return { success: false };
  const kind = fields.achievementTypeId === CERTIFICATE ? 'certificate' : 'photo';
  publish(world, user, { kind, file: world.keepFile(files.file), text: fields.remarks });
  return { success: true };
});
answer(api.getUploadedCertificates, ({ user, args }) => {
  const certificates = worksOf(user, 'certificate').map(certificateOf);
  return { certificates: { ...pageOf(certificates, args.page), total: certificates.length } };
});
answer(api.deleteCertificate, ({ user: { profile }, args }) => {
  const isIt = ({ id, kind }: (typeof profile.works)[number]) => id === Number(args.certId) && kind === 'certificate';
  if (!profile.works.some(isIt)) refuse(404);
  profile.works = profile.works.filter(work => !isIt(work));
  return {};
});
