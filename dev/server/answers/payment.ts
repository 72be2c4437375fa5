import * as api from '@/api';
import type { Payment } from '@/api/payment';
import { answer, refuse, type Request } from '../answer';
import { eventOf } from '../world/events';
import { grades, instruments } from '../world/reference';
import { inLang, type Lang } from '../world/texts';
import { daysAgo } from '../world/times';

type Asker = Pick<Request, 'world' | 'user' | 'lang'>;

/** Until exams bring payments about, everybody has made the same. */
const examPayments = (lang: Lang): Payment[] => [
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
];

const eventPayments = ({ world, user, lang }: Asker): Payment[] =>
  world.enrolments.flatMap(({ id, byId, date, categoryId, payment }) => {
    const found = eventOf(categoryId);
    if (byId !== user.record.id || !payment || !found) return [];
    return {
      id: payment.id,
      paymentDateTime: date,
      paymentCurrency: payment.currency,
      paymentAmount: payment.amount.toFixed(2),
      paymentType: 'EVEN',
      paymentTypeName: inLang(lang, ['Event enrolment', '活动报名', '活動報名']),
      paymentGateway: 'BT',
      eventEnrolmentId: id,
      eventName: inLang(lang, found.event.name),
      subEventName: inLang(lang, found.category.name),
    };
  });

const payments = (asker: Asker) =>
  [...examPayments(asker.lang), ...eventPayments(asker)].sort((one, other) =>
    other.paymentDateTime.localeCompare(one.paymentDateTime),
  );

answer(api.getPaymentHistories, request => ({ paymentHistory: payments(request) }));

function sendReceipt(request: Request<unknown, { paymentId: number }>) {
  const {
    world,
    user,
    lang,
    body: { paymentId },
  } = request;
  const { paymentTypeName, paymentCurrency, paymentAmount } =
    payments(request).find(({ id }) => id === paymentId) ?? refuse(404);
  world.mails.push({
    to: user.record.email,
    subject: inLang(lang, ['Your receipt', '您的收据', '您的收據']),
    text: `${paymentTypeName}: ${paymentCurrency} ${paymentAmount}`,
  });
  return { success: true };
}
answer(api.sendPaymentReceiptToEmail, sendReceipt);
answer(api.sendLumarisPaymentReceiptToEmail, sendReceipt);
