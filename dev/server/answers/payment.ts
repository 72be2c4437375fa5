import * as api from '@/api';
import type { Payment } from '@/api/payment';
import { answer, refuse, type Request } from '../answer';
import { grades, instruments } from '../world/reference';
import { inLang, type Lang } from '../world/texts';
import { daysAgo } from '../world/times';

/** Until exams and events bring payments about, everybody has made the same. */
const payments = (lang: Lang): Payment[] => [
  {
    id: 1,
    paymentDateTime: daysAgo(3),
    paymentCurrency: 'AUD',
    paymentAmount: '120.50',
    paymentType: 'EXEN',
    paymentTypeName: inLang(lang, ['Exam enrolment', '考级报名', '考級報名']),
    paymentGateway: 'BT',
    examId: 1,
    instrumentName: instruments(lang)[0].name,
    grade: grades(lang)[5].gradeName,
  },
  {
    id: 2,
    paymentDateTime: daysAgo(40),
    paymentCurrency: 'AUD',
    paymentAmount: '35.00',
    paymentType: 'EVEN',
    paymentTypeName: inLang(lang, ['Event enrolment', '活动报名', '活動報名']),
    paymentGateway: 'APCN',
    eventEnrolmentId: 1,
    eventName: inLang(lang, ['Young Pianists', '少年钢琴比赛', '少年鋼琴比賽']),
    subEventName: inLang(lang, ['Under 18', '18 岁以下', '18 歲以下']),
  },
];

answer(api.getPaymentHistories, ({ lang }) => ({ paymentHistory: payments(lang) }));

function sendReceipt({ world, user, lang, body: { paymentId } }: Request<unknown, { paymentId: number }>) {
  const { paymentTypeName, paymentCurrency, paymentAmount } =
    payments(lang).find(({ id }) => id === paymentId) ?? refuse(404);
  world.mails.push({
    to: user.record.email,
    subject: inLang(lang, ['Your receipt', '您的收据', '您的收據']),
    text: `${paymentTypeName}: ${paymentCurrency} ${paymentAmount}`,
  });
  return { success: true };
}
answer(api.sendPaymentReceiptToEmail, sendReceipt);
answer(api.sendLumarisPaymentReceiptToEmail, sendReceipt);
