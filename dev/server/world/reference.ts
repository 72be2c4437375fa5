import type { Banners, Faq, InitData } from '@/api/startUp';
import { inLang, type Lang, type Texts } from './texts';

// prettier-ignore
export const instrumentNames: Texts[] = [
  ['Piano', '钢琴', '鋼琴'], ['Violin', '小提琴', '小提琴'], ['Viola', '中提琴', '中提琴'], ['Cello', '大提琴', '大提琴'], ['Flute', '长笛', '長笛'],
  ['Clarinet', '单簧管', '單簧管'], ['Guitar', '吉他', '吉他'], ['Singing', '声乐', '聲樂'], ['Guzheng', '古筝', '古箏'], ['Erhu', '二胡', '二胡'],
];
const listed = (texts: Texts[]) => (lang: Lang) =>
  texts.map((each, place) => ({ id: place + 1, name: inLang(lang, each) }));
export const instruments = listed(instrumentNames);
export const musicTypes = listed([
  ['Classical', '古典', '古典'],
  ['Popular', '流行', '流行'],
  ['Traditional Chinese', '民乐', '國樂'],
]);

// prettier-ignore
export const grades = (lang: Lang) => ([
  ['Preliminary', '预备级', '預備級'],
  ...Array.from({ length: 8 }, (_, place): Texts => [`Grade ${place + 1}`, `${place + 1} 级`, `${place + 1} 級`]),
  ['PVMX (Performance Certificate)', 'PVMX 演奏证书', 'PVMX 演奏證書'], ['AVMX (Associate Diploma)', 'AVMX 准文凭', 'AVMX 准文憑'],
  ['LVMX (Licentiate Diploma)', 'LVMX 专业文凭', 'LVMX 專業文憑'], ['FVMX (Fellowship Diploma)', 'FVMX 院士文凭', 'FVMX 院士文憑'],
] as Texts[]).map((texts, id) => ({ id, gradeName: inLang(lang, texts) }));

// prettier-ignore
export const teachLocations = (lang: Lang) => Object.entries({
  Home: ['At home', '家中', '家中'], Studio: ['Private studio', '私人琴室', '私人琴室'], School: ['School', '学校', '學校'], Others: ['Others', '其他', '其他'],
} satisfies Record<string, Texts>).map(([key, texts]) => ({ key, label: inLang(lang, texts) }));

/** Codes that give a discount on an exam, in the exam's currency. */
export const affiliationCodes: Record<string, { discount: number; type: number }> = {
  MUSIC10: { discount: 10, type: 1 },
  'TERM/20': { discount: 20, type: 2 },
};

const welcome: Texts = ['Exam enrolments are open all year round.', '考级全年接受报名。', '考級全年接受報名。'];

export const initData = (lang: Lang, origin: string): InitData => ({
  uploadVideoUrl: `${origin}/video-store/`,
  message: inLang(lang, welcome),
  vmxVideoRegex: `^${origin.replace(/\./g, '\\.')}/files/`,
  validVideoRegex: `(youtube\\.com|youtu\\.be|vimeo\\.com|youku\\.com|${origin.replace(/\./g, '\\.')}/files)/`,
  shareAppLink: `${origin}/lumaris/start`,
  lumarisUrl: `${origin}/lumaris/api/`,
  chatServerUrl: origin,
});

const banner = (lang: Lang, texts: Texts) => ({
  url: `/drawings/banner-${encodeURIComponent(inLang(lang, texts))}`,
  aspectRatio: 640 / 240,
});
// prettier-ignore
export const banners = (lang: Lang): Banners => ({
  referralBanner: banner(lang, ['Invite friends, earn rewards', '邀请好友，赢取奖励', '邀請好友，贏取獎勵']),
  homeAdminBanner: banner(lang, ['Questions? Chat with us.', '有问题？来和我们聊聊', '有問題？來和我們聊聊']),
});

type Question = [title: Texts, content: Texts];
// prettier-ignore
const questions: [section: Texts, Question[]][] = [
  [['Lessons', '课程', '課程'], [
    [['How do I book a lesson?', '如何预约课程？', '如何預約課程？'], ['Open a teacher\'s profile, choose a free time and pay from your wallet.', '打开老师的主页，选择空闲时间，再用钱包付款。', '打開老師的主頁，選擇空閒時間，再用錢包付款。']],
    [['Can I move a lesson?', '可以更改上课时间吗？', '可以更改上課時間嗎？'], ['Yes. Ask for another time on the lesson\'s page; your teacher confirms it.', '可以。在课程页面申请新的时间，由老师确认。', '可以。在課程頁面申請新的時間，由老師確認。']],
  ]],
  [['Wallet', '钱包', '錢包'], [
    [['When does a deposit arrive?', '充值何时到账？', '充值何時到賬？'], ['At once with a card, within minutes with Alipay and WeChat Pay.', '银行卡即时到账，支付宝和微信支付几分钟内到账。', '銀行卡即時到賬，支付寶和微信支付幾分鐘內到賬。']],
    [['How long does a withdrawal take?', '提现需要多久？', '提現需要多久？'], ['We pay withdrawals within five working days.', '我们会在五个工作日内处理提现。', '我們會在五個工作日內處理提現。']],
  ]],
];

export const faq = (lang: Lang): Faq[] =>
  questions.map(([section, data]) => ({
    section: inLang(lang, section),
    data: data.map(([title, content]) => ({ title: inLang(lang, title), content: inLang(lang, content) })),
  }));
