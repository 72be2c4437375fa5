/*
 * Turns a fixed list of quotes into testimonials in the reader's language. The `from` of a quote
 * is either the id of a person, whose name, picture and country are looked up in the world, or a
 * translated description of somebody without an account. The people are looked up on every call,
 * so a changed name or picture shows the next time.
 */
import type { Testimonial } from '@/api/profile';
import { placeNames } from './places';
import { inLang, type Lang, type Texts } from './texts';
import type { World } from './world';

// prettier-ignore
const testimonials: { from: number | Texts; text: Texts }[] = [
  { from: 1, text: ['My teacher lives a thousand kilometres away, and I see him more often than my friends.', '我的老师住在一千公里外，可我见他的次数比见朋友还多。', '我的老師住在一千公里外，可我見他的次數比見朋友還多。'] },
  { from: 2, text: ['I teach in the morning, rehearse in the afternoon, and nobody has to sit in traffic. What I write on the board is still there a week later.', '我上午上课，下午排练，谁也不用堵在路上。写在白板上的内容，一周后还在。', '我上午上課，下午排練，誰也不用塞在路上。寫在白板上的內容，一週後還在。'] },
  { from: ['A father of two, Adelaide', '两个孩子的父亲，阿德莱德', '兩個孩子的父親，阿德雷德'], text: ['Both passed their exam at the kitchen table.', '两个孩子都在家里的餐桌旁通过了考级。', '兩個孩子都在家裡的餐桌旁通過了考級。'] },
  { from: 5, text: ['I like it when my teacher draws a cat next to the difficult bar.', '我喜欢老师在难的小节旁边画一只小猫。', '我喜歡老師在難的小節旁邊畫一隻小貓。'] },
  { from: ['The choir of a primary school', '一所小学的合唱团', '一所小學的合唱團'], text: ['We found a singing teacher in an afternoon. She has stayed for three years.', '我们用一个下午就找到了声乐老师，她已经教了三年。', '我們用一個下午就找到了聲樂老師，她已經教了三年。'] },
  { from: 60, text: ['Students from six countries, one timetable, one wallet.', '来自六个国家的学生，一张课表，一个钱包。', '來自六個國家的學生，一張課表，一個錢包。'] },
  { from: 45, text: ['I had stopped playing for twenty years. In the first lesson we played a duet.', '我有二十年没有弹琴了。第一节课，我们就弹了二重奏。', '我有二十年沒有彈琴了。第一節課，我們就彈了二重奏。'] },
];

/** What people say about the platform, some of them without an account. */
export const testimonialsFor = (world: World, lang: Lang): Testimonial[] =>
  testimonials.map(({ from, text }, place) => {
    // Undefined both for a description and for an id that nobody has. In the second case the quote
    // is still returned, but with no name, country or description.
    const writer = typeof from === 'number' ? world.personById(from)?.record : undefined;
    // The id is the position in the list, so reordering the quotes renumbers them. Name and
    // description exclude each other: the third quote has `user_id` null and "A father of two,
    // Adelaide" as its English description, while a quote with a number has `userDescription`
    // null.
    return {
      id: place + 1,
      user_id: writer?.id ?? null,
      avatarUrl: writer?.avatarUrl ?? null,
      firstName: writer?.firstName ?? null,
      lastName: writer?.lastName ?? null,
      country: (writer && placeNames(writer, lang).country) ?? null,
      userDescription: typeof from === 'number' ? null : inLang(lang, from),
      testimonial: inLang(lang, text),
    };
  });
