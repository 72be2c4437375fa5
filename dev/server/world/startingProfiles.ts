/*
 * Fills a fresh world with content around its people: introductions, published works, schools,
 * opinions and lesson offers. `addStartingProfiles` splits the signed-in people into teachers and
 * students and hands them to the helpers one after another. The helpers work by writing into the
 * world and its people, so later steps build on what earlier ones left there. Dice are made from a
 * person's record id, with a different offset for each purpose.
 */
import { newOffer, priceOf } from './offers';
import { diceOf } from './chance';
import { keepOpinion } from './opinions';
import { LANGUAGES_SPOKEN, SUBJECTS_WANTED } from './options';
import { isStaff, type Person } from './people';
import { isTeaching, type TaughtSubject } from './profiles';
import { addStartingSchools } from './startingSchools';
import { schoolRateOf } from './terms';
import { daysAgo } from './times';
import { FILM, publish } from './works';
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

/**
 * The order counts: `hearFrom` gives Daniel only the first six, which are rated 4 or 5, so a
 * harsher comment belongs after them.
 */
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

/** What the teachers and students of a fresh world tell of themselves, have published and have heard from others. */
export function addStartingProfiles(world: World) {
  const people = world.people.filter(person => !isStaff(person) && person.hasSignedIn);
  const teachers = people.filter(isTeaching);
  const students = people.filter(person => !isTeaching(person));
  // Taken by position, so these two have to stay first in `world.people`. `hearFrom` also knows
  // Daniel by his id, 2.
  const [mia, daniel] = world.people;
  describe(daniel);
  // The given id keeps the default `world.newId()` from being called. 104 likes make 104 * 7 + 3 =
  // 731 views, and 20 days, not a multiple of 3, bring a text.
  publishVideo(world, mia, 'Clair de lune', { id: 1, days: 20, likes: 104 });
  mia.profile.favouriteIds = [2, 30, 45];

  for (const student of students) introduce(student);
  for (const person of people) fillCollection(world, person, person === daniel ? 14 : undefined);
  // Has to come before the offers, because `offerLessons` asks `schoolRateOf`, which looks up the
  // teacher's school.
  addStartingSchools(world);
  for (const teacher of teachers) {
    const { dice, someOf } = diceOf(teacher.record.id + 500);
    // Daniel is second in `world.people` and filtering keeps the order, so `slice(2, 9)` cannot
    // contain him and he never writes about himself.
    if (teacher === daniel) hearFrom(world, daniel, [...students, ...teachers.slice(2, 9)]);
    else hearFrom(world, teacher, someOf(students, dice(24)));
    // The price is worked out from the reference rate, so teachers without one are passed over. A
    // roll of 0 leaves out some of the others too.
    if (teacher.record.id >= FIRST_WITH_OFFERS && teacher.record.referenceRate && dice(4)) offerLessons(world, teacher);
  }
  for (const student of students) {
    const { dice, someOf } = diceOf(student.record.id + 900);
    hearFrom(world, student, someOf(teachers, dice(3)));
  }
}

/** What Daniel offers belongs to his history. */
const FIRST_WITH_OFFERS = 28;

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

function introduce({ record, profile }: Person) {
  const { dice, someOf } = diceOf(record.id);
  const isChinese = record.countryId === 'CN';
  // A roll of 0 leaves the description as it was.
  if (dice(3))
    record.description = isChinese ? '我喜欢音乐，想学得更多。' : 'I love music and would like to learn more.';
  // Replaces any earlier answers as a whole. The added 1 asks for at least one wanted subject, and
  // at most three.
  profile.answers = {
    [LANGUAGES_SPOKEN]: [isChinese ? 2 : 1, ...someOf([3, 7], dice(2))],
    [SUBJECTS_WANTED]: someOf([1, 2, 4, 7, 8, 13], 1 + dice(3)),
    2: someOf([1, 2, 3, 4], 1 + dice(2)),
  };
}

const publishVideo = (
  world: World,
  person: Person,
  title: string,
  { id = world.newId(), days, likes }: { id?: number; days: number; likes: number },
) =>
  publish(world, person, {
    ...FILM,
    id,
    kind: 'video',
    title,
    text: days % 3 ? 'Recorded at home.' : '',
    thumbnail: `/drawings/wide-${encodeURIComponent(title)}`,
    date: daysAgo(days),
    likes,
    views: likes * 7 + 3,
  });

/** Photos, videos and certificates. Some teachers have chosen a video for their introduction. */
function fillCollection(world: World, person: Person, size?: number) {
  const { id } = person.record;
  const { dice, oneOf } = diceOf(id + 700);
  // With `??` even a size of 0 would count as given. Without a size a teacher gets 0 to 8 rounds
  // and a student 0 to 3.
  const count = size ?? dice(isTeaching(person) ? 9 : 4);
  for (let place = 0; place < count; place++) {
    // The rounds never overlap in time: place 0 falls 3 to 11 days back, place 1 falls 14 to 22,
    // so a higher place is always older.
    const days = 3 + place * 11 + dice(9);
    const date = daysAgo(days);
    if (dice(3))
      publish(world, person, { kind: 'photo', text: 'On stage', file: `/photos/photo-${id}-${place}`, date });
    else publishVideo(world, person, oneOf(pieces), { days, likes: dice(90) });
    // Grades run from 1 to 8 and then start again: place 7 gives 8, place 8 gives 1.
    const grade = 1 + (place % 8);
    // Only the certificate at place 0 is left unreviewed, and places 0, 4, 8 and so on have no
    // text.
    publish(world, person, {
      kind: 'certificate',
      text: place % 4 ? `Grade ${grade}, with distinction` : '',
      file: `/drawings/certificate-${encodeURIComponent(`Grade ${grade}`)}`,
      date: daysAgo(days * 9),
      isReviewed: place > 0,
    });
  }
  // Needs the finished loop, since it takes the first video among the works. The id stays
  // undefined if there are only photos. A size, as Daniel has, makes the roll unnecessary.
  if (isTeaching(person) && (size || dice(2)))
    person.profile.introVideoId = person.profile.works.find(({ kind }) => kind === 'video')?.id;
}

/** Endorsements, and reviews of lessons. Daniel is a good teacher, and so he hears the kinder comments. */
function hearFrom(world: World, person: Person, writers: Person[]) {
  const { dice } = diceOf(person.record.id + 300);
  const kinds = person.record.id === 2 ? 6 : comments.length;
  // `place` spaces the dates: the first writer falls 5 to 12 days back, the second 14 to 21.
  for (const [place, writer] of writers.entries())
    for (const kind of ['endorsement', isTeaching(writer) ? 'teacher' : 'student'] as const) {
      // Drawn before the test below, so a roll is used even when no opinion is kept.
      const [rating, comment] = comments[dice(kinds)];
      const isColleague = isTeaching(writer) === isTeaching(person);
      // An endorsement can come from anyone, unless the roll is 0. A review needs a teacher on one
      // side and a student on the other, so colleagues leave an endorsement at most.
      if (kind === 'endorsement' ? dice(4) : !isColleague)
        keepOpinion(world, person, writer, {
          kind,
          rating,
          comment,
          isAnonymous: dice(6) === 0,
          date: daysAgo(5 + place * 9 + dice(8)),
        });
    }
}

/** Lessons on every afternoon, at the price that the school sets or else the profile names. */
function offerLessons(world: World, teacher: Person) {
  const { id, referenceRate = 0 } = teacher.record;
  // The start is 4 to 7 and so stays before the end at 9: teacher 35 gets offer 135, starting at
  // 7.
  const offer = newOffer(teacher, { id: 100 + id, fee: 0, from: 4 + (id % 4), to: 9 });
  // A reference rate of 60 becomes 45 * 0.9 = 40.5 before `priceOf` sees it. Where the school
  // fixes a rate, its minutes replace the offer's own shortest duration.
  world.offers.push({
    ...offer,
    min_duration: schoolRateOf(world, teacher)?.minutes ?? offer.min_duration,
    price: priceOf(world, teacher, Math.round(referenceRate * 0.75) * 0.9),
  });
}
