import { escape } from './drawings';
import { examPrice } from './world/exams';
import { grades } from './world/reference';
import { inLang, type Lang } from './world/texts';
import type { World } from './world/world';

/** The pages of the exam board's server that the app shows as they are. */
export function examBoardPage(world: World, name: string, lang: Lang) {
  if (name === 'fee-structure') {
    const country = world.settings.country;
    const rows = grades(lang).map(({ id, gradeName }) => {
      const { currencyCode, amount } = examPrice(world, id, country);
      return `<tr><td>${escape(gradeName)}<td>${currencyCode} ${amount}`;
    });
    return {
      title: inLang(lang, ['Fees', '费用', '費用']),
      content: `<table cellpadding="8">${rows.join('')}</table>`,
    };
  }
  if (name !== 'exam-guidelines') return null;
  const rules = [
    [
      'Play the pieces of your grade from the syllabus, each in one recording.',
      '演奏大纲中本级别的曲目，每首一次录完。',
      '演奏大綱中本級別的曲目，每首一次錄完。',
    ],
    ['Your hands and your face can be seen all the time.', '全程须看到您的双手和面部。', '全程須看到您的雙手和面部。'],
    ['Hand the recordings in before the exam expires.', '请在考试到期前提交录像。', '請在考試到期前提交錄影。'],
  ] as const;
  return {
    title: inLang(lang, ['Guidelines', '考级指南', '考級指南']),
    content: `<ul>${rules.map(rule => `<li>${inLang(lang, rule)}`).join('')}</ul>`,
  };
}
