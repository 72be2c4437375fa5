import { form, only, pictureFile, platform, returns } from './endpoint';
import type { MyStudent } from './lesson';
import type { Page } from './page';
import type { Achievement } from './profile';
import { place, type UserLocation } from './user';

const { get, getBy, post } = platform;

/** A question's title with its answers: subjects with a picture, or texts. */
type SchoolAnswer = {
  teach_question: string;
  answer: { name?: string | null; avatarUrl?: string | null; answer?: string | null }[];
};

export type SchoolProfile = UserLocation & {
  id: number;
  /** The id as links carry it. */
  oidHashed: string;
  avatarUrl: string | null;
  schoolName: string;
  description: string;
  address: string;
  yearFounded: string;
  /** The school's commission in percent, unless a fee category says otherwise. */
  profitPercentage: number;
  discountPercentage: number;
  /** 1 approved, 2 deactivated, 3 awaiting approval, 4 rejected. A school without one is open as well. */
  profileStatusId?: number | null;
  rating: number;
  active_teach_profiles_count: number;
  active_learn_profiles_count: number;
  orgFeeCategoryCount: number;
  profileAnswers: SchoolAnswer[];
  /** The viewer's membership, if any: 1 member, 2 waiting; type 2 is the school's administrator. */
  organisation_memberships?: { id: number; membership_status_id: number; org_membership_type_id: number }[] | null;
  otherGroupMembership?: OrgMembership[] | null;
};

/** A teacher's membership in a school. */
export type OrgMembership = { oid: number; organisation_name: string };

export type ManagedSchool = {
  id: number;
  name: string;
  avatar_url?: string | null;
  active_teach_profiles_count: number;
  active_learn_profiles_count: number;
  pending_memberships_count: number;
};

type Member = { id: number; avatarURL: string | null; firstname: string; lastname: string; user_level_id: number };
export type SchoolTeacher = Member & { languages: { answer: string }[] };
export type SchoolStudent = Member;

/** An application for membership, or a member who is shut out. `pid` is the id of the teaching or learning profile. */
export type MembershipProfile = {
  id: number;
  profile_type: 'teach' | 'learn';
  pid: number;
  avatarUrl: string | null;
  firstName: string;
  lastName: string;
  level: number;
};

export type FeeCategoryTeacher = {
  id: number;
  firstName: string;
  lastName: string;
  avatarUrl: string | null;
  userLevelId?: number;
};

export type FeeCategory = {
  id: number;
  label: string | null;
  lesson_price: number;
  lesson_price_currency_code: string;
  /** The minutes that the price pays for. */
  duration: number;
  profit_percentage: number;
  is_default: boolean;
  teach_profiles: FeeCategoryTeacher[];
};

type FeeCategoryLimits = {
  min_fee: number;
  max_fee: number;
  min_profit_percentage: number;
  max_profit_percentage: number;
  defaultProfitPercentage: number;
};
export type FeeCategorySettings = FeeCategoryLimits & { duration: number; currency_code: string };

/** A fee category as its form holds it; prices that were typed are texts. */
export type EditedFeeCategory = {
  organisationId: number | null;
  label: string;
  price: number | string;
  /** What the commission leaves to the teacher. */
  teacherPrice: number | string;
  currencyCode: string;
  profitPercentage: number;
  isDefault: boolean;
  duration: number;
  canTeacherChangePrice: boolean;
  teach_profiles: FeeCategoryTeacher[];
  teachProfileIds: number[];
  params: FeeCategoryLimits;
};

/** What a school says of itself, as its form holds it. */
export type EditedSchool = UserLocation & {
  schoolName: string;
  description: string;
  yearFounded: string;
  profitPercentage: number;
  /** A logo that was picked on the phone; empty for the one that the server has. */
  avatarPath: string;
  address: string;
  discountPercentage: number;
};

const logo = ({ avatarPath }: EditedSchool) => (avatarPath ? pictureFile(avatarPath) : null);

export const createOrganisation = post(
  'organisation',
  (school: EditedSchool) =>
    form({
      avatar: logo(school),
      name: school.schoolName,
      description: school.description,
      yearFounded: school.yearFounded,
      profit: school.profitPercentage,
      address: school.address,
      discount: school.discountPercentage,
      ...place(school),
    }),
  returns<unknown>,
);

export const saveSchoolProfile = post(
  'organisation/{id}',
  (school: EditedSchool) =>
    form({
      schoolName: school.schoolName,
      profitPercentage: school.profitPercentage,
      yearFounded: school.yearFounded,
      discountPercentage: school.discountPercentage,
      description: school.description,
      address: school.address,
      ...place(school),
      avatar: logo(school),
    }),
  returns<{ /** Perhaps no more than what was saved. */ schoolProfile: Partial<SchoolProfile> }>,
);

export const getManagingSchoolList = get(
  'teach-profile/organisations/managing',
  returns<{ organisations: ManagedSchool[]; orgMemberships: OrgMembership[] }>,
);
/** The school of a link, by its id or its profile; with `join` the link invites to it. */
export const unhashSchoolId = getBy(
  'unhashed-oid/{oidHashed}',
  ({ join }: { join?: boolean }) => ({ join: join || null }),
  returns<{ oid?: number; schoolProfile?: Pick<SchoolProfile, 'id'> }>,
);
export const getSchoolProfileAndAnswers = getBy(
  'organisation/{orgId}',
  ({ admin = false }: { admin?: boolean }) => ({ admin }),
  returns<{ schoolProfile: SchoolProfile }>,
);
export const updateSchoolProfileDescription = get(
  'organisation/description?orgId={orgId}&description={description}',
  returns<unknown>,
);
export const getSchoolAchievementList = getBy(
  'school-achievement?orgId={orgId}&country={country}',
  ({ page = 1, admin = false }: { page?: number; admin?: boolean }) => ({ page, admin }),
  returns<{ items: Achievement[]; maxPage?: number }>,
);
export const deleteSchoolAchievement = getBy(
  'school-achievement/delete',
  ({ id, video_id }: Pick<Achievement, 'id' | 'video_id'>) =>
    video_id ? { id: video_id, type: 'video' } : { id, type: 'image' },
  returns<unknown>,
);
export const adminDeleteOrganisation = post('organisation/{organisationId}/delete', null, returns<unknown>);

export const getOrganisationTeachers = get(
  'organisation/{organisationId}/teachers?page={page}',
  returns<{ teachers: Page<SchoolTeacher> }>,
);
export const getOrganisationStudents = get(
  'organisation/{organisationId}/students?page={page}',
  returns<{ students: Page<SchoolStudent> }>,
);
export const getPendingMembershipList = get(
  'organisation/{organisationId}/memberships/pending',
  returns<{ pendingProfiles: MembershipProfile[] }>,
);
export const getBlacklistedMembershipList = get(
  'organisation/{organisationId}/memberships/blacklist',
  returns<{ blacklistedProfiles: MembershipProfile[] }>,
);

type Membership = { organisationId: number; organisationMembershipId: number };
const membership = ({ organisationId, organisationMembershipId }: Membership) => ({
  oid: organisationId,
  omid: organisationMembershipId,
});
export const approvePendingMembership = post(
  'organisation-membership/{organisationMembershipId}/approve',
  membership,
  returns<unknown>,
);
export const declineMembership = post(
  'organisation-membership/{organisationMembershipId}/decline',
  membership,
  returns<unknown>,
);
export const deleteMembership = post(
  'organisation-membership/{organisationMembershipId}/delete',
  membership,
  returns<unknown>,
);
export const blacklistMembership = post(
  'organisation-membership/blacklist',
  ({
    organisationId,
    learnProfileId,
    teachProfileId,
  }: {
    organisationId: number;
    learnProfileId?: number | null;
    teachProfileId?: number | null;
  }) => ({ oid: organisationId, lpid: learnProfileId, tpid: teachProfileId }),
  returns<unknown>,
);
export const joinSchool = post('organisation/{organisationId}/join', null, returns<unknown>);
export const searchStudentBySearchTerm = getBy(
  'organisation-search?searchTerm={searchTerm}&orgId={orgId}',
  ({ page = 1 }: { page?: number }) => ({ page }),
  returns<{ students: Page<Omit<MyStudent, 'id'>> & { total: number } }>,
);
export const getOrgTeacherListForAdmin = get(
  'admin/organisation/{organisationId}/teachers?page={page}&search={searchTerm}',
  returns<{ teachers: Page<FeeCategoryTeacher> }>,
);

/** An answer can also say that nothing was done. */
type Done = { success?: boolean };

type FeeCategoryFields = Pick<
  EditedFeeCategory,
  'price' | 'currencyCode' | 'profitPercentage' | 'label' | 'isDefault' | 'canTeacherChangePrice' | 'teachProfileIds'
> & { organisationId: number | null };

export const getSchoolFeeCategories = get(
  'org-fee-categories?oid={orgId}',
  returns<{ orgFeeCategories: FeeCategory[] }>,
);
export const getSchoolFeeCategory = get(
  'org-fee-category/{orgFeeCategoryId}?oid={orgId}',
  returns<{ orgFeeCategory: EditedFeeCategory & { price: number; teacherPrice: number } }>,
);
export const createSchoolFeeCategory = post(
  'org-fee-category',
  ({
    organisationId,
    price,
    currencyCode,
    profitPercentage,
    label,
    isDefault,
    canTeacherChangePrice,
    teachProfileIds,
  }: FeeCategoryFields) => ({
    oid: organisationId,
    price,
    currency: currencyCode,
    ppercent: profitPercentage,
    label,
    isDefault,
    canChange: canTeacherChangePrice,
    tpids: teachProfileIds,
  }),
  returns<Done>,
);
export const updateSchoolFeeCategory = post(
  'org-fee-category/{orgFeeCategoryId}',
  only<FeeCategoryFields & { orgFeeCategoryId: number }>({
    organisationId: true,
    orgFeeCategoryId: true,
    price: true,
    profitPercentage: true,
    label: true,
    isDefault: true,
    canTeacherChangePrice: true,
    teachProfileIds: true,
    currencyCode: true,
  }),
  returns<Done>,
);
/** Where any answer means that it is done, unless it denies that. */
const unlessDenied = (answer: unknown) => ({ success: (answer as Done | null)?.success !== false });
export const deleteSchoolFeeCategory = post('org-fee-category/{orgFeeCategoryId}/delete', null, unlessDenied);
export const setSchoolFeeCategoryAsDefault = post('org-fee-category/{orgFeeCategoryId}/default', null, unlessDenied);
export const getOrgFeeCategorySettings = get(
  'settings/org-fee-category?oid={organisationId}',
  returns<{ settings: FeeCategorySettings }>,
);
