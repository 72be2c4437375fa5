import type { LessonReview } from '@/api/lesson';
import type { Endorsement, Review, Writer } from '@/api/profile';
import { notify, type When } from './notices';
import { isTeaching } from './profiles';
import { learnIdOf, nameOf, type Person } from './people';
import { timestamp } from './times';
import type { World } from './world';

/** An endorsement needs no call and can be rewritten. What a student or a teacher thinks of a lesson is public, how the call was isn't. */
type Kind = 'endorsement' | 'student' | 'teacher' | 'meet' | 'callQuality';
const isReview = ({ kind }: Opinion) => kind !== 'endorsement' && kind !== 'callQuality';

/** What somebody wrote about the person who holds it. */
export type Opinion = {
  id: number;
  kind: Kind;
  fromId: number;
  rating: number;
  comment: string;
  date: string;
  isAnonymous: boolean;
  /** The lesson that a review is about. */
  callId?: number;
};

export const MAX_COMMENT = 300;

export function ratingsOf({ profile }: Person) {
  const ratings = profile.opinions.filter(isReview).map(({ rating }) => rating);
  return { total: ratings.reduce((sum, rating) => sum + rating, 0), count: ratings.length };
}

type NewOpinion = Pick<Opinion, 'rating' | 'comment'> & Partial<Opinion>;

/** Keeps an opinion, without a word to anybody. An endorsement takes the place of an earlier one by the same person. */
export function keepOpinion(world: World, to: Person, from: Person, { kind = 'endorsement', ...more }: NewOpinion) {
  const { opinions } = to.profile;
  const known = opinions.find(
    each =>
      each.kind === kind && each.fromId === from.record.id && (kind === 'endorsement' || each.callId === more.callId),
  );
  const opinion: Opinion = {
    id: known?.id ?? world.newId(),
    kind,
    fromId: from.record.id,
    date: timestamp(),
    isAnonymous: known?.isAnonymous ?? false,
    ...more,
  };
  if (known) Object.assign(known, opinion);
  else opinions.push(opinion);
  const { total, count } = ratingsOf(to);
  if (count) to.record.averageRating = (total / count).toFixed(1);
  return opinion;
}

export function endorse(world: World, to: Person, from: Person, opinion: NewOpinion, when: When = {}) {
  const { id } = keepOpinion(world, to, from, { ...opinion, date: when.date ?? timestamp() });
  const name = nameOf(from);
  notify(
    world,
    to,
    'endorsement',
    [`${name} wrote an endorsement for you.`, `${name} 为您写了推荐评价。`, `${name} 為您寫了推薦評價。`],
    { ...when, from, endorsement_id: id },
  );
}

/** Somebody rates a lesson or a meet. Who stays anonymous isn't named to the other one either. */
export function review(world: World, to: Person, from: Person, opinion: NewOpinion, when: When = {}) {
  const kept = keepOpinion(world, to, from, {
    kind: isTeaching(from) ? 'teacher' : 'student',
    ...opinion,
    date: when.date ?? timestamp(),
  });
  const [en, simplified, traditional] = kept.isAnonymous ? ['Somebody', '有人', '有人'] : Array(3).fill(nameOf(from));
  notify(
    world,
    to,
    'review',
    [`${en} has rated your lesson.`, `${simplified}评价了您的课程。`, `${traditional}評價了您的課程。`],
    { ...when, ...(!kept.isAnonymous && { from }) },
  );
  return kept;
}

const newest = (one: Opinion, other: Opinion) => other.date.localeCompare(one.date) || other.id - one.id;

type Held = { opinion: Opinion; to: Person };
const heldBy = (to: Person, isWanted: (opinion: Opinion, to: Person) => boolean): Held[] =>
  to.profile.opinions.filter(opinion => isWanted(opinion, to)).map(opinion => ({ opinion, to }));

export const findOpinion = (world: World, isWanted: (opinion: Opinion, to: Person) => boolean) =>
  world.people.flatMap(person => heldBy(person, isWanted)).at(0)?.opinion;

const named = (person: Person): Writer => {
  const { avatarUrl = null, firstName, lastName, teachId } = person.record;
  return { avatarUrl, firstName, lastName, teachId, learnId: learnIdOf(person) };
};

const endorsementOf = (world: World, { opinion, to }: Held): Endorsement => ({
  id: opinion.id,
  rating: opinion.rating,
  comment: opinion.comment,
  updatedAt: opinion.date,
  anonymous: opinion.isAnonymous,
  from_user_id: opinion.fromId,
  to_user_id: to.record.id,
  from_user: named(world.personById(opinion.fromId)!),
  to_user: named(to),
});

/** The endorsements that a person has, or has written. */
export const endorsementsOf = (world: World, person: Person, { isWriter = false } = {}) =>
  (isWriter ? world.people : [person])
    .flatMap(to =>
      heldBy(to, ({ kind, fromId }) => kind === 'endorsement' && (!isWriter || fromId === person.record.id)),
    )
    .sort((one, other) => newest(one.opinion, other.opinion))
    .map(held => endorsementOf(world, held));

export const reviewsOf = (world: World, person: Person): Review[] =>
  person.profile.opinions
    .filter(isReview)
    .sort(newest)
    .map(({ id, kind, fromId, rating, comment, date, isAnonymous }) => {
      const writer = named(world.personById(fromId)!);
      return {
        id,
        [`${kind}_review_id`]: id,
        type: kind,
        rating,
        review_text: comment,
        updated_at: date,
        anonymous: isAnonymous,
        avatarUrl: writer.avatarUrl,
        first_name: writer.firstName,
        last_name: writer.lastName,
        teach_profile_id: writer.teachId ?? null,
        learn_profile_id: writer.learnId ?? null,
      };
    });

export const lessonReviewOf = ({ rating, comment, isAnonymous }: Opinion): LessonReview => ({
  rating,
  review_text: comment,
  anonymous: Number(isAnonymous),
});

/** What one person of a lesson or meet wrote of another about it, or of its quality. */
export const opinionOn = (to: Person, from: Person, callId: number, isOfQuality = false) =>
  to.profile.opinions.find(
    opinion =>
      opinion.callId === callId &&
      opinion.fromId === from.record.id &&
      (opinion.kind === 'callQuality') === isOfQuality,
  );

export function lessonReview(...about: Parameters<typeof opinionOn>) {
  const found = opinionOn(...about);
  return found ? lessonReviewOf(found) : null;
}
