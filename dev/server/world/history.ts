import type { PaymentMethodDetail } from '@/api/fund';
import type { NotificationType } from '@/utils/notifications';
import { addCall, join, move, tellOf } from './calls';
import { newOffer, type Offer } from './offers';
import { addConversations } from './conversations';
import { giveGift } from './gifts';
import { answerLessonRequest, askForLesson } from './lessonRequests';
import { notify } from './notices';
import { endorse, review } from './opinions';
import { nameOf, type Person } from './people';
import { schoolOf } from './schools';
import type { Texts } from './texts';
import { daysAgo, MINUTE, periodFrom, startOn, timestamp } from './times';
import { askForTime } from './timeWishes';
import { book, toAmount } from './wallets';
import type { World } from './world';

const card: [Texts, string][] = [[['Paid with', '付款方式', '付款方式'], 'Card']];

/** What Daniel, the teacher, offers: lessons on any day and on Saturdays, and a meet on any day. */
const offersOf = (daniel: Person) => [
  newOffer(daniel, { id: 41, fee: 45, from: 6, to: 9 }),
  newOffer(daniel, { id: 42, fee: 45, from: 1, to: 1.75, recurringDay: 7 }),
  newOffer(daniel, { id: 51, type: 'ms', fee: 15, from: 10, to: 11 }),
];

/** What the people of a fresh world have done before it starts: lessons, payments, and what they were told. */
export function addHistory(world: World) {
  const [mia, daniel, grace, tom, xiaoyu, noah, ava] = world.people;
  /** What is older than ten days has been read. Things happen at different hours. */
  const at = (days: number) => ({ date: daysAgo(days + ((Math.round(days) * 5) % 9) / 24), isRead: days > 10 });
  const [lessons, onSaturdays, meets] = offersOf(daniel);
  world.offers.push(lessons, onSaturdays, meets);

  const hold = (offer: Offer, days: number, students: Person[], id?: number) => {
    const call = addCall(world, offer, startOn(-days, offer === meets ? 10 : 6), { id });
    const done = { ...at(days), date: timestamp(Date.parse(call.end_date_time)) };
    for (const seat of students.map(student => join(world, call, student, at(days + 4))))
      move(world, call, seat, 'CP', done);
    call.status = 'CP';
    return done;
  };
  for (let week = 38; week > 0; week--) {
    if (week % 5 === 3) book(world, mia, 'deposit', week === 38 ? 38500 : 25000, { ...at(week * 7 + 6), rows: card });
    hold(lessons, week * 7, [mia]);
    if (week % 2) continue;
    if (week % 8 === 6) book(world, noah, 'deposit', 20000, { ...at(week * 7 + 6), rows: card });
    hold(lessons, week * 7 - 2, [noah]);
    if (week > 24) continue;
    if (week % 8 === 0)
      book(world, xiaoyu, 'deposit', 100000, {
        ...at(week * 7 + 6),
        rows: [[['Paid with', '付款方式', '付款方式'], 'Alipay']],
      });
    hold(lessons, week * 7 - 1, [xiaoyu]);
  }
  const cancelled = addCall(world, lessons, startOn(-19));
  move(world, cancelled, join(world, cancelled, mia, at(24)), 'CSM', at(20));
  hold(meets, 12, [mia, noah, xiaoyu], 701);
  addComing(world, { lessons, meets, mia, daniel, xiaoyu, noah });

  const { date } = hold(lessons, 1, [mia], 70);
  giveGift(world, mia, daniel, 3, { date, callId: 70 });
  for (const [giftId, days] of [
    [1, 40],
    [1, 26],
    [2, 12],
  ])
    giveGift(world, daniel, mia, giftId, at(days));
  ava.referrerId = mia.record.id;
  ava.record.hasFilledReferralCode = true;
  book(world, mia, 'referral', 1000, { ...at(33), partnerId: ava.record.id });
  book(world, mia, 'adjustment', 0, at(31));

  const methods: [Person, Omit<PaymentMethodDetail, 'id'>][] = [
    [mia, { payment_method_type_id: 2, beneficiary_name: 'Mia Chen', paypal_email: 'student@example.com' }],
    [
      daniel,
      {
        payment_method_type_id: 3,
        beneficiary_name: 'Daniel Okafor',
        bank_acc_no: '10482266',
        bsb: '063000',
        bank_country: 'Australia',
      },
    ],
    [daniel, { payment_method_type_id: 2, beneficiary_name: 'Daniel Okafor', paypal_email: 'teacher@example.com' }],
    [xiaoyu, { payment_method_type_id: 1, beneficiary_name: '王小雨', alipay_mobile: '13800000005' }],
  ];
  for (const [{ wallet }, method] of methods) wallet.paymentMethods.push({ id: world.newId(), ...method });
  for (const days of [150, 95, 38, 3]) {
    const date = daysAgo(days);
    const isPaid = days > 5;
    daniel.wallet.withdrawals.push({
      ...daniel.wallet.paymentMethods[0],
      id: world.newId(),
      created_at: date,
      withdrawal_date: isPaid ? daysAgo(days - 3) : null,
      status: isPaid ? ['Paid', '已支付', '已支付'] : ['Processing', '处理中', '處理中'],
      amount: toAmount(60000),
      currency_code: 'AUD',
    });
    book(world, daniel, 'withdrawal', -60000, { ...at(days), rows: [[['To', '收款人', '收款人'], 'Daniel Okafor']] });
    if (isPaid)
      notify(
        world,
        daniel,
        'withdrawal',
        ['We have paid your withdrawal of AUD 600.00.', '您的提现 AUD 600.00 已支付。', '您的提現 AUD 600.00 已支付。'],
        at(days - 3),
      );
  }

  // Daniel's school earns by its other teachers.
  const pupil = world.personById(20)!;
  const isAtSchool = ({ hostId }: Offer) =>
    hostId !== daniel.record.id && schoolOf(world, world.personById(hostId)!) === world.schools[0];
  book(world, pupil, 'deposit', 50000, { ...at(70), rows: card });
  for (const days of [60, 32, 11]) hold(world.offers.find(isAtSchool)!, days, [pupil]);

  endorse(world, mia, daniel, { id: 51, rating: 5, comment: 'Mia listens, practises and asks good questions.' }, at(3));
  review(world, daniel, mia, { rating: 5, comment: 'I finally enjoy scales!' }, at(4));
  addConversations(world, { mia, daniel, grace, tom, xiaoyu, noah });
  addNotices(world, { mia, daniel, xiaoyu });
}

/** Lessons of these days: one is confirmed, one has just ended, one waits for an answer, and so does a place in a meet. */
function addComing(
  world: World,
  {
    lessons,
    meets,
    mia,
    daniel,
    xiaoyu,
    noah,
  }: Record<'lessons' | 'meets', Offer> & Record<'mia' | 'daniel' | 'xiaoyu' | 'noah', Person>,
) {
  const confirmed = addCall(world, lessons, startOn(2), { id: 71 });
  move(world, confirmed, join(world, confirmed, mia, { date: daysAgo(3) }), 'CF', { date: daysAgo(2) });
  tellOf(world, confirmed, {
    to: mia,
    from: daniel,
    notice: 'studentBooking',
    says: ['Your lesson with {0} starts on {1}.', '您与 {0} 的课程将于 {1} 开始。', '您與 {0} 的課程將於 {1} 開始。'],
    date: daysAgo(0.02),
  });
  askForTime(world, confirmed, daniel, { id: 61, ...periodFrom(startOn(4, 7), 45), notes: '' }, { date: daysAgo(1) });

  const ended = addCall(world, lessons, new Date().setUTCSeconds(0, 0) - 50 * MINUTE, { id: 72 });
  move(world, ended, join(world, ended, noah, { date: daysAgo(3) }), 'CF', { date: daysAgo(2) });
  ended.status = ended.seats[0].status = 'IP';
  join(world, addCall(world, lessons, startOn(3), { id: 73 }), xiaoyu, { date: daysAgo(1) });

  const meet = addCall(world, meets, startOn(5, 10), { id: 702 });
  move(world, meet, join(world, meet, noah, { date: daysAgo(2) }), 'CF', { date: daysAgo(1) });
  join(world, meet, xiaoyu, { date: daysAgo(0.6) });

  const request = (id: number, days: number, description: string, asked: number) =>
    askForLesson(world, mia, daniel, { id, ...periodFrom(startOn(days), 45), description }, { date: daysAgo(asked) });
  answerLessonRequest(world, request(801, 6, 'Could we look at the Chopin together?', 4), 2, { date: daysAgo(2) });
  request(802, 8, 'I would like to go through my scales before the exam.', 0.3);
}

/** What videos and schools will bring about by themselves one day, and what is told to all. */
function addNotices(world: World, { mia, daniel, xiaoyu }: Record<'mia' | 'daniel' | 'xiaoyu', Person>) {
  const teacher = nameOf(daniel);
  // prettier-ignore
  const rows: [Person, NotificationType, days: number, Texts, Omit<Parameters<typeof notify>[4], 'date' | 'isRead'>][] = [
    [mia, 'freeTeacher', 0.4, [`${teacher} is free for a lesson now.`, `${teacher} 现在有空上课。`, `${teacher} 現在有空上課。`], { from: daniel }],
    [mia, 'video', 5, ['Your video “Clair de lune” has reached 100 likes.', '您的视频《月光》已获得 100 个赞。', '您的影片《月光》已獲得 100 個讚。'], { video_id: 1 }],
    [mia, 'school', 14, ['Southbank School of Music has accepted you.', 'Southbank 音乐学校已接受您的加入申请。', 'Southbank 音樂學校已接受您的加入申請。'], { organisation_id: 1 }],
    [daniel, 'schoolApplicants', 1.5, ['A teacher would like to join your school.', '有老师申请加入您的学校。', '有老師申請加入您的學校。'], { organisation_id: 1 }],
    ...[mia, xiaoyu].map((person): typeof rows[number] => [person, 'announcement', 8, [
      'We are updating our servers on the coming weekend. Lessons that have been booked will take place as planned, but deposits and withdrawals may take a few hours longer than usual. Thank you for your patience.',
      '我们将于本周末升级服务器。已预约的课程将照常进行，但充值和提现的到账时间可能比平时延长几个小时。升级期间，您仍可观看视频、浏览老师主页以及与老师聊天。感谢您的耐心与理解，祝您学习愉快！',
      '我們將於本週末升級伺服器。已預約的課程將照常進行，但充值和提現的到賬時間可能比平時延長幾個小時。升級期間，您仍可觀看影片、瀏覽老師主頁以及與老師聊天。感謝您的耐心與理解，祝您學習愉快！',
    ], {}]),
  ];
  for (const [person, type, days, texts, subject] of rows)
    notify(world, person, type, texts, { date: daysAgo(days), isRead: days > 10, ...subject });
}
