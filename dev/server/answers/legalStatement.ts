import * as api from '@/api';
import { answer } from '../answer';
import { inLang, type Texts } from '../world/texts';

// prettier-ignore
const texts = {
  exam: [
    'An exam is taken by video. You have one year from the day of payment to record your pieces and to hand them in. The fee isn’t refunded once you have enrolled. Please check instrument and grade before you pay: they can’t be changed afterwards.',
    '考级以视频方式进行。自付款之日起，您有一年时间录制并提交曲目。报名后费用不予退还。付款前请核对乐器和级别：之后将无法更改。',
    '考級以影片方式進行。自付款之日起，您有一年時間錄製並提交曲目。報名後費用不予退還。付款前請核對樂器和級別：之後將無法更改。',
  ],
  evaluation: [
    'A teacher of the exam board listens to your piece and writes a report with marks and advice. It isn’t an exam, and there is no certificate. The fee isn’t refunded once it has been paid.',
    '考级委员会的老师将聆听您的演奏，并撰写包含评分和建议的报告。演奏评测不是考级，不颁发证书。付款后费用不予退还。',
    '考級委員會的老師將聆聽您的演奏，並撰寫包含評分和建議的報告。演奏評測不是考級，不頒發證書。付款後費用不予退還。',
  ],
  terms: [
    '1. Each piece is recorded in one take, without cuts or changes to the sound.\n\n2. Hands, instrument and face of the candidate can be seen all the time.\n\n3. The candidate plays alone or with the accompaniment that the syllabus names.\n\n4. What has been submitted can’t be changed any more.\n\n5. The examiner may ask for another recording if the pieces can’t be heard or seen well.\n\n6. Results are sent within four weeks. An appeal is possible once, within a month of the result.',
    '1. 每首曲目须一次录制完成，不得剪辑或修改声音。\n\n2. 全程须能看到考生的双手、乐器和面部。\n\n3. 考生独奏，或使用考纲指定的伴奏。\n\n4. 提交后不可再作更改。\n\n5. 如曲目无法清楚看到或听到，考官可要求重新录制。\n\n6. 成绩将在四周内公布。成绩公布后一个月内可申诉一次。',
    '1. 每首曲目須一次錄製完成，不得剪輯或修改聲音。\n\n2. 全程須能看到考生的雙手、樂器和面部。\n\n3. 考生獨奏，或使用考綱指定的伴奏。\n\n4. 提交後不可再作更改。\n\n5. 如曲目無法清楚看到或聽到，考官可要求重新錄製。\n\n6. 成績將在四週內公佈。成績公佈後一個月內可申訴一次。',
  ],
} satisfies Record<string, Texts>;

// prettier-ignore
const appealOptions: [label: Texts, details: Texts][] = [
  [
    ['Ask about the result', '查询成绩', '查詢成績'],
    ['Tell us what you would like to have checked. This is free; the examiner reads your remarks and looks at the report again.', '请告诉我们您希望复核的内容。此项免费；考官会阅读您的说明并复核报告。', '請告訴我們您希望複核的內容。此項免費；考官會閱讀您的說明並複核報告。'],
  ],
  [
    ['Have it marked again', '重新评分', '重新評分'],
    ['Another examiner listens to your recordings and marks them anew. This costs half of the exam fee.', '由另一位考官重新聆听您的录像并评分。费用为考级费的一半。', '由另一位考官重新聆聽您的錄影並評分。費用為考級費的一半。'],
  ],
];

answer(api.getEnrolExamDisclaimerText, ({ lang }) => ({ disclaimer: inLang(lang, texts.exam) }));
answer(api.getEnrolPieceEvaluationDisclaimerText, ({ lang }) => ({ disclaimer: inLang(lang, texts.evaluation) }));
answer(api.getEnrolExamTnC, ({ lang }) => ({ tnCText: inLang(lang, texts.terms) }));
answer(api.getAppealExamOptions, ({ lang }) => ({
  appealOptions: appealOptions.map(([label, details], key) => ({
    key,
    label: inLang(lang, label),
    details: inLang(lang, details),
  })),
}));
