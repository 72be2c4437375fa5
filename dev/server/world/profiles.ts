/*
 * Turns a person's stored record and profile into the shapes that the API sends: subjects,
 * answers, search results, acquaintances and whole public profiles. The profile keeps option ids,
 * and the functions look these up and put the names into the asked language on the way out, so no
 * translation is stored. Prices go through rateOf, which ends in the viewer's currency. What a
 * viewer may do with a profile follows from the roles of the two people and from how they are
 * related.
 */
import type { MyStudent, MyTeacher } from '@/api/lesson';
import type { FoundTeacher } from '@/api/findTeacher';
import type { OtherProfile } from '@/api/profile';
import type { ProfileAnswer, TeachingSubject, UserRecord } from '@/api/user';
import { featuredArticlesOf } from './articles';
import { openOffersOf } from './offers';
import { administratorOf, roomFor, roomWith } from './chats';
import {
  chosenFrom,
  groupOf,
  LANGUAGES_SPOKEN,
  profileOption,
  questions,
  regions,
  subjects,
  type Option,
} from './options';
import { ratingsOf, type Opinion } from './opinions';
import { isStaff, type Person } from './people';
import { placeNames } from './places';
import { callsBetween, isAdded, knowEachOther } from './relations';
import { schoolOf } from './schools';
import { schoolRateOf } from './terms';
import { inLang, type Lang } from './texts';
import { exchangeRate } from './wallets';
import { introVideoOf, type Work } from './works';
import type { World } from './world';

/**
 * The levels are looked up among those of the subject's group, so levelIds mean something only
 * together with subjectId.
 */
export type TaughtSubject = { subjectId: number; regionIds: number[]; levelIds: number[]; focus: string };

/** What a public profile tells beyond the user's record. */
export type Profile = {
  /** The options that were chosen for each question. */
  answers: { [questionId: number]: number[] };
  subjects: TaughtSubject[];
  works: Work[];
  introVideoId?: number;
  /** What others wrote about the person. */
  opinions: Opinion[];
  /** User ids of the teachers that the person likes. */
  favouriteIds: number[];
};
/**
 * A function and not a shared constant: each person gets fresh arrays and a fresh answers object,
 * so a change in place can't show up in somebody else's profile.
 */
export const newProfile = (): Profile => ({ answers: {}, subjects: [], works: [], opinions: [], favouriteIds: [] });

/**
 * Rests on teachId alone. Code that asserts teachId with "!" relies on this having been true for
 * the person.
 */
export const isTeaching = ({ record }: Person) => Boolean(record.teachId);

/** Names a subject of one teacher in every change of it. */
export const subjectProfileId = ({ record }: Person, subjectId: number) => record.id * 100 + subjectId;

/**
 * A subject id for which chosenFrom finds nothing drops out through flatMap and leaves no gap. The
 * subjectProfileId of subject 3 for user 12 is 1203; it stays unique only while subject ids are
 * below 100, because subject 103 of user 12 would give 1303, the same as subject 3 of user 13.
 */
export const subjectsOf = (person: Person, lang: Lang): TeachingSubject[] =>
  person.profile.subjects.flatMap(({ subjectId, regionIds, levelIds, focus }) =>
    chosenFrom(subjects, [subjectId]).map(subject => ({
      ...profileOption(lang, subject),
      subjectProfileId: subjectProfileId(person, subjectId),
      region: chosenFrom(regions, regionIds).map(region => profileOption(lang, region)),
      level: chosenFrom(groupOf(subjectId).levels, levelIds).map(level => profileOption(lang, level)),
      areaOfFocus: focus,
    })),
  );

/**
 * A learner gets all questions, a teacher only those marked isForTeachers. The user's own record
 * and the public profile both choose through here, so they show the same questions in the same
 * order.
 */
const questionsFor = (person: Person) => questions.filter(({ isForTeachers }) => isForTeachers || !isTeaching(person));

/**
 * A missing picture becomes null, because JSON would leave out an undefined field.
 */
export const answerOption = (lang: Lang, { name, picture }: Option) => ({
  answer: inLang(lang, name),
  imgUrl: picture ?? null,
});

/**
 * A question without an answer stays in the list; chosenFrom then gets undefined in place of ids.
 */
export const answersOf = (person: Person, lang: Lang): ProfileAnswer[] =>
  questionsFor(person).map(({ id, title, options }) => ({
    id,
    teach_question: inLang(lang, title),
    answer: chosenFrom(options, person.profile.answers[id]).map(option => answerOption(lang, option)),
  }));

/** What the user's record tells of the public profile. */
export const profileFields = (person: Person, lang: Lang): Partial<UserRecord> => ({
  profileAnswers: answersOf(person, lang),
  introVideo: introVideoOf(person),
  ...(isTeaching(person) && { subjects: subjectsOf(person, lang) }),
});

/** A teacher's hourly rate in the currency of who asks. */
export function rateOf(world: World, teacher: Person, viewer: Person) {
  // A rate set through a school goes before the teacher's own referenceRate.
  const school = schoolRateOf(world, teacher);
  // Brings the school's price to a full hour: 90 paid for 45 minutes is 90 / 45 * 60 = 120. With
  // neither a school rate nor a reference rate the result is 0, which the search treats as having
  // no price.
  const rate = school ? (Number(school.paid) / school.minutes) * 60 : (teacher.record.referenceRate ?? 0);
  // Rounds once, after the conversion: 25 at an exchange rate of 0.15 is 3.75 and shows as 4.
  return Math.round(rate * exchangeRate(world, teacher.wallet.currency, viewer.wallet.currency));
}

/**
 * Expects somebody who teaches, since teachId is asserted and not checked.
 */
export const foundTeacher = (teacher: Person, lang: Lang): FoundTeacher => {
  const { teachId, firstName, lastName, avatarUrl = null, userLevel, profileStatusId, averageRating } = teacher.record;
  // The language names come from the options of questions[0], but the ids from
  // answers[LANGUAGES_SPOKEN], so the question about languages has to stay first in the list.
  // Subjects without a picture are left out.
  return {
    id: teachId!,
    firstname: firstName,
    lastname: lastName,
    avatarURL: avatarUrl,
    user_level_id: userLevel?.level ?? 0,
    profile_status_id: profileStatusId ?? 0,
    languages: chosenFrom(questions[0].options, teacher.profile.answers[LANGUAGES_SPOKEN]).map(({ name }) =>
      inLang(lang, name),
    ),
    subjects: subjectsOf(teacher, lang).flatMap(({ imgUrl }) => imgUrl ?? []),
    average_rating: averageRating ?? '0.0',
    featuredArticles: featuredArticlesOf(teacher),
  };
};

/** A teacher or student as the lists of acquaintances show one. */
export function acquaintance(world: World, person: Person, viewer: Person): MyTeacher & MyStudent {
  const { firstName, lastName, avatarUrl = null, userLevel, teachId, lumarisProfileId } = person.record;
  // One shape serves both roles, so the id that a person lacks becomes 0. The lesson count takes
  // in calls still to come, and callsBetween itself works out which of the two is the teacher.
  return {
    id: lumarisProfileId ?? 0,
    teach_profile_id: teachId ?? 0,
    learn_profile_id: lumarisProfileId ?? 0,
    profileFirstName: firstName,
    profileLastName: lastName,
    profileAvatarUrl: avatarUrl,
    userLevel: userLevel?.level ?? 0,
    lessonCount: callsBetween(world, viewer, person).length,
  };
}

/** A public profile, and what the viewer may do with it. */
export function otherProfile(world: World, person: Person, viewer: Person, lang: Lang): OtherProfile {
  const { record, profile } = person;
  const isTeacher = isTeaching(person);
  // True for a teacher and a learner, whichever of them is looking. Staff, two people of the same
  // role and somebody on their own profile are no pair.
  const isPair = !isStaff(viewer) && isTeaching(viewer) !== isTeacher;
  const canChat = isStaff(viewer) || knowEachOther(world, viewer, person);
  const ratings = ratingsOf(person);
  const school = schoolOf(world, person);
  // Whoever may not write to this person is led to the administrator's room instead.
  const partner = canChat ? person : administratorOf(world);
  // No chat room is looked up on one's own profile or when the partner would be the viewer; cr is
  // null then. The last fields depend on the role of the person shown, not on that of the viewer.
  return {
    role: isTeacher ? 'teacher' : 'learner',
    user: {
      ...placeNames(record, lang),
      id: record.id,
      firstName: record.firstName,
      lastName: record.lastName,
      avatarUrl: record.avatarUrl ?? null,
      level: record.userLevel?.level ?? 0,
      pidHashed: record.pidHashed!,
      qualification: record.qualification,
      dob: record.dob,
      introVideo: introVideoOf(person),
    },
    lumarisRoleProfile: {
      id: (isTeacher ? record.teachId : record.lumarisProfileId)!,
      user_id: record.id,
      profile_status_id: record.profileStatusId ?? 0,
      average_rating: record.averageRating ?? '0.0',
      total_rating: ratings.total,
      rating_count: ratings.count,
      experience: record.experience,
      description: record.description ?? null,
      focus: record.focus,
      price: { profileDisplayAmountPerHour: rateOf(world, person, viewer) },
    },
    answers: questionsFor(person).map(({ id, title, options }) => ({
      id,
      teach_question: inLang(lang, title),
      answer: chosenFrom(options, profile.answers[id]).map(({ id: optionId, name, picture = null }) => ({
        id: optionId,
        answer: inLang(lang, name),
        name: inLang(lang, name),
        avatarUrl: picture,
      })),
    })),
    organisation: school && { avatarUrl: school.avatarUrl, name: school.name, description: school.description },
    canChat,
    cr: viewer === person || partner === viewer ? null : roomFor(world, roomWith(world, viewer, partner), viewer, lang),
    isAddedTeacherStudent: isPair && isAdded(world, viewer, person),
    shouldShowAddTeacherStudentButton: isPair,
    ...(isTeacher
      ? {
          subjects: subjectsOf(person, lang),
          recommendations: [],
          experience: record.experience,
          favourite: viewer.profile.favouriteIds.includes(record.id),
          hasLesson: openOffersOf(world, person).length > 0,
        }
      : { canCreateLessonForUser: isPair && canChat }),
  };
}
