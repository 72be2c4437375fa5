import * as api from '@/api';
import type { RefineOption } from '@/api/findTeacher';
import { answer } from '../answer';
import { pageOf } from '../world/pages';
import { instruments } from '../world/reference';
import { inLang, type Texts } from '../world/texts';

const languages: Texts[] = [
  ['English', '英语', '英語'],
  ['Mandarin', '普通话', '普通話'],
  ['Cantonese', '粤语', '粵語'],
];

answer(api.getRefineTeacherOptions, ({ lang }) => ({
  subjectOptions: instruments(lang).map(({ id, name }) => ({ id, label: name, type: 1 })),
  languageOptions: languages.map((texts, place) => ({ id: place + 1, label: inLang(lang, texts) })),
}));

/** The only filters that tell these teachers apart are the gender and the order. */
answer(api.getRefinedTeacherList, ({ world, args: { page, selectedGender, selectedSort }, lang }) => {
  const genders = (JSON.parse(selectedGender) as RefineOption[]).map(({ id }) => id);
  const [{ id: order }] = JSON.parse(selectedSort) as RefineOption[];
  const teachers = world.people
    .map(({ record }) => record)
    .filter(
      ({ teachId, profileStatusId, gender }) =>
        teachId &&
        profileStatusId === 1 &&
        (!genders.length || genders.includes('any') || genders.includes(gender ?? '')),
    )
    .sort((one, other) =>
      order === 2
        ? Number(other.averageRating) - Number(one.averageRating)
        : one.firstName.localeCompare(other.firstName) * (order === 1 ? -1 : 1),
    );
  return {
    refinedOrganisation: [],
    refinedTeacher: pageOf(
      teachers.map(({ teachId, firstName, lastName, avatarUrl = null, userLevel, averageRating }) => ({
        id: teachId!,
        firstname: firstName,
        lastname: lastName,
        avatarURL: avatarUrl,
        user_level_id: userLevel?.level ?? 0,
        profile_status_id: 1,
        languages: [inLang(lang, languages[0])],
        subjects: [],
        average_rating: averageRating ?? '0.0',
      })),
      page,
    ),
  };
});
