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
