/*
 * Answers for everything around a person's profile: viewing it, editing texts, rates, subjects and
 * answers, listing works, and keeping reviews, endorsements, favourites and the ties between
 * teachers and students. Handlers change the user's record and profile objects directly, so later
 * requests see the change at once. Input is checked before it is stored, and refuse ends a request
 * with a status. Lookups mix several ids, namely the account id, teachId, lumarisProfileId and a
 * hashed id, so check which one a call carries before reusing a helper.
 */
import * as api from '@/api';
import type { AnswerOption, ProfileOption } from '@/api/user';
import { STRING } from '@/constants/values';
import { holdsRole } from '@/utils/people/roles';
import { answer, refuse, type Request } from '../answer';
import {
  endorse,
  endorsementsOf,
  findOpinion,
  keepOpinion,
  lessonReviewOf,
  MAX_COMMENT,
  review,
  reviewsOf,
} from '../world/opinions';
import { groupOf, profileOption, questions, regions, subjectGroups, subjects, type Option } from '../world/options';
import { pageOf } from '../world/pages';
import { isPublic, isStaff, type Person } from '../world/people';
import {
  acquaintance,
  answerOption,
  answersOf,
  foundTeacher,
  isTeaching,
  otherProfile,
  subjectProfileId,
  subjectsOf,
} from '../world/profiles';
import { personByReferral } from '../world/referrals';
import { acquaintancesOf, addFavourite, addRelation, isAdded, removeRelation } from '../world/relations';
import { isNamed } from '../world/search';
import { inLang, type Lang } from '../world/texts';
import { contactOf } from '../world/terms';
import { rateFor } from '../world/wallets';
import { achievementFor, likesOf, worksOf } from '../world/works';

/**
 * Photos are left out of both totals: likes are summed over videos alone, and a person without
 * videos gets 0 and 0.
 */
const figuresOf = (person: Person) => {
  const videos = worksOf(person, 'video');
  return { totalVideos: videos.length, totalLikes: videos.reduce((sum, video) => sum + likesOf(video), 0) };
};
answer(api.getLumarisProfile, ({ user }) => ({
  ...figuresOf(user),
  userLevel: { level: user.record.userLevel?.level ?? 0 },
}));
answer(api.getUserLumarisProfile, ({ world, args }) => {
  const person = world.personById(Number(args.userId)) ?? refuse(404);
  const { firstName, lastName, avatarUrl = null, userLevel, qualification = null } = person.record;
  return {
    ...figuresOf(person),
    user: { level: userLevel?.level ?? 0, firstName, lastName, avatarUrl },
    qualification,
  };
});

/** Staff and accounts that haven't chosen a role have no public profile. */
const publicProfile = ({ world, user, lang }: Request, isIt: (person: Person) => boolean) => {
  const person = world.people.find(each => isPublic(each) && isIt(each));
  return person ? otherProfile(world, person, user, lang) : refuse(404);
};
answer(api.getProfileById, request => {
  const { lid, tid, addex, ref } = request.args;
  // ref outranks lid, and lid outranks tid. A referral that finds nobody equals no person and so
  // ends in 404.
  if (ref) {
    const teacher = personByReferral(request.world, ref);
    return publicProfile(request, person => person === teacher);
  }
  if (lid)
    return publicProfile(request, person => !isTeaching(person) && person.record.lumarisProfileId === Number(lid));
  // This test also has an effect: it adds the relation while matching. That happens for the wanted
  // teacher alone, since find stops at the first match and isPublic is asked beforehand. Opening a
  // link with addex 'true' thus ties a viewer who isn't teaching to that teacher.
  return publicProfile(request, person => {
    const isIt = person.record.teachId === Number(tid);
    if (isIt && addex === 'true' && !isTeaching(request.user))
      addRelation(request.world, person, request.user, 'explore');
    return isIt;
  });
});
answer(api.getProfileByHashedId, request => {
  const { tidHashed, ytidHashed, lidHashed, ylidHashed } = request.args;
  // Which parameter was used decides the side: with a teacher id the person must be teaching, with
  // a learner id they must not be. A teacher's hash sent as lidHashed therefore finds nothing.
  const teacherId = tidHashed ?? ytidHashed;
  return publicProfile(
    request,
    person =>
      isTeaching(person) === Boolean(teacherId) && person.record.pidHashed === (teacherId ?? lidHashed ?? ylidHashed),
  );
});

/** The options that somebody has picked, by whatever names them. */
const pickedFrom = <Picked>(options: Option[], picked: Picked[], isIt: (option: Option, picked: Picked) => boolean) =>
  picked.map(each => (options.find(option => isIt(option, each)) ?? refuse(422)).id);

answer(api.getQuestions, ({ args, lang }) => {
  const { id, options } = questions.find(question => question.id === Number(args.questionId)) ?? refuse(404);
  return { questionList: { id, answer: options.map(option => answerOption(lang, option)) } };
});
answer(api.updateAnswers, ({ user, args, lang }) => {
  const { id, options } = questions.find(question => question.id === Number(args.questionId)) ?? refuse(404);
  const picked: AnswerOption[] = JSON.parse(args.selectedAnswers);
  // Picks are matched through the option's name, not an id. One pick that matches nothing refuses
  // the whole request with 422, before the old answers are replaced.
  user.profile.answers[id] = pickedFrom(options, picked, ({ name }, each) => name.includes(each.answer));
  return { profileAnswers: answersOf(user, lang) };
});
// Teachers and learners get the same questions, and the title is called teach_question for both.
for (const row of [api.getTeachQuestions, api.getLearnQuestions])
  answer(row, ({ lang }) => ({
    questions: questions.map(({ id, title }) => ({ id, teach_question: inLang(lang, title) })),
  }));

answer(api.updateProfileDescription, ({ user: { record }, body: { description } }) => {
  if (description.length > record.descriptionMax!) refuse(422);
  record.description = description;
  return { description };
});
answer(api.updateProfileFocus, ({ user: { record }, body: { focus } }) => {
  // The focus has no limit of its own: it shares the description's maximum.
  if (focus.length > record.descriptionMax!) refuse(422);
  record.focus = focus;
  return { focus };
});
answer(api.updateTeachExperience, ({ user: { record }, body }) => {
  const experience = Number(body.experience);
  // Whole years from 1 to 100. Empty text becomes 0 and 2.5 isn't an integer, so both are refused.
  if (!Number.isInteger(experience) || experience < 1 || experience > 100) refuse(422);
  record.experience = experience;
  return { experience };
});

/** In the teacher's own currency. */
const rateRange = ({ world, user }: Pick<Request, 'world' | 'user'>) => {
  // The bounds 15 and 400 are multiplied by the user's rate and rounded: at a rate of 4.5 they
  // become 68 (from 67.5) and 1800.
  const rate = rateFor(world, user);
  return { rateMin: Math.round(15 * rate), rateMax: Math.round(400 * rate) };
};
answer(api.referenceRateRange, rateRange);
answer(api.updateTeachReferenceRate, ({ world, user, body }) => {
  const { rateMin, rateMax } = rateRange({ world, user });
  const referenceRate = Number(body.referenceRate);
  // Both bounds are allowed. The negated form also refuses NaN, which would slip through a test
  // for too low or too high.
  if (!(referenceRate >= rateMin && referenceRate <= rateMax)) refuse(422);
  user.record.referenceRate = referenceRate;
  return { referenceRate };
});

answer(api.updateAccountPrivacy, ({ user }) => {
  if (!isTeaching(user)) refuse(403);
  // A switch, not a setter: the request carries no wanted value, so sending it twice restores the
  // first state.
  user.record.isPrivate = user.record.isPrivate ? 0 : 1;
  return { teacher: { isPrivate: user.record.isPrivate } };
});
answer(api.updatePackageFlag, ({ user: { record } }) => {
  record.lessonPackage = !record.lessonPackage;
  return { lessonPackage: record.lessonPackage };
});
answer(api.updateTeacherSettings, ({ user: { record }, fields }) => {
  // Form fields are text, so 'true' turns referrals on and any other value turns them off.
  record.referralEnabled = fields.value === 'true';
  return { referral_enabled: record.referralEnabled };
});

answer(api.getTeachingSubject, ({ lang }) => ({
  subjects: subjectGroups.map(group => ({
    title: inLang(lang, group.title),
    data: group.subjects.map(subject => profileOption(lang, subject)),
  })),
}));
/**
 * The picks arrive as JSON text and are matched by opid. Each must be among the given options,
 * otherwise the whole update is refused.
 */
const optionIds = (options: Option[], picked: string) =>
  pickedFrom(options, JSON.parse(picked) as ProfileOption[], ({ id }, { opid }) => id === opid);

/** A subject that is both taken away and added was only ticked again: it keeps what it had. */
answer(api.updateMyTeachingSubject, ({ user, args, lang }) => {
  // With subjects 1 and 2 held, deleted [1, 2] and added [2, 3], subject 1 goes, 2 stays with its
  // regions, levels and focus, and 3 is new and starts empty.
  const [added, deleted] = [args.added, args.deleted].map(picked => optionIds(subjects, picked));
  const kept = user.profile.subjects.filter(
    ({ subjectId }) => !deleted.includes(subjectId) || added.includes(subjectId),
  );
  const fresh = added.filter(id => kept.every(({ subjectId }) => subjectId !== id));
  user.profile.subjects = [...kept, ...fresh.map(subjectId => ({ subjectId, regionIds: [], levelIds: [], focus: '' }))];
  return { subjects: subjectsOf(user, lang) };
});

/**
 * The id from the app is not a subjectId but one derived from user and subject, so it has to be
 * worked out again for each subject held. Searching the user's own subjects keeps others' out of
 * reach.
 */
const ownSubject = (user: Person, id: string) =>
  user.profile.subjects.find(({ subjectId }) => subjectProfileId(user, subjectId) === Number(id)) ?? refuse(404);
const optionsIn = (lang: Lang, options: Option[]) => options.map(option => profileOption(lang, option));
/**
 * The assertion holds because callers go through ownSubject with the same id first, which refuses
 * an unknown one.
 */
const shownSubject = (user: Person, id: string, lang: Lang) =>
  subjectsOf(user, lang).find(subject => subject.subjectProfileId === Number(id))!;

answer(api.getSubjectRegion, ({ lang }) => ({ region: optionsIn(lang, regions) }));
answer(api.updateSubjectSpecificRegion, ({ user, args, lang }) => {
  // The left side is evaluated first, so an unknown subject gives 404 before the picks are even
  // parsed. If a pick is then refused, the old regions stay.
  ownSubject(user, args.subjectProfileId).regionIds = optionIds(regions, args.selected);
  return { region: shownSubject(user, args.subjectProfileId, lang).region };
});
answer(api.getSubjectLevel, ({ user, args, lang }) => ({
  level: optionsIn(lang, groupOf(ownSubject(user, args.subjectProfileId).subjectId).levels),
}));
answer(api.updateSubjectSpecificLevel, ({ user, args, lang }) => {
  const subject = ownSubject(user, args.subjectProfileId);
  // The choice of levels depends on the subject's group, so a level that belongs to another group
  // alone is refused.
  subject.levelIds = optionIds(groupOf(subject.subjectId).levels, args.selected);
  return { level: shownSubject(user, args.subjectProfileId, lang).level };
});
answer(api.updateSubjectFocus, ({ user, args }) => {
  ownSubject(user, args.subjectProfileId).focus = args.focus;
  return { focus: args.focus };
});

/**
 * person owns the works, while viewer is the one asking; the two differ when somebody else's
 * collection is opened.
 */
const collectionOf = (person: Person, page: string | undefined, viewer: Request) => {
  const { data, current_page, last_page } = pageOf(worksOf(person, 'video', 'photo'), page, 12);
  return {
    items: data.map(work => achievementFor({ work, owner: person }, viewer)),
    currentPage: current_page,
    maxPage: last_page,
  };
};
answer(api.getAchievementList, request => collectionOf(request.user, request.args.page, request));
answer(api.getOtherUserAchievementList, request => {
  const { id, page } = request.args;
  // Without an id the user's own collection is shown; an id that names nobody is a 404.
  return collectionOf(id ? (request.world.personById(Number(id)) ?? refuse(404)) : request.user, page, request);
});
answer(api.deleteAchievement, ({ user: { profile }, args }) => {
  // Any type but 'video' means a photo. Id and kind must both match, so a video's id sent with the
  // wrong type deletes nothing.
  const kind = args.type === 'video' ? 'video' : 'photo';
  const work = profile.works.find(each => each.id === Number(args.id) && each.kind === kind) ?? refuse(404);
  profile.works.splice(profile.works.indexOf(work), 1);
  return {};
});

for (const row of [api.submitReviewAsStudent, api.submitReviewAsTeacher])
  answer(row, ({ world, user, body }) => {
    const { revieweeId, lessonId: callId, rating, comment = '', anonymous: isAnonymous = false, type } = body;
    // The reviewee is named by lumarisProfileId, not by account id as in the endorsement answers.
    const other = world.people.find(({ record }) => record.lumarisProfileId === revieweeId) ?? refuse(404);
    if (!(rating >= 1 && rating <= 5)) refuse(422);
    const opinion = { callId, rating, comment, isAnonymous };
    // Any non-empty type makes this an opinion on the quality of the call, whatever the type says;
    // without one it is a review of the person.
    const kept = type
      ? keepOpinion(world, other, user, { ...opinion, kind: 'callQuality' })
      : review(world, other, user, opinion);
    return { review: lessonReviewOf(kept) };
  });
answer(api.getReviewList, ({ world, args }) => ({
  reviews: pageOf(reviewsOf(world, world.personById(Number(args.uid)) ?? refuse(404)), args.page),
}));
answer(api.getVariousTypeReview, ({ world, args }) => {
  // The id must belong to an opinion of the asked kind; otherwise the review is null and not an
  // error.
  const found = findOpinion(world, ({ id, kind }) => id === Number(args.id) && kind === args.t);
  return { review: found ? { rating: found.rating, comment: found.comment } : null };
});

answer(api.getUserEndorsement, ({ world, user, args: { id, toUid, fromUid = user.record.id } }) => {
  // An id decides alone when given. Otherwise writer and receiver must both match, with the asking
  // user as the default writer: user 3 asking with toUid 7 finds what 3 wrote about 7.
  const found = findOpinion(
    world,
    (opinion, to) =>
      opinion.kind === 'endorsement' &&
      (id ? opinion.id === Number(id) : to.record.id === Number(toUid) && opinion.fromId === Number(fromUid)),
  );
  return { endorsement: found ? { rating: found.rating, comment: found.comment, maxChar: MAX_COMMENT } : null };
});
answer(api.submitUserEndorsement, ({ world, user, fields }) => {
  const to = world.personById(Number(fields.toUid)) ?? refuse(404);
  const rating = Number(fields.rating);
  // Nobody can endorse themselves. Ratings of 1 and 5 and a comment of exactly MAX_COMMENT
  // characters are still accepted.
  if (to === user || !(rating >= 1 && rating <= 5) || fields.comment.length > MAX_COMMENT) refuse(422);
  endorse(world, to, user, { rating, comment: fields.comment });
  return {};
});
answer(api.getAllMyEndorsement, ({ world, user, args }) => ({
  endorsements: pageOf(endorsementsOf(world, user, { isWriter: true }), args.page),
}));
answer(api.getOtherUserEndorsement, ({ world, args }) => ({
  endorsements: pageOf(endorsementsOf(world, world.personById(Number(args.uid)) ?? refuse(404)), args.page),
}));

const teacherBy = ({ world }: Request, teachId: unknown) => world.teacherBy(teachId) ?? refuse(404);
answer(api.addFavouriteTeacher, request => {
  addFavourite(request.user, teacherBy(request, request.args.tid));
  return { favourite: true };
});
answer(api.removeFavouriteTeacher, request => {
  // The request names the teacher by teachId, but favouriteIds holds account ids, so it is
  // translated first. Removing a teacher who isn't a favourite changes nothing.
  const { id } = teacherBy(request, request.args.tid).record;
  const { profile } = request.user;
  profile.favouriteIds = profile.favouriteIds.filter(each => each !== id);
  return { favourite: false };
});
// Relies on every stored favourite id still naming a person in the world.
answer(api.getFavouriteList, ({ world, user }) => ({
  favouriteList: user.profile.favouriteIds.map(id => acquaintance(world, world.personById(id)!, user)),
}));

answer(api.getRelatedTeacherList, ({ world, user, args, lang }) => ({
  teachers: pageOf(
    acquaintancesOf(world, user).map(teacher => foundTeacher(teacher, lang)),
    args.page,
  ),
  canAddTeacherFromSearch: true,
}));
answer(api.getRelatedStudentList, ({ world, user, args }) => ({
  students: pageOf(
    acquaintancesOf(world, user).map(student => acquaintance(world, student, user)),
    args.page,
  ),
  canAddStudentFromSearch: true,
}));
const partnerOf = ({
  world,
  user,
  body: { tpid, lpid },
}: Request<unknown, { tpid?: number | null; lpid?: number | null }>) => {
  // tpid is used when given. Otherwise lpid is matched among people without a teachId, so a
  // teacher can't be reached through a learner's number.
  const partner = world.people.find(({ record }) =>
    tpid ? record.teachId === tpid : !record.teachId && record.lumarisProfileId === lpid,
  );
  // A tie needs one teaching and one non-teaching person: two teachers, two students or an unknown
  // partner are all refused with 422.
  if (!partner || isTeaching(partner) === isTeaching(user)) return refuse(422);
  return partner;
};
answer(api.addTeacherStudent, request => {
  const partner = partnerOf(request);
  addRelation(request.world, request.user, partner, request.body.rtype);
  // Read back from the world after the change, not assumed to be true.
  return { isAddedTeacherStudent: isAdded(request.world, request.user, partner) };
});
answer(api.removeTeacherStudent, request => {
  removeRelation(request.world, request.user, partnerOf(request));
  return { isAddedTeacherStudent: false };
});

/** Students whom a teacher may add. */
answer(api.searchStudents, ({ world, user, args }) => ({
  students: pageOf(
    world.people
      .filter(
        person =>
          !isStaff(person) &&
          !isTeaching(person) &&
          Number(person.record.basic) !== 1 &&
          isNamed(args.q, person.record.firstName, person.record.lastName),
      )
      .map(student => acquaintance(world, student, user)),
    args.page,
  ),
}));

/** Staff find any account by a part of its name. */
answer(api.searchUserByName, ({ world, user, args, origin }) => {
  if (!isStaff(user)) refuse(403);
  // Unlike the public lookups, this covers all accounts, including staff.
  const found = world.people
    .map(({ record }) => record)
    .filter(({ firstName, lastName }) => isNamed(args.name, firstName, lastName));
  return {
    users: pageOf(
      found.map(
        ({
          id,
          firstName,
          lastName,
          avatarUrl = null,
          vmxRole,
          email,
          teachId,
          basic,
          lumarisProfileId,
          pidHashed,
        }) => {
          // A learner's profile needs both the student role and a basic of 0. A record where basic
          // is undefined gives NaN and so has none.
          const learnId = holdsRole(vmxRole, STRING.ROLE.STUDENT) && Number(basic) === 0 ? lumarisProfileId : null;
          // vmxRole may be a single role, a list or absent: wrapping and flattening turns 'a' into
          // 'a', ['a', 'b'] into 'a, b' and nothing into empty text.
          return {
            ID: id,
            firstName,
            lastName,
            avatarUrl,
            VMXRole: [vmxRole ?? []].flat().join(', '),
            email,
            teach_profile: teachId ? { id: teachId } : null,
            learn_profile: learnId ? { id: learnId } : null,
            teach_profile_url: teachId ? `${origin}/lumaris/t/${pidHashed}` : null,
            learn_profile_url: learnId ? `${origin}/lumaris/s/${pidHashed}` : null,
          };
        },
      ),
      args.page,
    ),
  };
});

// acquaintancesOf takes just the asking user, so this answer and the next one do the same work and
// differ in the name of the field they fill.
answer(api.studentGetTeachProfileList, ({ world, user }) => ({
  teachProfiles: acquaintancesOf(world, user).map(teacher => acquaintance(world, teacher, user)),
}));
answer(api.teacherGetLearnProfileList, ({ world, user }) => ({
  learnProfiles: acquaintancesOf(world, user).map(student => acquaintance(world, student, user)),
}));
// map makes a new array, so sorting by first name doesn't disturb the list that acquaintancesOf
// gave.
answer(api.getMyNotifyOption, ({ world, user }) => ({
  contacts: acquaintancesOf(world, user)
    .map(contactOf)
    .sort((one, other) => one.FirstName.localeCompare(other.FirstName)),
}));
