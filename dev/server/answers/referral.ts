/*
 * Answers the calls around inviting others: the user's own code with the friends it brought, a
 * check of a code, and a teacher's referral link. The friends are found through the `referrerId`
 * that registration stores on a new person, so the two sides meet only in the world's people.
 */
import * as api from '@/api';
import { answer, refuse } from '../answer';
import { personByReferralCode, referralCodeOf, referralTo } from '../world/referrals';
import { inLang, type Texts } from '../world/texts';

answer(api.getMyReferralCode, ({ world, user, lang, origin }) => {
  const code = referralCodeOf(user);
  // Matches on the record id of the referrer, not on the text of the code. Without friends the
  // list is empty and `numOfEntries` is 0.
  const friends = world.people.filter(({ referrerId }) => referrerId === user.record.id);
  return {
    referralCode: {
      code,
      introText: inLang(lang, [
        'Give friends a free trial lesson and earn a reward.',
        '送朋友一节免费试听课，您也能获得奖励。',
        '送朋友一節免費試聽課，您也能獲得獎勵。',
      ]),
      referralCodeShareMessage: inLang(lang, [
        `Learn music with me. Sign up with my code ${code}.`,
        `和我一起学音乐吧！注册时请填写我的推荐码 ${code}。`,
        `和我一起學音樂吧！註冊時請填寫我的推薦碼 ${code}。`,
      ]),
      referralCodeShareUrl: `${origin}/lumaris/start`,
      numOfEntries: friends.length,
      entries: friends.map(({ record: { firstName, lastName, avatarUrl } }) => ({
        uri: avatarUrl ?? '',
        firstname: firstName,
        lastname: lastName,
      })),
      flyers: (
        [
          ['Learn the piano', '学钢琴', '學鋼琴'],
          ['Find your violin', '学小提琴', '學小提琴'],
          ['Sing out', '学声乐', '學聲樂'],
        ] as Texts[]
      )
        .map(texts => inLang(lang, texts))
        .map(name => ({ fileUrl: `/drawings/flyer-${encodeURIComponent(name)}`, name })),
    },
  };
});

/** Asked before there is an account, too. */
answer(
  api.verifyReferralCode,
  ({ world, body, lang }) =>
    personByReferralCode(world, body.code)
      ? { referralCode: { code: body.code } }
      : { error: { message: inLang(lang, ['This code does not exist.', '此推荐码不存在。', '此推薦碼不存在。']) } },
  { needsUser: false },
);

/** A teacher may do without the reward for whoever brings students. */
answer(api.getReferralLink, ({ world, user, args, origin }) => {
  const teacher = world.teacherBy(args.teachProfileId) ?? refuse(404);
  const link = `${origin}/lumaris/${args.exr === 'true' ? 'exr' : 'r'}/${referralTo(teacher, user)}`;
  // A missing `referralEnabled` counts as true. One of the two links is filled and the other is
  // null: with false, `commissionEnabled` is null and `commissionDisabled` holds the link.
  const hasReward = teacher.record.referralEnabled ?? true;
  return { referralLinks: { commissionEnabled: hasReward ? link : null, commissionDisabled: hasReward ? null : link } };
});
