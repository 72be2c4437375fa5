import type { EventResource, MusicEvent } from '@/api/event';
import { STRING } from '@/constants/values';
import { affiliationCodes } from './reference';
import type { Texts } from './texts';
import { daysAgo } from './times';
import { currencyOf, exchangeRate } from './wallets';
import type { World } from './world';

const { IMG_BACKGROUND, LINK_EVENT } = STRING.EVENT_RES_TYPE;

type Category = {
  id: number;
  name: Texts;
  ages: [from: number | null, to: number | null, name: Texts];
  minutes: number;
  /** In Australian dollars. */
  fee: number;
};

export type HeldEvent = {
  id: number;
  kind: 'competition' | 'audition';
  status: MusicEvent['eventStatus'];
  name: Texts;
  text: Texts;
  place: Texts;
  /** From today. */
  days: number;
  takesCodes: boolean;
  categories: Category[];
  pages: Texts[];
};

/** A student's place in a category, paid for by whoever has enrolled the student. */
export type Enrolment = {
  id: number;
  byId: number;
  studentId: number;
  categoryId: number;
  date: string;
  isSubmitted: boolean;
  payment?: { id: number; currency: string; amount: number };
  genreId: number | null;
  musicTitle: string;
  videoLink: string;
  photoIdUrl: string;
};

// prettier-ignore
const ages = {
  young: [null, 9, ['Young', '幼儿组', '幼兒組']],
  junior: [10, 13, ['Junior', '少儿组', '少兒組']],
  senior: [14, 17, ['Senior', '青少年组', '青少年組']],
  open: [18, null, ['Open', '公开组', '公開組']],
} satisfies Record<string, Category['ages']>;

const category = (id: number, age: keyof typeof ages, name: Texts, minutes: number, fee: number): Category => ({
  id,
  name,
  ages: ages[age],
  minutes,
  fee,
});

// prettier-ignore
export const events: HeldEvent[] = [
  {
    id: 1, kind: 'competition', status: 'a', days: 62, takesCodes: true,
    name: ['Young Pianists', '少年钢琴比赛', '少年鋼琴比賽'],
    place: ['Riverside Hall, Melbourne', '墨尔本河畔音乐厅', '墨爾本河畔音樂廳'],
    text: [
      'Play one piece of your choice and send us the video. Our jury listens to every performance and writes to every pianist.\n\nThe three best of each age group play at the concert in Riverside Hall. Families and friends are welcome.\n\nPrizes\n1st: a master class and a recording day\n2nd: sheet music for a year\n3rd: tickets for two concerts\n\nWhat we look for\nA piece that suits you, a steady rhythm and a sound that tells a story. A short piece played well counts more than a long one.\n\nYour video\nOne take, without cuts, with your hands and face in the picture. A phone on a table is good enough.',
      '自选一首曲目演奏，并把视频发给我们。评委会聆听每一段演奏，并给每位小钢琴家写下评语。\n\n各年龄组前三名将在河畔音乐厅的音乐会上演出，欢迎家人和朋友到场。\n\n奖项\n第一名：大师课和一天录音\n第二名：一年的乐谱\n第三名：两场音乐会的门票\n\n视频要求\n一镜到底，不剪辑，画面中要看到双手和面部。把手机放在桌上拍摄即可。',
      '自選一首曲目演奏，並把影片發給我們。評審會聆聽每一段演奏，並給每位小鋼琴家寫下評語。\n\n各年齡組前三名將在河畔音樂廳的音樂會上演出，歡迎家人和朋友到場。\n\n獎項\n第一名：大師課和一天錄音\n第二名：一年的樂譜\n第三名：兩場音樂會的門票\n\n影片要求\n一鏡到底，不剪輯，畫面中要看到雙手和面部。把手機放在桌上拍攝即可。',
    ],
    categories: [
      category(11, 'young', ['First Steps', '启蒙', '啟蒙'], 3, 0),
      category(12, 'junior', ['Junior Piano', '少儿钢琴', '少兒鋼琴'], 5, 35),
      category(13, 'senior', ['Senior Piano', '青少年钢琴', '青少年鋼琴'], 8, 45.5),
    ],
    pages: [['Rules', '比赛规则', '比賽規則'], ['The Jury', '评委介绍', '評審介紹'], ['Concert in Riverside Hall', '河畔音乐厅音乐会', '河畔音樂廳音樂會']],
  },
  {
    id: 2, kind: 'competition', status: 'a', days: 90, takesCodes: false,
    name: ['Strings Together', '弦乐重奏比赛', '弦樂重奏比賽'],
    place: ['Online', '线上', '線上'],
    text: ['For duos and small groups with at least one string instrument.', '面向至少包含一件弦乐器的二重奏和小型重奏组。', '面向至少包含一件弦樂器的二重奏和小型重奏組。'],
    categories: [category(21, 'junior', ['Duo', '二重奏', '二重奏'], 6, 50), category(22, 'open', ['Chamber Group', '室内乐', '室內樂'], 12, 80)],
    pages: [['Rules', '比赛规则', '比賽規則']],
  },
  {
    id: 3, kind: 'competition', status: 's', days: 150, takesCodes: false,
    name: ['Songs of the Sea', '海之歌声乐比赛', '海之歌聲樂比賽'],
    place: ['Sydney', '悉尼', '雪梨'],
    text: ['A competition for singers of all ages. Enrolment opens next month.', '面向各年龄段歌者的比赛，下月开放报名。', '面向各年齡段歌者的比賽，下月開放報名。'],
    categories: [category(31, 'open', ['Solo Voice', '独唱', '獨唱'], 5, 40)],
    pages: [],
  },
  {
    id: 4, kind: 'competition', status: 'c', days: -30, takesCodes: false,
    name: ['Autumn Recital Prize', '秋季独奏奖', '秋季獨奏獎'],
    place: ['Melbourne', '墨尔本', '墨爾本'],
    text: ['Thank you to everybody who has taken part!', '感谢每一位参赛者！', '感謝每一位參賽者！'],
    categories: [category(41, 'senior', ['Solo', '独奏', '獨奏'], 8, 35)],
    pages: [['Winners', '获奖名单', '獲獎名單']],
  },
  {
    id: 5, kind: 'audition', status: 'a', days: 45, takesCodes: false,
    name: ['Youth Orchestra', '青年管弦乐团', '青年管弦樂團'],
    place: ['Online', '线上', '線上'],
    text: ['Play with sixty others for a year: weekly rehearsals, two tours and a concert in every season. Send us a video of a piece that you love.', '与六十位乐手共度一年：每周排练、两次巡演、每季一场音乐会。请把您喜爱的曲目录成视频发给我们。', '與六十位樂手共度一年：每週排練、兩次巡演、每季一場音樂會。請把您喜愛的曲目錄成影片發給我們。'],
    categories: [category(51, 'junior', ['Junior Strings', '少儿弦乐', '少兒弦樂'], 5, 0), category(52, 'senior', ['All Instruments', '所有乐器', '所有樂器'], 8, 20)],
    pages: [['About the Orchestra', '乐团介绍', '樂團介紹']],
  },
];

export const anyPeriod: Texts = ['Any period', '不限时期', '不限時期'];

export const performingGroups: Texts[] = [
  ['Solo', '独奏', '獨奏'],
  ['Duo', '二重奏', '二重奏'],
  ['Group', '小组', '小組'],
];

export const eventOf = (categoryId: number) =>
  events
    .flatMap(event => event.categories.map(category => ({ event, category })))
    .find(({ category }) => category.id === categoryId);

/** What a fee in Australian dollars is in a country. */
export function priceIn(world: World, { fee }: Pick<Category, 'fee'>, country?: string) {
  const currencyCode = currencyOf(country);
  return { currencyCode, price: Math.round(fee * exchangeRate(world, 'AUD', currencyCode) * 2) / 2 };
}

export const isAffiliationCode = (code: string) => code.trim().toUpperCase() in affiliationCodes;

export function resourcesOf({ id, name, pages }: HeldEvent, inLang: (texts: Texts) => string): EventResource[] {
  return [
    {
      id: id * 100,
      resourceType: IMG_BACKGROUND,
      resourceName: '',
      link: `/drawings/photo-${encodeURIComponent(name[0])}`,
    },
    ...pages.map((page, place) => ({
      id: id * 100 + place + 1,
      resourceType: LINK_EVENT,
      resourceName: inLang(page),
      link: `/drawings/banner-${encodeURIComponent(inLang(page))}`,
    })),
  ];
}

const enrolment = (id: number, days: number, more: Partial<Enrolment>): Enrolment => ({
  id,
  byId: 1,
  studentId: 1,
  categoryId: 41,
  date: daysAgo(days),
  isSubmitted: false,
  genreId: null,
  musicTitle: '',
  videoLink: '',
  photoIdUrl: '',
  ...more,
});

/** Mia has taken part once, and Daniel, her teacher, is about to send in a student's performance. */
export const startingEnrolments = () => [
  enrolment(1, 70, {
    isSubmitted: true,
    payment: { id: 2, currency: 'AUD', amount: 35 },
    genreId: 1,
    musicTitle: 'Nocturne',
    videoLink: '/files/tune.mp4',
    photoIdUrl: '/drawings/portrait-female-Mia',
  }),
  enrolment(2, 4, {
    byId: 2,
    studentId: 6,
    categoryId: 12,
    payment: { id: 3, currency: 'AUD', amount: 35 },
    musicTitle: 'Für Elise',
  }),
];
