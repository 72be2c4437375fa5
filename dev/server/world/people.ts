import type { UserRecord } from '@/api/user';
import { STRING } from '@/constants/values';

const { ROLE } = STRING;

export type Person = {
  record: UserRecord;
  password: string;
  /** The staff account that this person may switch to, and where a switched session came from. */
  staffId?: number;
};

/** The people of a fresh world. The first of each role is named in README. */
export const startingPeople = (): Person[] => [
  student(1, 'Mia', 'Chen', 'student@example.com', { city: '3000', dob: '2009-03-14' }),
  teacher(2, 'Daniel', 'Okafor', 'teacher@example.com', { dob: '1986-08-02' }),
  { ...person(3, 'Grace', 'Lim', 'admin@example.com'), record: { ...person(3, 'Grace', 'Lim', 'admin@example.com').record, vmxRole: [ROLE.ADMIN] } },
  { ...person(4, 'Tom', 'Reyes', 'support@example.com'), record: { ...person(4, 'Tom', 'Reyes', 'support@example.com').record, vmxRole: [ROLE.SUPPORT] } },
  student(5, '小雨', '王', 'xiaoyu@example.com', { countryId: 'CN', country: 'China', dob: '2014-11-20' }),
  student(6, 'Noah', 'Williams', 'noah@example.com', { dob: '2012-05-09' }),
  student(7, 'Ava', 'Nguyen', 'ava@example.com', { dob: '2011-01-28' }),
  { ...person(8, 'Sam', 'Taylor', 'new@example.com'), record: { ...person(8, 'Sam', 'Taylor', 'new@example.com').record, vmxRole: [ROLE.STUDENT], basic: 1, avatarUrl: null, mobile: '0400 000 008' } },
];

const portrait = (name: string) => `/drawings/portrait-${encodeURIComponent(name)}`;

function person(id: number, firstName: string, lastName: string, email: string, more: Partial<UserRecord> = {}): Person {
  return {
    password: 'music123',
    record: {
      id, firstName, lastName, email, verified: 1, basic: 0,
      createdAt: { date: `2025-0${(id % 8) + 1}-11 09:30:00.000000` },
      avatarUrl: portrait(firstName), gender: 'other', mobile: `0400 000 00${id}`,
      countryId: 'AU', country: 'Australia', provinceId: 'VIC', state: 'Victoria',
      lumarisProfileId: 100 + id, pidHashed: `p${String(id).padStart(7, '0')}`, userLevel: { level: id % 9 }, averageRating: '0', subscribed: true,
      ...more,
    },
  };
}

const student = (id: number, firstName: string, lastName: string, email: string, more: Partial<UserRecord>) =>
  person(id, firstName, lastName, email, { vmxRole: [ROLE.STUDENT], ...more });

const teacher = (id: number, firstName: string, lastName: string, email: string, more: Partial<UserRecord>) =>
  person(id, firstName, lastName, email, {
    vmxRole: [ROLE.TEACHER], teachId: 200 + id, profileStatusId: 1, averageRating: '4.8', userLevel: { level: 7 },
    qualification: 'Bachelor of Music (Piano)', teachLocation: 'Home', abn: '51824753556', gst: false, privateStudioId: `T${1000 + id}`,
    referenceRate: 60, experience: 12, ...more,
  });
