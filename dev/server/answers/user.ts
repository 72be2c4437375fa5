import * as api from '@/api';
import { STRING } from '@/constants/values';
import { calculateAge } from '@/utils/time/ages';
import { isABN, isEmail } from '@/utils/form/checks';
import { getFullname } from '@/utils/people/names';
import { holdsRole } from '@/utils/people/roles';
import { answer, refuse, type Request } from '../answer';
import type { StoredFile } from '../arrival';
import { recordOf, startTeaching, studentsOf, teacherIdOf, type Person } from '../world/people';
import { personByReferralCode } from '../world/referrals';
import { currencyOf } from '../world/wallets';
import type { World } from '../world/world';
import { hasPassword, isGoodPassword } from './auth';

const { ROLE } = STRING;

type ProfileForm = Record<
  'firstName' | 'lastName' | 'gender' | 'mobile' | 'countryId' | 'provinceId' | 'cityId',
  string
> & { landLine?: string; subscribed?: string };

/** Keeps what every profile form has. */
function saveForm(
  world: World,
  { record }: Person,
  { firstName, lastName, gender, mobile, countryId, provinceId, cityId, landLine, subscribed }: ProfileForm,
  files: { avatar?: StoredFile },
) {
  if (!firstName?.trim() || !lastName?.trim() || !mobile?.trim() || !countryId) refuse(422);
  Object.assign(record, {
    firstName,
    lastName,
    gender,
    mobile,
    countryId,
    provinceId: provinceId || null,
    cityId: cityId || null,
    subscribed: subscribed === 'true',
  });
  if (landLine) record.landLine = landLine;
  if (files.avatar) record.avatarUrl = world.keepFile(files.avatar);
}

answer(api.getUserProfile, ({ user, lang }) => ({ data: recordOf(user, lang) }));

answer(api.saveUserProfile, ({ world, user, fields, files, lang }) => {
  const { record } = user;
  const { email, vmxRole: role, dob, abn, gst } = fields;
  const isUpgrade = Number(record.basic) === 1 && (role === ROLE.STUDENT || role === ROLE.TEACHER);
  const isTeacher = isUpgrade ? role === ROLE.TEACHER : holdsRole(record.vmxRole, ROLE.TEACHER);
  if (
    !dob ||
    calculateAge(dob, new Date()) < (isTeacher ? 16 : 3) ||
    (abn && !isABN(abn)) ||
    (isTeacher && !fields.qualification)
  )
    refuse(422);
  if (fields.privateStudioId && !teacherExists(world, fields.privateStudioId)) refuse(422);
  if (email && !isEmail(record.email)) {
    if (!isEmail(email) || world.personByEmail(email)) refuse(422);
    record.email = email;
  }
  saveForm(world, user, fields, files);
  record.dob = dob;
  record.privateStudioId = fields.privateStudioId ?? null;
  if (isTeacher) {
    const { qualification, institutionType: teachLocation, institutionAddress: teachAddress } = fields;
    Object.assign(record, {
      qualification,
      teachLocation,
      teachAddress: teachAddress ?? '',
      abn: abn ?? record.abn,
      gst: gst ? gst === 'true' : record.gst,
    });
  }
  if (isUpgrade) {
    Object.assign(record, { basic: 0, vmxRole: [role] });
    if (isTeacher) startTeaching(user);
    if (!user.wallet.txns.length) user.wallet.currency = currencyOf(record.countryId);
    const referrer = fields.referralCode && personByReferralCode(world, fields.referralCode);
    if (referrer && !user.referrerId)
      Object.assign(user, { referrerId: referrer.record.id }).record.hasFilledReferralCode = true;
  }
  return { data: recordOf(user, lang) };
});

answer(api.updateUserProfileItem, ({ user, fields }) => {
  if (fields.mobile) user.record.mobile = fields.mobile;
  return {};
});

answer(api.changeUserEmail, ({ world, user, body }) => {
  if (!hasPassword(user, body._p)) refuse(401);
  if (!isEmail(body.ne)) refuse(422);
  if ((world.personByEmail(body.ne) ?? user) !== user) refuse(409);
  user.record.email = body.ne;
  return { success: true };
});

answer(api.changePassword, ({ user, fields }) => {
  if (user.password && user.password !== fields.oldPassword) refuse(401);
  if (!isGoodPassword(fields.newPassword) || fields.newPassword !== fields.newPasswordConfirm) refuse(422);
  user.password = fields.newPassword;
  return {};
});

const teacherExists = (world: World, id: string) =>
  world.people.some(
    person => holdsRole(person.record.vmxRole, ROLE.TEACHER) && teacherIdOf(person) === id.trim().toUpperCase(),
  );
answer(api.checkPrivateStudioId, ({ world, args }) => ({ isExist: teacherExists(world, args.privatestudioid) }));

type Asker = Pick<Request, 'world' | 'user'>;
const ownStudents = ({ world, user }: Asker) =>
  holdsRole(user.record.vmxRole, ROLE.TEACHER) ? studentsOf(world, user) : refuse(403);
const studentOf = (request: Asker, id: string) =>
  ownStudents(request).find(({ record }) => record.id === Number(id)) ?? refuse(404);

answer(api.getStudentList, request => ({
  studentList: ownStudents(request)
    .map(student => recordOf(student, request.lang))
    .map(({ id, firstName, lastName, mobile, gender, avatarUrl }) => ({
      id,
      firstName,
      lastName,
      mobile,
      gender,
      avatarUrl,
    })),
}));
/** Whom a teacher can enter for exams and events: also the own person. */
export const candidatesOf = (request: Asker) =>
  [request.user, ...(holdsRole(request.user.record.vmxRole, ROLE.TEACHER) ? ownStudents(request) : [])].map(
    ({ record: { id, firstName, lastName, avatarUrl } }) => ({
      key: id,
      label: getFullname(firstName, lastName),
      avatarUrl,
    }),
  );
answer(api.getStudentListForExamEnrolment, request => ({
  studentList: holdsRole(request.user.record.vmxRole, ROLE.TEACHER) ? candidatesOf(request) : refuse(403),
}));
answer(api.getProfileForStudentList, request => ({
  data: recordOf(studentOf(request, request.args.studentId), request.lang),
}));
answer(api.saveStudentProfile, request => {
  saveForm(request.world, studentOf(request, request.args.studentId), request.fields, request.files);
  return {};
});
answer(api.deleteStudent, request => {
  studentOf(request, request.args.studentId).record.privateStudioId = null;
  return {};
});
