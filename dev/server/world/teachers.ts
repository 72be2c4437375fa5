/*
 * Makes up eight teachers for each home in a table, with names, subjects, prices and a description
 * that fit together. `teachersOfTheWorld` walks through the table and numbers the teachers, and
 * `teacherOf` builds one of them from the home, the place in it and the id. Fixed traits such as
 * gender, name and province follow from the place, and the rest is rolled with dice made from the
 * id. The same dice are passed on to `subjectOf`, so a teacher has one run of rolls from start to
 * end.
 */
import { diceOf } from './chance';
import { groupOf, LANGUAGES_SPOKEN, regions, subjects, type Option } from './options';
import { known, teaching, type Person } from './people';
import type { TaughtSubject } from './profiles';
import { inLang, type Lang, type Texts } from './texts';
import { bornYearsAgo, daysAgo } from './times';

/** Eight teachers each. `region` and `languages` are the options that most of them choose. */
type Home = {
  countryId: string;
  /**
   * Given out in turn: with four provinces, place 6 takes the one at index 2. Without a list the
   * province is null.
   */
  provinces?: string[];
  region: number;
  /**
   * A teacher of this home gets all of these, and sometimes one more.
   */
  languages: number[];
  /**
   * The language of the description, the focus and the qualification.
   */
  writes: Lang;
  /**
   * Four names here and four in `men`, because the eight places of a home alternate between the
   * two.
   */
  women: string[];
  men: string[];
  /**
   * One for each place, so it needs eight entries.
   */
  families: string[];
};

// prettier-ignore
const homes: Home[] = [
  { countryId: 'AU', provinces: ['VIC', 'NSW', 'QLD', 'WA'], region: 1, languages: [1], writes: 'en', women: ['Charlotte', 'Harriet', 'Matilda', 'Ruby'], men: ['Angus', 'Callum', 'Henry', 'Patrick'], families: ['Walsh', 'Bennett', 'Doyle', 'Fraser', 'Hughes', 'Marshall', 'Quinn', 'Sutherland'] },
  { countryId: 'AU', provinces: ['VIC', 'SA', 'ACT', 'TAS'], region: 1, languages: [1, 10], writes: 'en', women: ['Thuy', 'Eleni', 'Priya', 'Sofia'], men: ['Marco', 'Nikos', 'Minh', 'Arjun'], families: ['Pham', 'Russo', 'Papadakis', 'Georgiou', 'Sharma', 'Le', 'Vella', 'Mehta'] },
  { countryId: 'CN', provinces: ['310000000000', '110000000000', '440000000000', '510000000000'], region: 2, languages: [2], writes: 'zh_CN', women: ['静怡', '思琪', '雨桐', '嘉慧'], men: ['浩然', '建国', '子轩', '志强'], families: ['李', '张', '刘', '陈', '杨', '赵', '黄', '周'] },
  { countryId: 'HK', region: 3, languages: [3, 1], writes: 'zh_TW', women: ['Ka Yan', 'Wing Sum', 'Hoi Ching', 'Suet Ying'], men: ['Chi Ho', 'Ka Ming', 'Tsz Hin', 'Wai Lun'], families: ['Cheung', 'Wong', 'Leung', 'Lau', 'Kwok', 'Yip', 'Tsang', 'Ho'] },
  { countryId: 'TW', region: 4, languages: [2], writes: 'zh_TW', women: ['雅婷', '怡君', '淑芬', '佩珊'], men: ['家豪', '俊宏', '冠宇', '志明'], families: ['林', '吳', '蔡', '許', '鄭', '謝', '郭', '洪'] },
  { countryId: 'SG', region: 5, languages: [1, 2], writes: 'en', women: ['Hui Min', 'Nurul', 'Shanti', 'Rachel'], men: ['Jun Wei', 'Farid', 'Kumar', 'Adrian'], families: ['Tan', 'Koh', 'Rahman', 'Ismail', 'Pillai', 'Nair', 'Ng', 'Teo'] },
  { countryId: 'GB', region: 8, languages: [1, 7], writes: 'en', women: ['Imogen', 'Poppy', 'Eleanor', 'Freya'], men: ['Rupert', 'Alfie', 'Edmund', 'Rhys'], families: ['Ashworth', 'Blackwood', 'Pemberton', 'Llewellyn', 'Whitaker', 'Thornton', 'Hargreaves', 'Sinclair'] },
  { countryId: 'JP', region: 7, languages: [4, 1], writes: 'en', women: ['Yuki', 'Haruka', 'Sakura', 'Aiko'], men: ['Kenji', 'Takumi', 'Ren', 'Hiroshi'], families: ['Tanaka', 'Nakamura', 'Yamada', 'Kobayashi', 'Mori', 'Ishikawa', 'Hayashi', 'Ogawa'] },
];

// prettier-ignore
const qualifications: Texts[] = [
  ['Bachelor of Music', '音乐学士', '音樂學士'], ['Master of Performance', '演奏硕士', '演奏碩士'], ['Bachelor of Education (Music)', '音乐教育学士', '音樂教育學士'], ['LVMX, Licentiate Diploma', 'LVMX 专业文凭', 'LVMX 專業文憑'], ['Doctor of Musical Arts', '音乐艺术博士', '音樂藝術博士'],
];
// prettier-ignore
const focuses: Texts[] = [
  ['Exam preparation', '考级辅导', '考級輔導'], ['Young beginners', '幼儿启蒙', '幼兒啟蒙'], ['Sight-reading and ear training', '视奏与练耳', '視奏與練耳'], ['Adults who start again', '成人重新学习', '成人重新學習'], ['Technique and posture', '技巧与姿势', '技巧與姿勢'], ['Playing with others', '合奏训练', '合奏訓練'],
];
/** A description is a sentence of each. `{0}` is the subject, `{1}` the years of teaching. */
// prettier-ignore
const sentences: Texts[][] = [
  [
    ['I have taught {0} for {1} years, at schools and at home.', '我教授{0}已有 {1} 年，曾在学校任教，也上门授课。', '我教授{0}已有 {1} 年，曾在學校任教，也到府授課。'],
    ['I began with {0} when I was five, and have taught it for {1} years.', '我五岁开始学习{0}，至今已教学 {1} 年。', '我五歲開始學習{0}，至今已教學 {1} 年。'],
    ['After some time on stage I began to teach {0}, {1} years ago.', '离开舞台后，我从 {1} 年前开始教授{0}。', '離開舞台後，我從 {1} 年前開始教授{0}。'],
  ],
  [
    ['My youngest student is four and my oldest is seventy.', '我的学生从四岁到七十岁都有。', '我的學生從四歲到七十歲都有。'],
    ['Lessons are patient and clear, with something to play from the first day.', '我的课耐心而清晰，第一天就能开始演奏。', '我的課耐心而清晰，第一天就能開始演奏。'],
    ['Nearly all of my students pass their exams with distinction. We plan the year together, choose pieces that you like, and I send notes and recordings after every lesson, so that practice at home is easier for children and for their parents.', '我的学生几乎都以优异成绩通过考级。我们会一起制定全年计划，选择您喜欢的曲目；每节课后我都会发送笔记和录音，让孩子和家长在家练习时更轻松。', '我的學生幾乎都以優異成績通過考級。我們會一起制定全年計畫，選擇您喜歡的曲目；每節課後我都會傳送筆記和錄音，讓孩子和家長在家練習時更輕鬆。'],
  ],
  [['Write to me, I am happy to help.', '欢迎联系我。', '歡迎聯絡我。'], ['See you in the first lesson!', '期待与您在第一节课见面！', '期待與您在第一節課見面！'], ['', '', '']],
];

/**
 * Ids run home by home: the third home (row 2) at place 3 gives 28 + 16 + 3 = 47, and eight homes
 * fill 28 to 91. `startingSchools.ts` names several of these ids, and `startingProfiles.ts`
 * repeats the 28, so a new start has to be carried over there.
 */
const FIRST_ID = 28;
/**
 * Taken from the end of the list, so this region has to stay last in `regions`.
 */
const OTHER_REGIONS = regions[regions.length - 1].id;

function subjectOf(home: Home, subjectId: number, { dice, someOf, oneOf }: ReturnType<typeof diceOf>): TaughtSubject {
  const levels = groupOf(subjectId).levels;
  // Only a roll of 0 adds regions abroad. The home region can be among them, which is why the
  // `Set` below removes duplicates.
  const abroad = dice(3) ? [] : someOf([1, 2, 5, 8, OTHER_REGIONS], 2);
  return {
    subjectId,
    regionIds: [...new Set([home.region, ...abroad])],
    levelIds: someOf(levels, 1 + dice(levels.length)).map(({ id }) => id),
    focus: dice(4) ? inLang(home.writes, oneOf(focuses)) : '',
  };
}

/** Of the English names only those of languages keep their capital inside a sentence. */
const nameIn = (lang: Lang, { id, name }: Option) =>
  groupOf(id).type === 2 ? inLang(lang, name) : inLang(lang, name).toLowerCase();

function teacherOf(home: Home, place: number, id: number): Person {
  const chance = diceOf(id);
  const { dice, oneOf, someOf } = chance;
  // Even places are women and odd ones men. Halving the place then gives an index from 0 to 3:
  // place 5 of the first home is men[2] with families[5], Henry Marshall, id 33.
  const gender = place % 2 ? 'male' : 'female';
  const firstName = (gender === 'male' ? home.men : home.women)[place >> 1];
  const lastName = home.families[place];
  // One teacher in each home, at place 6, draws from the subjects after the first 14. This relies
  // on the order of `subjects`.
  const isMusic = place !== 6;
  const taught = someOf(isMusic ? subjects.slice(0, 14) : subjects.slice(14), 1 + dice(isMusic ? 4 : 2));
  const experience = 1 + dice(35);
  // Either 0, which stands for no rate, or 25 to 130 in steps of 5. Without a rate a teacher gets
  // no starting offer, and `termsFor` falls back to the usual price.
  const hourlyRate = dice(12) ? 25 + 5 * dice(22) : 0;
  // Picks one sentence from each group, with spaces between them only in English. The placeholders
  // are filled after joining, each just once, with the first subject taught. The last sentence may
  // be empty, and `trim` then removes the space left over.
  const description = sentences
    .map(choices => inLang(home.writes, oneOf(choices)))
    .join(home.writes === 'en' ? ' ' : '')
    .replace(/\{0\}/, nameIn(home.writes, taught[0]))
    .replace(/\{1\}/, String(experience))
    .trim();
  // The fields after `...teaching(id)` win over what it brings. A higher id joined later: 28 came
  // 748 days ago, 91 only 181. The age is 22 plus the years of teaching, so nobody taught as a
  // child. Rates in China are five times as high, 60 becoming 300, the same ratio as between the
  // usual prices in `termsFor`.
  const person = known(id, `${firstName} ${lastName}`, `teacher${id}@example.com`, {
    firstName,
    lastName,
    createdAt: { date: `${daysAgo(1000 - id * 9)}.000000` },
    gender,
    countryId: home.countryId,
    provinceId: home.provinces?.[place % home.provinces.length] ?? null,
    ...teaching(id),
    vmxRole: ['Teacher'],
    profileStatusId: 1,
    userLevel: { level: 8 + dice(6) },
    dob: bornYearsAgo(22 + experience),
    qualification: dice(8) ? inLang(home.writes, oneOf(qualifications)) : '',
    teachLocation: 'Studio',
    referenceRate: home.countryId === 'CN' ? hourlyRate * 5 : hourlyRate,
    experience,
    description: dice(10) ? description : '',
    focus: inLang(home.writes, oneOf(focuses)),
    averageRating: '0.0',
    ...(place === 5 && { avatarUrl: null }),
  });
  // One roll in three adds a language, which may be one of the home's own, so the `Set` below
  // drops repeats.
  const languages = [...home.languages, ...(dice(3) ? [] : [1 + dice(10)])];
  person.profile.answers = { [LANGUAGES_SPOKEN]: [...new Set(languages)] };
  // Hands over the running dice instead of making new ones from the id.
  person.profile.subjects = taught.map(({ id: subjectId }) => subjectOf(home, subjectId, chance));
  // A roll of 0 means never signed in. Otherwise it was between 0.003 and 19.993 days ago, and the
  // small addition keeps it a few minutes in the past.
  person.lastSignInAt = dice(9) ? daysAgo(dice(2000) / 100 + 0.003) : null;
  return person;
}

/** Teachers of many places. */
export const teachersOfTheWorld = () =>
  homes.flatMap((home, row) =>
    Array.from({ length: 8 }, (_, place) => teacherOf(home, place, FIRST_ID + row * 8 + place)),
  );
