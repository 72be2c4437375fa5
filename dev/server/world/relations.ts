import type { STRING } from '@/constants/values';
import { teacherIdOf, type Person } from './people';
import type { World } from './world';

/** A student has added a teacher or was added by one, or has only looked at the teacher: "explore". */
export type Relation = {
  teacherId: number;
  studentId: number;
  type: (typeof STRING.TEACHER_STUDENT_RELATIONSHIP_TYPE)[keyof typeof STRING.TEACHER_STUDENT_RELATIONSHIP_TYPE];
};

export const addFavourite = ({ profile }: Person, { record: { id } }: Person) => {
  profile.favouriteIds = [...new Set([...profile.favouriteIds, id])];
};

const pairOf = (one: Person, other: Person) => (one.record.teachId ? [one, other] : [other, one]);

const isOfPair =
  (teacher: Person, student: Person) =>
  ({ teacherId, studentId }: Relation) =>
    teacherId === teacher.record.id && studentId === student.record.id;

export function addRelation(world: World, one: Person, other: Person, type: Relation['type'] = 'private') {
  const [teacher, student] = pairOf(one, other);
  const known = world.relations.find(isOfPair(teacher, student));
  if (!known) world.relations.push({ teacherId: teacher.record.id, studentId: student.record.id, type });
  else if (type !== 'explore') known.type = type;
}

export function removeRelation(world: World, one: Person, other: Person) {
  const [teacher, student] = pairOf(one, other);
  world.relations = world.relations.filter(relation => !isOfPair(teacher, student)(relation));
  if (student.record.privateStudioId === teacherIdOf(teacher)) student.record.privateStudioId = null;
}

/** Whether one is in the other's list of teachers or students. */
export function isAdded(world: World, one: Person, other: Person) {
  const [teacher, student] = pairOf(one, other);
  return (
    student.record.privateStudioId === teacherIdOf(teacher) ||
    world.relations.some(relation => relation.type !== 'explore' && isOfPair(teacher, student)(relation))
  );
}

/** The lessons and meets that one has had with the other, or will have. */
export function callsBetween(world: World, one: Person, other: Person) {
  const [teacher, student] = pairOf(one, other);
  return world.calls.filter(
    ({ hostId, seats }) => hostId === teacher.record.id && seats.some(({ personId }) => personId === student.record.id),
  );
}

/** Whether two may write to each other. */
export const knowEachOther = (world: World, one: Person, other: Person) =>
  Boolean(one.record.teachId) !== Boolean(other.record.teachId) &&
  (isAdded(world, one, other) || callsBetween(world, one, other).length > 0);

export const acquaintancesOf = (world: World, person: Person) =>
  world.people.filter(other => knowEachOther(world, person, other));
