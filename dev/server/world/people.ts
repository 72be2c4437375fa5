import type { JitsiSettings } from '@/api/lessonSession';
import type { UserRecord } from '@/api/user';
import { STRING } from '@/constants/values';
import { formatName } from '@/utils/people/names';
import { holdsRole } from '@/utils/people/roles';
import type { Notice } from './notices';
import { placeNames } from './places';
import { newProfile, profileFields, type Profile } from './profiles';
import { teachLocations } from './reference';
import type { Lang } from './texts';
import { bornYearsAgo, daysAgo } from './times';
import { newWallet, type Wallet } from './wallets';
import type { World } from './world';

const { ROLE } = STRING;

export type Person = {
  record: UserRecord;
  /** Empty for an account that was made by a social sign-in. */
  password: string;
  /** The tokens of the social services that sign this person in. */
  socialTokens: string[];
  /** The staff account of the same person. */
  staffId?: number;
  /** Whose referral code this person has used. */
  referrerId?: number;
  wallet: Wallet;
  notices: Notice[];
  lastSeenNotificationAt: string | null;
  hasSignedIn: boolean;
  lastSignInAt: string | null;
  profile: Profile;
  /** How this person sounds in calls. */
  sound: JitsiSettings;
};

/** The record as the server sends it, with the names of places in the user's language. */
export function recordOf(person: Person, lang: Lang): UserRecord {
  const { record, password } = person;
  return {
    ...record,
    ...profileFields(person, lang),
    ...placeNames(record, lang),
    noPassword: !password,
    teachLocations: teachLocations(lang),
    vmxRole: [record.vmxRole ?? []].flat(),
  };
}

export function newPerson(
  id: number,
  {
    email,
    password = '',
    firstName,
    lastName,
    ...more
  }: Partial<UserRecord> & { email: string; password?: string; firstName: string; lastName: string },
): Person {
  return {
    password,
    socialTokens: [],
    hasSignedIn: false,
    lastSignInAt: null,
    profile: newProfile(),
    sound: {},
    notices: [],
    lastSeenNotificationAt: null,
    wallet: newWallet(id, more.countryId),
    record: {
      id,
      email,
      firstName,
      lastName,
      vmxRole: [ROLE.STUDENT],
      verified: 1,
      basic: 0,
      createdAt: { date: `${daysAgo(0)}.000000` },
      avatarUrl: null,
      gender: null,
      dob: null,
      mobile: null,
      landLine: null,
      countryId: null,
      provinceId: null,
      cityId: null,
      privateStudioId: null,
      subscribed: false,
      hasFilledReferralCode: false,
      referralEnabled: true,
      lumarisProfileId: 100 + id,
      pidHashed: `p${String(id).padStart(7, '0')}`,
      userLevel: { level: 1 },
      averageRating: '0',
      descriptionMax: 500,
      ...more,
    },
  };
}

/** A teacher's public profile is the teaching one. */
export const teaching = (id: number) => ({ teachId: 200 + id, lumarisProfileId: 200 + id });

/** A new teaching profile awaits the approval of the platform. */
export const startTeaching = ({ record }: Person) =>
  Object.assign(record, { vmxRole: [ROLE.TEACHER], ...teaching(record.id), profileStatusId: 0 });

export const nameOf = ({ record }: Person) => formatName(record.firstName, record.lastName);

/** Neither a teacher nor a student. */
export const isStaff = ({ record }: Person) =>
  !holdsRole(record.vmxRole, ROLE.TEACHER) && !holdsRole(record.vmxRole, ROLE.STUDENT);

/** Whether others can see a profile. */
export const isPublic = (person: Person) => !isStaff(person) && Number(person.record.basic) !== 1;

/** By what others find the profile of somebody who doesn't teach. */
export const learnIdOf = (person: Person) =>
  isPublic(person) && !person.record.teachId ? person.record.lumarisProfileId : null;

/** What students type to be in a teacher's list. */
export const teacherIdOf = ({ record }: Person) => `T${String(record.id).padStart(5, '0')}`;

/** A teacher's students are those who have typed the teacher's id. */
export const studentsOf = (world: World, teacher: Person) =>
  world.people.filter(({ record }) => record.privateStudioId === teacherIdOf(teacher));

/** A person of the fresh world, who has used the platform for a while. */
export const known = (
  id: number,
  name: string,
  email: string,
  { gender = 'female', ...more }: Partial<UserRecord>,
): Person => {
  const [firstName, ...rest] = name.split(' ');
  return {
    ...newPerson(id, {
      email,
      password: 'music123',
      firstName,
      lastName: rest.join(' '),
      createdAt: { date: `${daysAgo(400 - id * 9)}.000000` },
      avatarUrl: `/drawings/portrait-${gender}-${encodeURIComponent(name)}`,
      gender,
      mobile: `0491 570 0${String(id).padStart(2, '0')}`,
      countryId: 'AU',
      provinceId: 'VIC',
      subscribed: true,
      userLevel: { level: (id % 9) + 1 },
      ...more,
    }),
    hasSignedIn: true,
    lastSignInAt: daysAgo(id / 5),
    lastSeenNotificationAt: daysAgo(2),
  };
};

const teacher = (id: number, name: string, email: string, more: Partial<UserRecord>) =>
  known(id, name, email, {
    vmxRole: [ROLE.TEACHER],
    ...teaching(id),
    profileStatusId: 1,
    averageRating: '4.8',
    dob: bornYearsAgo(38),
    userLevel: { level: 11 },
    qualification: 'Bachelor of Music (Piano)',
    teachLocation: 'Studio',
    abn: '51824753556',
    gst: false,
    referenceRate: 60,
    experience: 12,
    ...more,
  });

const daniel = 'T00002';

// prettier-ignore
const others = [
  'Sophie Anderson', 'Ethan Wang', 'Amelia Rossi', 'Jack Campbell', 'Chloe Tran', 'Lucas Evans', 'Isla Murphy', 'Ryan Patel', 'Hannah Schmidt', 'Adam Kowalski',
  'Layla Haddad', 'Oscar Lindgren', 'Emily Zhang', 'Samuel Adeyemi',
];

/** The people of a fresh world. README names the first four. */
// prettier-ignore
export const startingPeople = (): Person[] => [
  known(1, 'Mia Chen', 'student@example.com', { dob: bornYearsAgo(16), privateStudioId: daniel }),
  teacher(2, 'Daniel Okafor', 'teacher@example.com', { gender: 'male', experience: 14 }),
  known(3, 'Grace Lim', 'admin@example.com', { vmxRole: [ROLE.ADMIN] }),
  known(4, 'Tom Reyes', 'support@example.com', { vmxRole: [ROLE.SUPPORT], gender: 'male' }),
  known(5, '小雨 王', 'xiaoyu@example.com', { dob: bornYearsAgo(11), countryId: 'CN', provinceId: '310000000000', cityId: 'ShiXiaQu', privateStudioId: daniel }),
  known(6, 'Noah Williams', 'noah@example.com', { dob: bornYearsAgo(13), gender: 'male', provinceId: 'NSW', privateStudioId: daniel }),
  known(7, 'Ava Nguyen', 'ava@example.com', { dob: bornYearsAgo(15), privateStudioId: daniel }),
  known(8, 'Maximiliana Konstantinopolou-Featherstonehaugh', 'maxi@example.com', { dob: bornYearsAgo(9), avatarUrl: null, privateStudioId: daniel }),
  // A quick registration whose profile is to be completed.
  newPerson(9, { email: 'new@example.com', password: 'music123', firstName: 'Sam', lastName: 'Taylor', basic: 1, mobile: '0491 570 009' }),
  newPerson(10, { email: 'unverified@example.com', password: 'music123', firstName: 'Ella', lastName: 'Brown', verified: 0 }),
  teacher(11, 'Hugo Martin', 'awaiting@example.com', { gender: 'male', verified: 2, profileStatusId: 0, averageRating: '0', referenceRate: 0 }),
  // The ordinary accounts of the staff.
  { ...teacher(12, 'Grace Lim', 'grace@example.com', { vmxRole: [ROLE.TEACHER, ROLE.ADMIN] }), staffId: 3 },
  { ...known(13, 'Tom Reyes', 'tom@example.com', { vmxRole: [ROLE.STUDENT, ROLE.SUPPORT], gender: 'male', dob: bornYearsAgo(34) }), staffId: 4 },
  ...others.map((name, place) => known(14 + place, name, `${name.split(' ')[0].toLowerCase()}@example.com`, {
    dob: bornYearsAgo(7 + place), gender: place % 2 ? 'male' : 'female', privateStudioId: place < 4 ? daniel : null, ...(place % 3 === 2 && { avatarUrl: null }),
  })),
];
