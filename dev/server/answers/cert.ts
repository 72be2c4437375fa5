import * as api from '@/api';
import { answer, refuse } from '../answer';
import { pageOf } from '../world/pages';
import { nameOf } from '../world/people';
import { isTeaching } from '../world/profiles';
import { certificateOf, publish, worksOf } from '../world/works';

const CERTIFICATE = '1';

/** The staff are asked by mail to look at a certificate. It raises the level, and a new teacher is approved by it. */
answer(api.uploadUserPicture, ({ world, user, fields, files, origin }) => {
  if (!files.file) return { success: false };
  const text = fields.remarks;
  if (fields.achievementTypeId !== CERTIFICATE) {
    publish(world, user, { kind: 'photo', file: world.keepFile(files.file, 'photos'), text });
    return { success: true };
  }
  const certificate = publish(world, user, { kind: 'certificate', file: world.keepFile(files.file), text });
  const approve = () => {
    if (certificate.isReviewed) return;
    certificate.isReviewed = true;
    if (isTeaching(user)) user.record.profileStatusId = 1;
    user.record.userLevel = { level: Math.min(13, (user.record.userLevel?.level ?? 0) + 1) };
  };
  world.mails.push({
    to: 'admin@example.com',
    subject: `New certificate: ${nameOf(user)}`,
    text: `${text} ${origin}${certificate.file} Open this link to approve it and raise the user's level.`.trim(),
    link: origin + world.linkTo(approve),
  });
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
