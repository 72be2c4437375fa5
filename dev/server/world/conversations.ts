import { post, roomWith, type Words } from './chats';
import type { Person } from './people';
import { daysAgo } from './times';
import type { World } from './world';

type Line = [from: Person, days: number, words: string | Words];

const asking = (id: number): Words => ({
  message: 'LESSON_REQUEST',
  msg_type_id: 'LESSON_REQUEST',
  data: { lesson_request_id: id },
});

/** What people have written to each other before the world starts. The last lines are unread. */
export function addConversations(
  world: World,
  { mia, daniel, grace, tom, xiaoyu, noah }: Record<'mia' | 'daniel' | 'grace' | 'tom' | 'xiaoyu' | 'noah', Person>,
) {
  const talk = (one: Person, other: Person, lines: Line[]) => {
    const room = roomWith(world, one, other);
    for (const [from, days, words] of lines)
      post(world, room, from, typeof words === 'string' ? { message: words } : words, {
        date: daysAgo(days),
        isRead: days > 0.25,
      });
  };
  // prettier-ignore
  talk(mia, daniel, [
    [daniel, 62, 'Hi Mia, welcome! Which pieces have you played so far?'],
    [mia, 62, 'Hello! Mostly the easy Bach preludes, and a bit of Schumann.'],
    [daniel, 61.9, 'A fine start. Bring the one that you like best.'],
    [mia, 61.9, 'I will 😊'],
    [daniel, 48, 'That was a good lesson. Please practise bars 9 to 16 slowly, hands apart.'],
    [mia, 47, 'How slowly?'],
    [daniel, 47, 'So slowly that nothing goes wrong. 50 on the metronome, then two clicks faster each day.'],
    [mia, 44, 'I am at 62 now and it works!'],
    [daniel, 44, '👏'],
    [mia, 33, 'Can we start Clair de lune?'],
    [daniel, 33, 'Yes, it suits you. Here is the fingering for the first page: /drawings/wide-clair-de-lune'],
    [mia, 32.9, 'Thank you!!'],
    [daniel, 26, 'I heard your recording. The middle part flows now. Listen to the left hand: it should never be louder than the melody, not even in the big chords, and the pedal changes with each new harmony rather than with each bar.'],
    [mia, 26, 'OK, I will try it with less pedal.'],
    [mia, 20, 'I am sorry, I am ill and have to cancel our lesson.'],
    [daniel, 20, 'Get well soon! We will go on next week.'],
    [mia, 13, 'See you at the group lesson tomorrow?'],
    [daniel, 13, 'Yes, at the usual place. Noah and 小雨 will be there as well.'],
    [mia, 9, 'My exam is on the 12th of next month. Am I ready?'],
    [daniel, 9, 'Nearly. The scales need some love.'],
    [mia, 4, asking(801)],
    [daniel, 2, 'With pleasure. The time is free, you can book it.'],
    [mia, 1.2, 'Done, thanks.'],
    [mia, 0.3, asking(802)],
    [daniel, 0.1, 'Let me look at my calendar. Could we also move our next lesson a little?'],
  ]);
  // prettier-ignore
  talk(xiaoyu, daniel, [
    [xiaoyu, 40, '老师好！我是小雨。'],
    [daniel, 40, '小雨你好！很高兴认识你。'],
    [xiaoyu, 15, '老师，这个曲子的第二页太难了。'],
    [daniel, 15, '没关系，我们下节课一起慢慢练。'],
    [xiaoyu, 0.2, '老师，我预约了新的课，可以吗？'],
  ]);
  // prettier-ignore
  talk(noah, daniel, [
    [noah, 6, 'Is it fine if I use my keyboard instead of the piano?'],
    [daniel, 6, 'For now, yes.'],
  ]);
  // prettier-ignore
  talk(mia, grace, [
    [grace, 70, 'Welcome to LUMARIS! Write to us here whenever you have a question.'],
    [mia, 31, 'My wallet shows the wrong amount.'],
    [grace, 31, 'Thank you for telling us. We have put it right.'],
    [tom, 30.9, 'The missing deposit is there now, too.'],
    [mia, 0.2, 'How can I change my e-mail address?'],
  ]);
  talk(noah, tom, [[noah, 0.2, 'My deposit has not arrived yet.']]);
}
