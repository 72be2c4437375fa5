import { instrumentNames } from './reference';
import { inLang, type Lang, type Texts } from './texts';

/** Something that a profile can choose. */
export type Option = { id: number; name: Texts; picture?: string };

const listed = (names: Texts[], { from = 1, pictures }: { from?: number; pictures?: string } = {}): Option[] =>
  names.map((name, place) => ({
    id: from + place,
    name,
    picture: pictures && `/drawings/${pictures}-${encodeURIComponent(name[0])}`,
  }));

// prettier-ignore
export const languages = listed([
  ['English', '英语', '英語'], ['Mandarin', '普通话', '國語'], ['Cantonese', '粤语', '粵語'], ['Japanese', '日语', '日語'], ['Korean', '韩语', '韓語'],
  ['German', '德语', '德語'], ['French', '法语', '法語'], ['Italian', '意大利语', '義大利語'], ['Vietnamese', '越南语', '越南語'], ['Greek', '希腊语', '希臘語'],
], { pictures: 'language' });

/** Where lessons are given. Whoever teaches elsewhere chooses the last one. */
// prettier-ignore
export const regions = listed([
  ['Australia', '澳大利亚', '澳洲'], ['Mainland China', '中国大陆', '中國大陸'], ['Hong Kong', '香港', '香港'], ['Taiwan', '台湾', '台灣'], ['Singapore', '新加坡', '新加坡'],
  ['Malaysia', '马来西亚', '馬來西亞'], ['Japan', '日本', '日本'], ['United Kingdom', '英国', '英國'], ['United States', '美国', '美國'], ['Other regions', '其他地区', '其他地區'],
]);

type SubjectGroup = {
  /** Also the kind of articles. */ type: number;
  title: Texts;
  subjects: Option[];
  levels: Option[];
};

// prettier-ignore
export const subjectGroups: SubjectGroup[] = [
  {
    type: 1, title: ['Music', '音乐', '音樂'],
    subjects: listed([
      ...instrumentNames, ['Saxophone', '萨克斯', '薩克斯風'], ['Drums', '架子鼓', '爵士鼓'], ['Music theory', '乐理', '樂理'], ['Composition', '作曲', '作曲'],
    ], { pictures: 'subject' }),
    levels: listed([['Beginners', '初学', '初學'], ['Grades 1 to 4', '1 至 4 级', '1 至 4 級'], ['Grades 5 to 8', '5 至 8 级', '5 至 8 級'], ['Diplomas', '文凭', '文憑']]),
  },
  {
    type: 2, title: ['Languages', '语言', '語言'],
    subjects: listed([['English', '英语', '英語'], ['Chinese', '中文', '中文'], ['Japanese', '日语', '日語']], { from: 21, pictures: 'subject' }),
    levels: listed([['Beginners', '初级', '初級'], ['Intermediate', '中级', '中級'], ['Advanced', '高级', '高級']], { from: 11 }),
  },
  {
    type: 3, title: ['School subjects', '学科', '學科'],
    subjects: listed([['Mathematics', '数学', '數學'], ['Science', '科学', '科學'], ['Drawing', '美术', '美術']], { from: 31, pictures: 'subject' }),
    levels: listed([['Primary school', '小学', '小學'], ['Secondary school', '中学', '中學']], { from: 21 }),
  },
];
export const subjects = subjectGroups.flatMap(group => group.subjects);
export const groupOf = (subjectId: number) =>
  subjectGroups.find(group => group.subjects.some(({ id }) => id === subjectId))!;

/** The questions of public profiles. The app knows the numbers of the first two. */
export const LANGUAGES_SPOKEN = 1;
export const SUBJECTS_WANTED = 4;
// prettier-ignore
export const questions: { id: number; title: Texts; options: Option[]; isForTeachers?: true }[] = [
  { id: LANGUAGES_SPOKEN, title: ['Languages I speak', '我会说的语言', '我會說的語言'], options: languages, isForTeachers: true },
  { id: SUBJECTS_WANTED, title: ['I would like to learn', '我想学习', '我想學習'], options: subjects },
  {
    id: 2, title: ['What I learn for', '学习目的', '學習目的'],
    options: listed([['For fun', '兴趣爱好', '興趣愛好'], ['For an exam', '准备考级', '準備考級'], ['To play with others', '与他人合奏', '與他人合奏'], ['To study music', '报考音乐专业', '報考音樂專業']]),
  },
];

export const chosenFrom = (options: Option[], ids: readonly number[] = []) =>
  ids.flatMap(id => options.find(option => option.id === id) ?? []);

/** An option as profiles hold it. */
export const profileOption = (lang: Lang, { id, name, picture }: Option) => ({
  opid: id,
  name: inLang(lang, name),
  imgUrl: picture ?? null,
});
