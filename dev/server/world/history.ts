import type { PaymentMethodDetail } from '@/api/fund';
import { addCall, heldOf, join, move } from './calls';
import { lessonOnDay, lessonRequestOf } from './lessons';
import { notify } from './notices';
import type { Person } from './people';
import type { Texts } from './texts';
import { daysAgo, lessonTime } from './times';
import { book, endOf, toAmount } from './wallets';
import type { World } from './world';

const card: [Texts, string][] = [[['Paid with', '付款方式', '付款方式'], 'Card']];
const name = ({ record }: Person) => `${record.firstName} ${record.lastName}`;

/** What the people of a fresh world have done before it starts: lessons, payments, and what they were told. */
export function addHistory(world: World) {
  const [mia, daniel, grace, tom, xiaoyu, noah, ava] = world.people;
  /** What is older than ten days has been read. Things happen at different hours. */
  const at = (days: number) => ({ date: daysAgo(days + ((Math.round(days) * 5) % 9) / 24), isRead: days > 10 });

  const lesson = (student: Person, days: number, cents: number) => {
    const call = addCall(world, daniel, Date.parse(`${lessonTime(days)}Z`));
    move(world, call, join(world, call, student, cents, at(days + 4)), 'CP', {
      ...at(days),
      date: endOf(heldOf(call)),
    });
    return call;
  };
  for (let week = 38; week > 0; week--) {
    if (week % 5 === 3) book(world, mia, 'deposit', week === 38 ? 38500 : 25000, { ...at(week * 7 + 6), rows: card });
    lesson(mia, week * 7, 4500);
    if (week % 2) continue;
    if (week % 8 === 6) book(world, noah, 'deposit', 20000, { ...at(week * 7 + 6), rows: card });
    lesson(noah, week * 7 - 2, 4500);
    if (week > 24) continue;
    if (week % 8 === 0)
      book(world, xiaoyu, 'deposit', 100000, {
        ...at(week * 7 + 6),
        rows: [[['Paid with', '付款方式', '付款方式'], 'Alipay']],
      });
    lesson(xiaoyu, week * 7 - 1, 21150);
  }

  const cancelled = addCall(world, daniel, Date.parse(`${lessonTime(19)}Z`));
  move(world, cancelled, join(world, cancelled, mia, 4500, at(24)), 'CSM', at(20));
  const meet = addCall(world, daniel, Date.parse(`${lessonTime(12)}Z`), {
    id: 701,
    scheduleId: 51,
    minutes: 60,
    fee: 1500,
  });
  for (const [student, cents] of [
    [mia, 1500],
    [noah, 1500],
    [xiaoyu, 7050],
  ] as const)
    move(world, meet, join(world, meet, student, cents, at(15)), 'CP', { ...at(12), date: endOf(heldOf(meet)) });
  meet.status = 'CP';
  addComing(world, { mia, daniel, xiaoyu, noah });

  const lastLesson = heldOf(lesson(mia, 1, 4500));
  book(world, mia, 'gift', -200, { date: endOf(lastLesson), partnerId: daniel.record.id, call: lastLesson, giftId: 3 });
  book(world, daniel, 'gift', 160, { date: endOf(lastLesson), partnerId: mia.record.id, call: lastLesson, giftId: 3 });
  for (const [giftId, days] of [
    [1, 40],
    [1, 26],
    [2, 12],
  ])
    book(world, mia, 'gift', 80, { ...at(days), partnerId: daniel.record.id, giftId });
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
        14,
        ['We have paid your withdrawal of AUD 600.00.', '您的提现 AUD 600.00 已支付。', '您的提現 AUD 600.00 已支付。'],
        at(days - 3),
      );
  }

  addNotices(world, { mia, daniel, grace, tom, xiaoyu });
}

/** Lessons of these days: one is confirmed, one has just ended, one waits for an answer. */
function addComing(world: World, { mia, daniel, xiaoyu, noah }: Record<'mia' | 'daniel' | 'xiaoyu' | 'noah', Person>) {
  const confirmed = addCall(world, daniel, Date.parse(lessonOnDay(2).start_date_time), { id: 71 });
  move(world, confirmed, join(world, confirmed, mia, 4500, { date: daysAgo(3) }), 'CF', { date: daysAgo(2) });
  const ended = addCall(world, daniel, Date.now() - 50 * 60_000, { id: 72 });
  join(world, ended, noah, 4500, { date: daysAgo(3) }).status = 'IP';
  ended.status = 'IP';
  join(world, addCall(world, daniel, Date.parse(lessonOnDay(3).start_date_time), { id: 73 }), xiaoyu, 21150, {
    date: daysAgo(1),
  });

  const first = lessonOnDay(-10);
  const offer = {
    hostId: daniel.record.id,
    start_date_time: first.start_date_time,
    end_date_time: lessonOnDay(170).end_date_time,
    start_time: first.start_date_time,
    min_duration: 45,
    price: { fee: 40.5, platformFee: 4.5, gst: 0, totalFee: 45, currencyCode: 'AUD', rate: 1 },
  };
  const inHours = (hours: number) => new Date(Date.parse(first.start_date_time) + hours * 3_600_000).toISOString();
  world.offers.push(
    {
      ...offer,
      slot_type: 's',
      slot_id: 41,
      lesson_id: 31,
      lesson_type_id: 2,
      meet_schedule_id: null,
      recurring_day: null,
      end_time: inHours(3),
    },
    {
      ...offer,
      slot_type: 'ms',
      slot_id: null,
      lesson_id: null,
      lesson_type_id: null,
      meet_schedule_id: 51,
      recurring_day: null,
      start_time: inHours(4),
      end_time: inHours(5),
    },
  );
}

type Cast = Record<'mia' | 'daniel' | 'grace' | 'tom' | 'xiaoyu', Person>;

/** One notification of each kind that opens a scene of its own, and an announcement that opens none. */
function addNotices(world: World, { mia, daniel, grace, tom, xiaoyu }: Cast) {
  const [student, teacher] = [mia, daniel].map(name);
  const next = `{${lessonTime(-2)}}`;
  const lesson_request = lessonRequestOf(mia, daniel, {
    id: 801,
    ...lessonOnDay(5),
    description: 'Could we look at the Chopin together?',
  });
  // prettier-ignore
  const rows: [Person, typeId: number, days: number, Texts, Omit<Parameters<typeof notify>[4], 'date' | 'isRead'>][] = [
    [mia, 5, 0.02, [`Your lesson with ${teacher} starts on ${next}.`, `您与 ${teacher} 的课程将于 ${next} 开始。`, `您與 ${teacher} 的課程將於 ${next} 開始。`], { booking_slot_id: 71, from: daniel }],
    [mia, 33, 0.1, [`${teacher} sent you a message.`, `${teacher} 给您发了一条消息。`, `${teacher} 給您傳了一則訊息。`], { from: daniel }],
    [mia, 29, 0.4, [`${teacher} is free for a lesson now.`, `${teacher} 现在有空上课。`, `${teacher} 現在有空上課。`], { from: daniel }],
    [mia, 34, 1, [`${teacher} would like to move your lesson to ${next}.`, `${teacher} 想把您的课程改到 ${next}。`, `${teacher} 想把您的課程改到 ${next}。`], { booking_slot_id: 71, booking_slot_change_request_id: 61, from: daniel }],
    [mia, 28, 2, [`${teacher} has accepted your lesson request. Book it now.`, `${teacher} 已接受您的课程申请，请立即预约。`, `${teacher} 已接受您的課程申請，請立即預約。`], { lesson_request, from: daniel }],
    [mia, 30, 3, [`${teacher} wrote an endorsement for you.`, `${teacher} 为您写了推荐评价。`, `${teacher} 為您寫了推薦評價。`], { endorsement_id: 51, from: daniel }],
    [mia, 1, 5, ['Your video “Clair de lune” has reached 100 likes.', '您的视频《月光》已获得 100 个赞。', '您的影片《月光》已獲得 100 個讚。'], { video_id: 1 }],
    [mia, 26, 6, [`How was your lesson with ${teacher}? Leave a rating.`, `您与 ${teacher} 的课程如何？请留下评分。`, `您與 ${teacher} 的課程如何？請留下評分。`], { booking_slot_id: 71, from: daniel }],
    [mia, 21, 14, ['Southbank School of Music has accepted you.', 'Southbank 音乐学校已接受您的加入申请。', 'Southbank 音樂學校已接受您的加入申請。'], { organisation_id: 1 }],
    [daniel, 27, 0.05, [`${student} asks you for a lesson on ${next}.`, `${student} 申请在 ${next} 上课。`, `${student} 申請在 ${next} 上課。`], { lesson_request, from: mia }],
    [daniel, 9, 0.3, [`${student} has booked a lesson on ${next}.`, `${student} 预约了 ${next} 的课程。`, `${student} 預約了 ${next} 的課程。`], { booking_slot_id: 71, from: mia }],
    [daniel, 22, 1.5, ['A teacher would like to join your school.', '有老师申请加入您的学校。', '有老師申請加入您的學校。'], { organisation_id: 1 }],
    [daniel, 24, 4, [`${student} has rated your lesson.`, `${student} 评价了您的课程。`, `${student} 評價了您的課程。`], { from: mia }],
    [daniel, 7, 9, ['Two students have joined your group lesson.', '两名学生加入了您的小组课。', '兩名學生加入了您的小組課。'], { meet_id: 701 }],
    [grace, 33, 0.2, [`${student} sent a message to the support.`, `${student} 给客服发了一条消息。`, `${student} 給客服傳了一則訊息。`], { from: mia }],
    [tom, 33, 0.2, [`${student} sent a message to the support.`, `${student} 给客服发了一条消息。`, `${student} 給客服傳了一則訊息。`], { from: mia }],
    ...[mia, xiaoyu].map((person): typeof rows[number] => [person, 2, 8, [
      'We are updating our servers on the coming weekend. Lessons that have been booked will take place as planned, but deposits and withdrawals may take a few hours longer than usual. Thank you for your patience.',
      '我们将于本周末升级服务器。已预约的课程将照常进行，但充值和提现的到账时间可能比平时延长几个小时。升级期间，您仍可观看视频、浏览老师主页以及与老师聊天。感谢您的耐心与理解，祝您学习愉快！',
      '我們將於本週末升級伺服器。已預約的課程將照常進行，但充值和提現的到賬時間可能比平時延長幾個小時。升級期間，您仍可觀看影片、瀏覽老師主頁以及與老師聊天。感謝您的耐心與理解，祝您學習愉快！',
    ], {}]),
  ];
  for (const [person, typeId, days, texts, subject] of rows)
    notify(world, person, typeId, texts, { date: daysAgo(days), isRead: days > 10, ...subject });
}
