import type { FoundSchool } from '@/api/findTeacher';
import { isTeaching, subjectsOf } from './profiles';
import type { Person } from './people';
import type { World } from './world';

export type School = {
  id: number;
  oidHashed: string;
  name: string;
  description: string;
  avatarUrl: string;
  administratorId: number;
  memberIds: number[];
  /** What all its teachers charge for so many minutes. */
  rate?: { cents: number; minutes: number };
};

const school = (id: number, oidHashed: string, name: string, description: string, rate?: School['rate']): School => ({
  rate,
  id,
  oidHashed,
  name,
  description,
  avatarUrl: `/drawings/school-${encodeURIComponent(name)}`,
  administratorId: 0,
  memberIds: [],
});

// prettier-ignore
export const startingSchools = (): School[] => [
  school(1, 'southbnk', 'Southbank School of Music', 'A small school by the river in Melbourne. We teach strings, piano and voice, and our students play together every Friday evening.'),
  school(2, 'pujiang0', '浦江音乐学校', '位于上海黄浦江畔的音乐学校，提供钢琴、古筝、二胡等课程，并组织学生定期演出。'),
  school(3, 'harbour0', 'Harbour Academy', 'Music, languages and school subjects for children and adults, in Hong Kong and online.', { cents: 4000, minutes: 30 }),
];

export const schoolOf = (world: World, { record }: Person) =>
  world.schools.find(({ memberIds }) => memberIds.includes(record.id)) ?? null;

/** A school as a search shows it. */
export function foundSchool(world: World, { id, name, avatarUrl, administratorId, memberIds }: School, user: Person) {
  const teachers = memberIds.map(member => world.personById(member)!).filter(isTeaching);
  const isAdministrator = administratorId === user.record.id;
  const pictures = teachers.flatMap(teacher => subjectsOf(teacher, 'en').map(({ imgUrl = null }) => imgUrl));
  return {
    id,
    organisation_status_id: 1,
    name,
    avatar_url: avatarUrl,
    active_teach_profiles_count: teachers.length,
    subjects: [...new Set(pictures)].slice(0, 6),
    organisation_memberships: memberIds.includes(user.record.id)
      ? [{ membership_status_id: 1, org_membership_type_id: isAdministrator ? 2 : 1 }]
      : [],
  } satisfies FoundSchool;
}
