/*
 * Holds the fixed lists and texts that the app asks for: instruments, music types, grades,
 * teaching places, discount codes, start-up settings, banners and help. Texts stand in English,
 * simplified and traditional Chinese, in this order, and are narrowed to one language when a
 * function is called with it. Ids come from an entry's place in its list: from 1 for instruments
 * and music types, from 0 for grades, so that Grade 5 has id 5 and Preliminary has 0. Moving or
 * inserting an entry therefore changes the ids of those after it.
 */
import type { Banners, Faq, InitData } from '@/api/startUp';
import { inLang, type Lang, type Texts } from './texts';

// prettier-ignore
export const instrumentNames: Texts[] = [
  ['Piano', '钢琴', '鋼琴'], ['Violin', '小提琴', '小提琴'], ['Viola', '中提琴', '中提琴'], ['Cello', '大提琴', '大提琴'], ['Flute', '长笛', '長笛'],
  ['Clarinet', '单簧管', '單簧管'], ['Guitar', '吉他', '吉他'], ['Singing', '声乐', '聲樂'], ['Guzheng', '古筝', '古箏'], ['Erhu', '二胡', '二胡'],
];
/**
 * Takes the texts first and the language later, so a list is set up once and can be read in any
 * language. The id is the place plus 1 and doesn't depend on the language.
 */
const listed = (texts: Texts[]) => (lang: Lang) =>
  texts.map((each, place) => ({ id: place + 1, name: inLang(lang, each) }));
/**
 * Piano is 1 and Erhu is 10. A new instrument belongs at the end of instrumentNames, or the ids
 * already stored elsewhere would point to a different one.
 */
export const instruments = listed(instrumentNames);
/**
 * Classical is 1, Popular 2 and Traditional Chinese 3.
 */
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

/** Codes that make an exam cheaper: by a percentage with type 1, by an amount in the exam's currency with type 0. */
export const affiliationCodes: Record<string, { discount: number; type: number }> = {
  MUSIC10: { discount: 10, type: 1 },
  'TERM/20': { discount: 20, type: 0 },
  SCHOLARSHIP: { discount: 10_000, type: 0 },
};

const welcome: Texts = ['Exam enrolments are open all year round.', '考级全年接受报名。', '考級全年接受報名。'];

/**
 * The origin must come without a slash at its end, since each path adds its own. The patterns are
 * strings because a RegExp doesn't survive JSON. Dots in the origin are escaped, or they would
 * stand for any character: "app.test" becomes "app\.test". The first pattern is tied to the start
 * of the text and takes files of this origin; the second also takes the video sites it lists.
 */
export const initData = (lang: Lang, origin: string): InitData => ({
  uploadVideoUrl: `${origin}/video-store/`,
  message: inLang(lang, welcome),
  vmxVideoRegex: `^${origin.replace(/\./g, '\\.')}/files/`,
  validVideoRegex: `(youtube\\.com|youtu\\.be|vimeo\\.com|youku\\.com|${origin.replace(/\./g, '\\.')}/files)/`,
  shareAppLink: `${origin}/lumaris/start`,
  lumarisUrl: `${origin}/lumaris/api/`,
  chatServerUrl: origin,
});

/**
 * The path carries the text to be drawn, so each language has a banner address of its own.
 * Encoding is needed for the spaces and Chinese characters, and above all for "?", which would
 * otherwise begin the query and cut the text off; it becomes "%3F".
 */
const banner = (lang: Lang, texts: Texts) => ({
  url: `/drawings/banner-${encodeURIComponent(inLang(lang, texts))}`,
  aspectRatio: 640 / 240,
});
// prettier-ignore
export const banners = (lang: Lang): Banners => ({
  referralBanner: banner(lang, ['Invite friends, earn rewards', '邀请好友，赢取奖励', '邀請好友，贏取獎勵']),
  homeAdminBanner: banner(lang, ['Questions? Chat with us.', '有问题？来和我们聊聊', '有問題？來和我們聊聊']),
});

/**
 * A tuple, so that the texts below can be written without field names; the order, title before
 * content, is what faq relies on when it takes them apart.
 */
type Question = [title: Texts, content: Texts];
// prettier-ignore
const questions: [section: Texts, Question[]][] = [
  [['Lessons', '课程', '課程'], [
    [['How do I book a lesson?', '如何预约课程？', '如何預約課程？'], ['Open a teacher\'s profile, choose a free time and pay from your wallet.', '打开老师的主页，选择空闲时间，再用钱包付款。', '打開老師的主頁，選擇空閒時間，再用錢包付款。']],
    [['Can I move a lesson?', '可以更改上课时间吗？', '可以更改上課時間嗎？'], ['Yes. Ask for another time on the lesson\'s page; your teacher confirms it.', '可以。在课程页面申请新的时间，由老师确认。', '可以。在課程頁面申請新的時間，由老師確認。']],
  ]],
  [['Video calls', '视频通话', '視訊通話'], [
    [['What do I need for a lesson?', '上课需要准备什么？', '上課需要準備什麼？'], ['A phone or tablet that stands by itself, your instrument, and a quiet room. Before the first lesson, try your connection: “Diagnostics” on the home page takes a minute.', '一部能稳定立住的手机或平板、您的乐器和一个安静的房间。第一节课之前，请在首页点击“网络检测”，一分钟即可完成。', '一部能穩定立住的手機或平板、您的樂器和一個安靜的房間。第一節課之前，請在首頁點擊「網路檢測」，一分鐘即可完成。']],
    [['The picture freezes. What can I do?', '画面卡住了怎么办？', '畫面卡住了怎麼辦？'], ['Move closer to your router and close other apps. If it stays, switch off your camera for a while: the sound needs far less.', '请靠近路由器，并关闭其他应用。如果仍然卡顿，可以暂时关闭摄像头：声音需要的网速要低得多。', '請靠近路由器，並關閉其他應用程式。如果仍然卡頓，可以暫時關閉鏡頭：聲音需要的網速要低得多。']],
  ]],
  [['Wallet', '钱包', '錢包'], [
    [['When does a deposit arrive?', '充值何时到账？', '充值何時到賬？'], ['At once with a card, within minutes with Alipay and WeChat Pay.', '银行卡即时到账，支付宝和微信支付几分钟内到账。', '銀行卡即時到賬，支付寶和微信支付幾分鐘內到賬。']],
    [['How long does a withdrawal take?', '提现需要多久？', '提現需要多久？'], ['We pay withdrawals within five working days.', '我们会在五个工作日内处理提现。', '我們會在五個工作日內處理提現。']],
  ]],
  [['Account', '帐号', '帳號'], [
    [['I have forgotten my password.', '忘记密码怎么办？', '忘記密碼怎麼辦？'], ['Press “Forgot password” where you sign in. We send you a link that is good for one day.', '在登录页面点击“忘记密码”，我们会向您的邮箱发送一个当天有效的链接。', '在登入頁面點擊「忘記密碼」，我們會向您的信箱寄送一個當天有效的連結。']],
    [['How do I delete my account?', '如何注销帐号？', '如何刪除帳號？'], ['Write to us by email from the address of the account. What we keep, and for how long, is written at https://www.example.com/privacy.', '请用注册邮箱给我们发邮件。我们保留哪些信息、保留多久，详见 https://www.example.com/privacy。', '請用註冊信箱寫信給我們。我們保留哪些資料、保留多久，詳見 https://www.example.com/privacy。']],
  ]],
];

/**
 * Keeps sections and questions in the order in which they are written above.
 */
export const faq = (lang: Lang): Faq[] =>
  questions.map(([section, data]) => ({
    section: inLang(lang, section),
    data: data.map(([title, content]) => ({ title: inLang(lang, title), content: inLang(lang, content) })),
  }));
