import { newOffer } from './calls';
import { diceOf } from './chance';
import { keepOpinion } from './opinions';
import { LANGUAGES_SPOKEN, SUBJECTS_WANTED } from './options';
import { isStaff, type Person } from './people';
import { isTeaching, type TaughtSubject } from './profiles';
import { daysAgo } from './times';
import { exchangeRate } from './wallets';
import { FILM, publish, type Work } from './works';
import type { World } from './world';

const pieces = [
  'Clair de lune',
  'Für Elise',
  'Spring, from The Four Seasons',
  'The Swan',
  '茉莉花',
  'Gymnopédie No. 1',
  '梁祝',
  'Ave Maria',
  'Nocturne in E flat',
  'Moonlight Sonata',
  'Csárdás',
  '春江花月夜',
];

/** The stars that stand before a comment suit it. */
const comments: [rating: number, comment: string][] = [
  [5, 'Patient, kind and very well prepared. My daughter can hardly wait for her next lesson.'],
  [5, ''],
  [4, 'Clear explanations. I got further in a month than in the whole year before.'],
  [5, '老师非常耐心，孩子很喜欢上课，进步也很快！'],
  [4, '講解清楚，示範仔細，很推薦。'],
  [
    5,
    'We had tried three teachers before. This one listened first, found out in ten minutes why the scales always fell apart at the same place, and gave us an exercise that we still use every day. Four months later came a distinction in Grade 5. Thank you so much!',
  ],
  [3, 'A good teacher, but lessons often begin five minutes late.'],
  [5, 'Great teacher!'],
  [4, '声音有时断断续续，不过老师会耐心重复。'],
  [2, 'Too fast for a beginner.'],
  [5, 'Bravo 👏👏'],
];

const video = (title: string, days: number, likes: number): Pick<Work, 'kind' | 'file'> & Partial<Work> => ({
  ...FILM,
  kind: 'video',
  title,
  text: days % 3 ? 'Recorded at home.' : '',
  thumbnail: `/drawings/wide-${encodeURIComponent(title)}`,
  date: daysAgo(days),
  likes,
  views: likes * 7 + 3,
});
const photo = (place: number, owner: Person, days: number) => ({
  kind: 'photo' as const,
  text: 'On stage',
  file: `/drawings/photo-${owner.record.id}-${place}`,
  date: daysAgo(days),
});

/** What the teachers and students of a fresh world tell of themselves, have published and have heard from others. */
export function addProfiles(world: World) {
  const [mia, daniel, , , xiaoyu, noah, ava] = world.people;
  describe(daniel);
  publish(world, mia, { ...video('Clair de lune', 20, 104), id: 1 });
  mia.profile.favouriteIds.push(2, 30, 45);

  const known = world.people.filter(person => !isStaff(person) && person.hasSignedIn);
  const students = known.filter(person => !isTeaching(person));
  for (const student of students) {
    const { dice, someOf } = diceOf(student.record.id);
    student.record.description ??= dice(3) ? 'I love music and would like to learn more.' : '';
    student.profile.answers = {
      [LANGUAGES_SPOKEN]: student === xiaoyu ? [2] : [1, ...someOf([2, 3, 7], dice(2))],
      [SUBJECTS_WANTED]: someOf([1, 2, 4, 7, 8, 13], 1 + dice(3)),
      2: someOf([1, 2, 3, 4], 1 + dice(2)),
    };
  }

  for (const person of known) {
    const { dice, oneOf, someOf } = diceOf(person.record.id + 500);
    const isTeacher = isTeaching(person);
    const count = person === daniel ? 14 : dice(isTeacher ? 9 : 3);
    for (let place = 0; place < count; place++) {
      const days = 3 + place * 11 + dice(9);
      publish(world, person, dice(3) ? photo(place, person, days) : video(oneOf(pieces), days, dice(90)));
    }
    if (isTeacher && dice(2))
      person.profile.introVideoId = person.profile.works.find(({ kind }) => kind === 'video')?.id;

    const writers = isTeacher ? students : known.filter(isTeaching);
    const wanted = person === daniel ? 25 : isTeacher ? dice(24) : dice(3);
    const colleagues = person === daniel ? known.filter(isTeaching).slice(2, 9) : [];
    for (const [place, writer] of someOf([...writers, ...colleagues], wanted).entries()) {
      const opine = (days: number, more = {}) => {
        const [rating, comment] = comments[person === daniel ? dice(6) : dice(comments.length)];
        const isAnonymous = dice(6) === 0;
        keepOpinion(world, person, writer, { rating, comment, isAnonymous, date: daysAgo(days), ...more });
      };
      if (dice(4)) opine(9 + place * 13);
      if (!isTeaching(writer)) opine(5 + place * 9, { kind: 'student', callId: place });
      else if (!isTeacher) opine(5 + place * 9, { kind: 'teacher', callId: place });
    }
    if (isTeacher && person.record.id > 27 && person.record.referenceRate && dice(4))
      world.offers.push(offerOf(world, person));
  }
  for (const writer of [noah, ava]) keepOpinion(world, mia, writer, { rating: 5, comment: '' });

  for (const [place, school] of world.schools.entries()) {
    const teachers = known.filter(isTeaching).filter(({ record }) => record.id % 7 === place);
    school.memberIds = [...teachers.map(({ record }) => record.id), ...(school.id === 1 ? [1, 2] : [])];
  }
}

function describe(daniel: Person) {
  const subject = (subjectId: number, levelIds: number[], focus: string): TaughtSubject => ({
    subjectId,
    regionIds: [1, 2, 8],
    levelIds,
    focus,
  });
  daniel.profile.answers = { [LANGUAGES_SPOKEN]: [1, 7] };
  daniel.profile.subjects = [
    subject(1, [1, 2, 3, 4], 'From the first note to the diploma'),
    subject(13, [2, 3], 'Exam preparation'),
    subject(8, [1], ''),
  ];
  Object.assign(daniel.record, {
    focus: 'Exam preparation',
    description:
      'I grew up between a church organ in Lagos and a jazz club in Melbourne, and both still show in my lessons. We work on technique and theory, but every lesson ends with something that you can play to your family.',
  });
}

/** Lessons on every afternoon, at the price that the profile names. */
function offerOf(world: World, teacher: Person) {
  const { id, referenceRate = 0 } = teacher.record;
  const rate = referenceRate * exchangeRate(world, teacher.wallet.currency, 'AUD');
  return newOffer(teacher, { id: 100 + id, fee: Math.round(rate * 0.75), from: 4 + (id % 4), to: 9 });
}
