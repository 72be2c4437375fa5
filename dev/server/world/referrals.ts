import type { Person } from './people';
import type { World } from './world';

/** "MIA0001"; somebody whose name isn't written in Latin letters has a code that starts with the platform's. */
export const referralCodeOf = ({ record }: Person) =>
  `${
    record.firstName
      .replace(/[^a-z]/gi, '')
      .slice(0, 6)
      .toUpperCase() || 'LUMARIS'
  }${String(record.id).padStart(4, '0')}`;

export const personByReferralCode = (world: World, code: string) =>
  world.people.find(person => referralCodeOf(person) === code.trim().toUpperCase());

/** What the link ends with by which a person refers others to a teacher. */
export const referralTo = ({ record: teacher }: Person, { record: referrer }: Person) =>
  `${teacher.pidHashed}-${referrer.pidHashed}`;

export const personByReferral = (world: World, id: string) =>
  world.people.find(({ record }) => record.teachId && record.pidHashed === id.split('-')[0]);
