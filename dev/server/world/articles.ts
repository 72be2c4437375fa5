import type { Article, ArticleSource, ListedArticle } from '@/api/article';
import type { FoundTeacher } from '@/api/findTeacher';
import { chosenFrom, LANGUAGES_SPOKEN, languages } from './options';
import type { Person } from './people';
import { inLang, type Lang } from './texts';
import type { World } from './world';
import { FILM } from './works';

/** In English and, where it has been translated, in simplified Chinese. */
type Translated = readonly [en: string, simplified?: string];

type Written = {
  id: number;
  /** The kind of subject it is about. Those about the platform itself aren't news. */
  category: number | 'platform';
  heading: Translated;
  subHeading: Translated;
  /** `{site}` is the address of the platform's web site. */
  content: Translated;
  sources: ArticleSource[];
  tags?: string[];
  authorId?: number;
};

const picture = (name: string): ArticleSource => ({ url: `/drawings/${name}`, type: 'image/svg+xml', locale: null });
const film = (locale: string): ArticleSource => ({ url: FILM.file, type: 'video/mp4', locale });

// prettier-ignore
const articles: Written[] = [
  {
    id: 1, category: 1, authorId: 2, sources: [picture('photo-practice'), picture('wide-practice'), film('en'), film('zh_CN')],
    heading: ['Ten minutes a day', '每天十分钟'],
    subHeading: ['Short practice every day beats one long hour on Sunday.', '每天短时间练习，胜过周日一口气练一小时。'],
    content: [
      `Most children who stop playing don't stop because they lack talent. They stop because practice has become a fight.

Make it small. Ten minutes, always at the same time, with the instrument already out of its case. Begin with something that your child plays well, then take two difficult bars, very slowly, and end with a piece for fun.

Write down one sentence after each practice: what went better than yesterday? After two weeks you will both see how far you have come.

If you want to hear how it sounds, write to me: {site}t/p0000002

There is more about practising with children at https://www.example.com/practice?age=9.`,
      `大多数放弃学琴的孩子并不是没有天赋，而是因为练琴变成了一场争吵。

把练习变短：每天十分钟，固定时间，乐器提前准备好。先弹一段孩子已经熟练的曲子，再用很慢的速度练两小节难点，最后弹一首自己喜欢的曲子。

每次练习后写一句话：今天哪里比昨天好？两周以后，你们都会看到进步。

想听听效果如何，欢迎联系我：{site}t/p0000002`,
    ],
  },
  {
    id: 2, category: 1, authorId: 1, tags: ['#velmoraexams', '#students'], sources: [picture('photo-exam'), picture('photo-stage')],
    heading: ['How I recorded my Grade 5 exam at home, and what I would do differently', '我如何在家录制五级考试'],
    subHeading: ['A phone, two books under it, and a sleeping dog: what matters is the light, the sound and three calm attempts.', '一部手机、两本书和一只睡着的狗：光线、声音和从容的三次录制最重要。'],
    content: [
      `I was more nervous about the recording than about the pieces. In the end it took one afternoon.

Put the phone where it sees your hands and your face. Close the window. Clap once and listen to the recording: if it rings, hang up a blanket.

I played every piece three times and then stopped, whatever had happened. The second recording was the best each time.

What would I change? I would tune the piano a week earlier.`,
      `比起曲子，我更担心录像。结果一个下午就完成了。

把手机放在能同时拍到双手和脸的位置，关上窗户。先拍一下手再听录音：如果有回声，就挂一条毯子。

每首曲子我都弹三遍，然后无论如何都停下来。每次都是第二遍最好。

如果再来一次？我会提前一周给钢琴调音。`,
    ],
  },
  {
    id: 3, category: 2, authorId: 30, sources: [picture('wide-languages')],
    heading: ['Learn a language with your ears first'],
    subHeading: ['Musicians have an advantage.'],
    content: [`Before you read a single word, listen. Hum the melody of a sentence, then say it. Whoever plays an instrument has practised this for years without noticing.

Choose one minute of speech, and repeat it every day for a week.`],
  },
  {
    id: 4, category: 1, sources: [film('en'), film('zh_CN')],
    heading: ['Lessons by video: a tour', '线上课堂导览'],
    subHeading: ['One minute that shows the call, the board and the gifts.', '一分钟了解视频通话、智能白板和礼物。'],
    content: [
      'You see each other, you write into the same sheet of music, and what you have written stays there for the next lesson.',
      '师生可以互相看到对方，在同一份乐谱上书写，写下的内容会保留到下一节课。',
    ],
  },
  {
    id: 5, category: 3, authorId: 36, sources: [picture('wide-mathematics'), picture('wide-fractions')],
    heading: ['Why fractions are easy for drummers', '为什么鼓手觉得分数很简单'],
    subHeading: ['Half notes, quarters and eighths.', '二分音符、四分音符和八分音符。'],
    content: [
      'A bar is a whole. Clap two halves, then four quarters, then one half and two quarters. Your hands know already what the school book takes a page to explain.',
      '一个小节就是一个整体。先拍两个二分音符，再拍四个四分音符，然后拍一个二分音符加两个四分音符。课本用一页解释的内容，你的双手早就明白了。',
    ],
  },
  {
    id: 6, category: 1, sources: [],
    heading: ['Office hours in the holidays', '假期服务时间'],
    subHeading: ['We answer every message, a little later than usual.', '我们会回复每一条消息，只是比平时稍慢一些。'],
    content: [
      'From 24 December to 2 January our support answers between 10 am and 4 pm, Melbourne time.',
      '12 月 24 日至 1 月 2 日，客服时间为墨尔本时间上午 10 点至下午 4 点。',
    ],
  },
  {
    id: 21, category: 'platform', sources: [picture('photo-lumaris')],
    heading: ['Who we are', '我们是谁'],
    subHeading: ['Musicians, teachers and engineers in Melbourne and Shanghai.', '来自墨尔本和上海的音乐人、教师和工程师。'],
    content: [
      'We began with one question: why does a good teacher have to live around the corner? Today students of more than ten countries learn with teachers whom they chose themselves.',
      '我们从一个问题开始：为什么好老师一定要住在附近？如今，来自十多个国家的学生都能和自己选择的老师一起学习。',
    ],
  },
  {
    id: 22, category: 'platform', tags: ['#velmoraexams'], sources: [picture('wide-exams')],
    heading: ['Exams with Velmora', '维莫拉考级'],
    subHeading: ['From the first piece to the diploma, judged by people who play themselves.', '从第一首曲子到文凭，由演奏家亲自评审。'],
    content: [
      'You record your pieces where you feel at home. Two examiners listen to each recording and write down what they heard, so that you know what to work on next.',
      '您可以在熟悉的环境中录制曲目。每段录像由两位考官聆听并写下评语，让您知道接下来该练习什么。',
    ],
  },
  {
    id: 23, category: 'platform', sources: [picture('photo-promise')],
    heading: ['What we promise', '我们的承诺'],
    subHeading: ['Approved teachers, safe payments, and people who answer.', '认证教师、安全支付、真人客服。'],
    content: [
      'Every teacher has shown us a certificate. Your money stays in your wallet until the lesson has taken place. And when something goes wrong, a person answers, not a machine.',
      '每位老师都提交过证书。课程完成之前，您的钱一直在钱包里。遇到问题时，回复您的是真人，而不是机器。',
    ],
  },
];

const isNews = ({ category }: Written) => category !== 'platform';

/** Lists come in the language of who asks, as far as that is there. */
const inListOf = (lang: Lang, [en, simplified = en]: Translated) => inLang(lang, [en, simplified, en]);

const listed = (lang: Lang, { id, category, heading, subHeading, sources }: Written): ListedArticle => ({
  id,
  ...(category !== 'platform' && { article_category_id: category }),
  heading: inListOf(lang, heading),
  subHeading: inListOf(lang, subHeading),
  sources,
});
export const news = (lang: Lang) => articles.filter(isNews).map(article => listed(lang, article));
export const aboutPlatform = (lang: Lang) =>
  articles.filter(article => !isNews(article)).map(article => listed(lang, article));

/** For users in China the translated news stand on web pages. */
export const newsForChina = (site: string): ListedArticle[] =>
  articles.filter(isNews).flatMap(({ id, heading: [, heading], subHeading: [, subHeading = ''], sources }) =>
    heading
      ? {
          url: `${site}news/${id}`,
          thumbnailUrl: sources.find(({ type }) => type !== 'video/mp4')?.url ?? '/drawings/wide-news',
          heading,
          subHeading,
        }
      : [],
  );

const contentOf = ({ content }: Written, site: string) => content.map(text => text?.replaceAll('{site}', site));

export function newsPage(id: number, site: string) {
  const article = articles.find(each => each.id === id);
  return article && { title: article.heading[1] ?? '', paragraphs: (contentOf(article, site)[1] ?? '').split('\n\n') };
}

export function articleFor(world: World, id: number, lang: Lang, site: string): Article | undefined {
  const article = articles.find(each => each.id === id);
  if (!article) return;
  const [content = '', content_zh_CN = ''] = contentOf(article, site);
  const author = article.authorId ? world.personById(article.authorId) : undefined;
  return {
    heading: article.heading[0],
    subHeading: article.subHeading[0],
    content,
    heading_zh_CN: article.heading[1] ?? '',
    subHeading_zh_CN: article.subHeading[1] ?? '',
    content_zh_CN,
    sources: article.sources,
    tags: article.tags,
    ...(author && authorFields(author, lang)),
  };
}

function authorFields({ record, profile }: Person, lang: Lang): Partial<Article> {
  const { avatarUrl = null, firstName, lastName, userLevel, averageRating, teachId, lumarisProfileId } = record;
  const author = {
    avatarUrl,
    userLevelId: userLevel?.level ?? 0,
    firstName,
    lastName,
    average_rating: Number(averageRating ?? 0),
  };
  if (!teachId) return { learn_profile: { ...author, id: lumarisProfileId!, VMXRole: 'Student' } };
  const { focus = null, experience = null, qualification = null } = record;
  return {
    teach_profile: { ...author, id: teachId, focus, experience, qualification },
    language: chosenFrom(languages, profile.answers[LANGUAGES_SPOKEN]).map(({ name }) => inLang(lang, name)),
  };
}

/** What a teacher has written, for the lists of teachers. */
export const featuredArticlesOf = ({ record }: Person): FoundTeacher['featuredArticles'] =>
  articles.filter(({ authorId }) => authorId === record.id).map(({ id, sources }) => ({ id, sources }));
