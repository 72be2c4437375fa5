/*
 * Answers the searches for teachers and schools and supplies the choices that their forms offer.
 * The search by criteria and the wizard hand their wishes to findTeachers, while the search by
 * name and the refined list filter teachersToFind on their own. Whichever way is taken, filtering
 * and sorting come before pageOf cuts out a page, so that the pages fit together.
 */
import * as api from '@/api';
import type { RefineOption } from '@/api/findTeacher';
import { answer, type Request } from '../answer';
import {
  languages,
  LANGUAGES_SPOKEN,
  profileOption,
  questions,
  regions,
  subjectGroups,
  SUBJECTS_WANTED,
} from '../world/options';
import { pageOf } from '../world/pages';
import { foundTeacher } from '../world/profiles';
import { isAdded } from '../world/relations';
import { foundSchool, schoolsToFind, type School } from '../world/schools';
import { anybody, findTeachers, hourlyRates, isNamed, matchOf, teachersToFind } from '../world/search';
import { inLang } from '../world/texts';

answer(api.getTeacherSearchCriteria, ({ user, lang }) => {
  const options = (each: typeof languages) =>
    each.map(({ id, name, picture }) => ({ id, value: inLang(lang, name), imgUrl: picture }));
  // The last of the regions is sent apart from the others, so the order of that list matters: an
  // entry added at its end would take over this place.
  return {
    languages: options(languages),
    subjects: subjectGroups.map(({ title, subjects }) => ({
      data: subjects.map(({ id, name, picture = null }) => ({
        id,
        name: inLang(lang, name),
        imgUrl: picture,
        subject_type: inLang(lang, title),
      })),
    })),
    regions: options(regions.slice(0, -1)),
    appendOptions: options(regions.slice(-1)),
    hourlyRate: hourlyRates(user),
  };
});
answer(api.searchTeacherByCriteria, ({ world, user, args, lang }) => {
  // Each argument arrives as JSON text. Names and values are matched by position alone, so both
  // lists have to change together.
  const [gender, languages, subjects, regions, hourlyRate, keyword, sortBy] = [
    args.gender,
    args.languages,
    args.subjects,
    args.regions,
    args.hourlyRate,
    args.keyword,
    args.sortBy,
  ].map(text => JSON.parse(text));
  const found = findTeachers(world, user, { gender, languages, subjects, regions, hourlyRate, keyword, sortBy });
  // The page is cut first, so matchOf runs just for the teachers that are shown.
  const { data, ...page } = pageOf(found, args.page);
  return { teachers: { ...page, data: data.map(teacher => matchOf(world, teacher, user, lang)) } };
});

const schools = ({ world, user }: Pick<Request, 'world' | 'user'>, isWanted: (school: School) => boolean) =>
  schoolsToFind(world, user)
    .filter(isWanted)
    .map(school => foundSchool(world, school, user));

answer(api.findTeacherByName, ({ world, user, args: { q, page, s_only }, lang }) => {
  // With s_only set to 'true' no teacher passes, which leaves the schools. These are not paged and
  // come along with every page.
  const teachers = teachersToFind(world, teacher => isAdded(world, teacher, user)).filter(
    ({ record }) => s_only !== 'true' && isNamed(q, record.firstName, record.lastName),
  );
  return {
    teachers: pageOf(
      teachers.map(teacher => foundTeacher(teacher, lang)),
      page,
    ),
    organisations: schools({ world, user }, ({ name }) => isNamed(q, name)),
  };
});

/** The wizard asks what profiles answer, too. */
answer(api.getWizardQuestions, () => ({ questions: questions.map(({ id }) => ({ id })) }));
answer(api.findTeacherByWizardAnswers, ({ world, user, fields, lang }) => {
  const given = JSON.parse(fields.questions) as { id: number; answers: number[] }[];
  const answersTo = (question: number) => {
    const answers = given.find(({ id }) => id === question)?.answers;
    // A question that was left out or has an empty list of answers becomes 'any', so skipping it
    // does not narrow the search.
    return answers?.length ? answers : 'any';
  };
  // The spread has to come first, so that the two answers replace its values. Other questions of
  // the wizard have no influence on the result.
  const found = findTeachers(world, user, {
    ...anybody,
    languages: answersTo(LANGUAGES_SPOKEN),
    subjects: answersTo(SUBJECTS_WANTED),
  });
  return {
    teachers: pageOf(
      found.map(teacher => foundTeacher(teacher, lang)),
      fields.page,
    ),
    organisations: [],
  };
});

answer(api.getRefineTeacherOptions, ({ lang }) => ({
  subjectOptions: subjectGroups.flatMap(({ type, subjects }) =>
    subjects.map(subject => {
      const { opid: id, name: label, imgUrl: avatarUrl } = profileOption(lang, subject);
      return { id, label, avatarUrl, type };
    }),
  ),
  languageOptions: languages.map(({ id, name }) => ({ id, label: inLang(lang, name) })),
}));
answer(api.getRefinedTeacherList, request => {
  const { world, args, lang } = request;
  const idsOf = (selected: string) => (JSON.parse(selected) as RefineOption[]).map(({ id }) => id);
  // The sort order comes as a list of options too, and its first id counts. An empty list leaves
  // the order undefined, which sorts by first name from A to Z.
  const [subjects, genders, spoken, [order]] = [
    args.selectedSubject,
    args.selectedGender,
    args.selectedLanguage,
    args.selectedSort,
  ].map(idsOf);
  const kind = subjectGroups.find(({ type }) => type === Number(args.subjectType));
  // Chosen subjects win over the kind; without them every subject of the kind will do. With
  // neither, the list is empty and no teacher passes the filter.
  const wanted = subjects.length ? subjects : (kind?.subjects.map(({ id }) => id) ?? []);
  // One matching subject or language is enough. Once a language is chosen, teachers who have not
  // answered that question drop out. An order of 2 puts the best rating first, and 1 turns the
  // names round to Z to A. The sort works in place, but on the array that filter has just made.
  const teachers = teachersToFind(world)
    .filter(
      ({ record, profile }) =>
        profile.subjects.some(({ subjectId }) => wanted.includes(subjectId)) &&
        (!genders.length || genders.includes('any') || genders.includes(record.gender ?? '')) &&
        (!spoken.length || profile.answers[LANGUAGES_SPOKEN]?.some(id => spoken.includes(id))),
    )
    .sort(({ record: one }, { record: other }) =>
      order === 2
        ? Number(other.averageRating) - Number(one.averageRating)
        : one.firstName.localeCompare(other.firstName) * (order === 1 ? -1 : 1),
    );
  // The schools ignore the chosen filters: all that can be found are sent.
  return {
    refinedOrganisation: schools(request, () => true),
    refinedTeacher: pageOf(
      teachers.map(teacher => foundTeacher(teacher, lang)),
      args.page,
    ),
  };
});
