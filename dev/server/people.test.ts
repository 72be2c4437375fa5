/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import type { TeacherMatch, TeacherSearch } from '@/api/findTeacher';
import type { Page } from '@/api/page';
import type { OtherProfile } from '@/api/profile';
import { startServer } from './testServer';
import { anybody } from './world/search';

const server = startServer();
const { signIn } = server;

async function allOf<Entry>(ask: (page: number) => Promise<Page<Entry> | undefined>) {
  const entries: Entry[] = [];
  for (let page = 1, last = 1; page <= last; page++) {
    const { data, last_page } = (await ask(page))!;
    entries.push(...data);
    last = last_page ?? last;
  }
  return entries;
}

const search = (wanted: Partial<TeacherSearch>) =>
  allOf(
    async page => (await api.searchTeacherByCriteria({ ...anybody, createKeyword: false, ...wanted, page })).teachers,
  );
const idsOf = (found: TeacherMatch[]) => found.map(({ teachProfileId }) => teachProfileId).sort();
const rateOf = ({ lumarisRoleProfile }: OtherProfile) => lumarisRoleProfile.price!.profileDisplayAmountPerHour;

test('a search finds whose profile says so, and all of them', async () => {
  await signIn('student@example.com');
  const everybody = await search({});
  expect(new Set(idsOf(everybody)).size).toBe(everybody.length);
  expect(everybody.length).toBeGreaterThan(60);
  const profiles = await Promise.all(everybody.map(({ teachProfileId: tid }) => api.getProfileById({ tid })));

  const speaks = ({ answers }: OtherProfile, language: string) =>
    answers[0].answer.some(({ name }) => name === language);
  const cases: [Partial<TeacherSearch>, (profile: OtherProfile) => boolean][] = [
    [{ languages: [3] }, profile => speaks(profile, 'Cantonese')],
    [{ hourlyRate: 50 }, profile => rateOf(profile) > 0 && rateOf(profile) <= 50],
    [{ hourlyRate: '120+' }, profile => rateOf(profile) >= 120],
    [{ keyword: '小提琴' }, ({ subjects }) => subjects!.some(({ opid }) => opid === 2)],
    [
      { subjects: [1, 9], regions: [1] },
      ({ subjects }) =>
        subjects!.some(({ opid, region }) => [1, 9].includes(opid) && region.some(({ name }) => name === 'Australia')),
    ],
    [{ subjects: [9], keyword: 'nobody like that' }, () => false],
  ];
  for (const [wanted, isWanted] of cases) {
    const expected = profiles.filter(isWanted).map(({ lumarisRoleProfile }) => lumarisRoleProfile.id);
    expect([wanted, idsOf(await search(wanted))]).toEqual([wanted, expected.sort()]);
  }
  const [men, women] = [await search({ gender: 0 }), await search({ gender: 1 })];
  expect(idsOf([...men, ...women])).toEqual(idsOf(everybody));
});

test.each<[string, (teacher: TeacherMatch) => number]>([
  ['last_online', ({ lastLoginAtUtc }) => Date.parse(lastLoginAtUtc ?? '1970-01-01')],
  ['highest_rating', ({ rating }) => Number(rating)],
  ['highest_lesson_fee', ({ price }) => price.profileDisplayAmountPerHour],
  ['lowest_lesson_fee', ({ price }) => -(price.profileDisplayAmountPerHour || Infinity)],
])('%s sorts over all pages', async (sortBy, worth) => {
  await signIn('student@example.com');
  const values = (await search({ sortBy })).map(worth);
  expect(values).toEqual(values.toSorted((one, other) => (one === other ? 0 : other - one)));
});

test('every link and id leads to the same profile', async () => {
  await signIn('student@example.com');
  const daniel = await api.getProfileById({ tid: 202 });
  const { commissionEnabled } = (await api.getReferralLink({ teachProfileId: 202, isExploredReferral: true }))
    .referralLinks;
  const ref = commissionEnabled!.split('/').pop()!;
  const { pidHashed } = daniel.user;
  expect(
    await Promise.all([
      api.getProfileById({ ref }),
      api.getProfileById({ ref, ex: true }),
      api.getProfileByHashedId({ tidHashed: pidHashed }),
      api.getProfileByHashedId({ ytidHashed: pidHashed }),
    ]),
  ).toEqual(Array(4).fill(daniel));
  const noah = await api.getProfileById({ lid: 106 });
  expect(noah).toMatchObject({ role: 'learner', user: { firstName: 'Noah' } });
  for (const name of ['lidHashed', 'ylidHashed'])
    expect(await api.getProfileByHashedId({ [name]: noah.user.pidHashed })).toEqual(noah);
  await expect(api.getProfileByHashedId({ tidHashed: noah.user.pidHashed })).rejects.toBe(404);
  await expect(api.getProfileById({ lid: 103 })).rejects.toBe(404);
});

test('what a teacher changes shows for the student, until the teacher hides', async () => {
  await signIn('teacher@example.com');
  const { subjects } = await api.getTeachingSubject();
  const [, violin] = subjects[0].data;
  const { subjects: own } = (await api.getUserProfile()).data;
  const { subjects: changed } = await api.updateMyTeachingSubject({
    added: [violin, own![0]],
    deleted: own!.slice(0, 2),
  });
  expect(changed.map(({ name }) => name)).toEqual(['Piano', 'Singing', 'Violin']);
  expect(changed[0]).toEqual(own![0]);

  const { subjectProfileId } = changed[2];
  const [australia] = (await api.getSubjectRegion()).region;
  const [beginners] = (await api.getSubjectLevel({ subjectProfileId })).level;
  await api.updateSubjectSpecificRegion({ subjectProfileId, selected: [australia] });
  await api.updateSubjectSpecificLevel({ subjectProfileId, selected: [beginners] });
  await api.updateSubjectFocus({ subjectProfileId, focus: 'Fiddle & jigs' });
  const { answer: languages } = (await api.getQuestions({ questionId: 1 })).questionList;
  await api.updateAnswers({ questionId: 1, selectedAnswers: [languages[4]] });
  const { rateMax } = await api.referenceRateRange();
  await expect(api.updateTeachReferenceRate({ referenceRate: rateMax + 1 })).rejects.toBe(422);
  await api.updateTeachReferenceRate({ referenceRate: '72.00' });

  const chinese = 'xiaoyu@example.com';
  await signIn(chinese);
  const shown = await api.getProfileById({ tid: 202 });
  expect(shown.subjects![2]).toMatchObject({ region: [australia], level: [beginners], areaOfFocus: 'Fiddle & jigs' });
  expect(shown.answers[0].answer.map(({ name }) => name)).toEqual(['Korean']);
  expect(rateOf(shown)).toBe(Math.round(72 * 4.7));

  const isFound = async () => (await api.findTeacherByName({ q: 'okafor dan' })).teachers.data.length === 1;
  expect(await isFound()).toBe(true);
  await signIn('teacher@example.com');
  await api.updateAccountPrivacy();
  await signIn(chinese);
  // The own students still find the teacher, but only by name.
  expect([await isFound(), (await search({ subjects: [13], keyword: 'Lagos' })).length]).toEqual([true, 0]);
  await signIn('new@example.com');
  expect(await isFound()).toBe(false);
});

test('an endorsement is told, shows on both sides, and can be rewritten', async () => {
  await signIn('student@example.com');
  const write = (rating: number, comment: string) => api.submitUserEndorsement({ toUid: 30, rating, comment });
  await expect(write(0, '')).rejects.toBe(422);
  await write(4, 'Good.');
  const written = async () =>
    (await api.getAllMyEndorsement()).endorsements.data.filter(({ to_user_id }) => to_user_id === 30);
  const [first] = await written();
  await write(5, 'Better & better.');
  expect(await written()).toMatchObject([{ id: first.id, rating: 5, comment: 'Better & better.' }]);
  expect((await api.getUserEndorsement({ toUid: 30 })).endorsement).toMatchObject({ rating: 5, maxChar: 300 });

  await signIn('teacher30@example.com');
  const [notice] = (await api.getNotificationListByPage({ page: 1 })).notificationList.data;
  expect((await api.getUserEndorsement({ eId: notice.endorsement_id })).endorsement?.comment).toBe('Better & better.');
  expect((await api.getOtherUserEndorsement({ uid: 30, page: 1 })).endorsements.data[0]).toMatchObject({
    id: first.id,
  });
});

test('a review of a lesson counts for the rating, one of the call only for the lesson', async () => {
  await signIn('student@example.com');
  const review = { revieweeId: 202, reviewerId: 101, lessonId: 70, comment: 'Too short!', anonymous: true };
  const ratingOf = async () => (await api.getProfileById({ tid: 202 })).lumarisRoleProfile;
  const before = await ratingOf();
  await api.submitReviewAsStudent({ ...review, rating: 1, type: 1 });
  expect(await ratingOf()).toEqual(before);
  await api.submitReviewAsStudent({ ...review, rating: 2, type: 0 });
  expect(await ratingOf()).toMatchObject({
    rating_count: before.rating_count + 1,
    total_rating: before.total_rating + 2,
    average_rating: ((before.total_rating + 2) / (before.rating_count + 1)).toFixed(1),
  });
  const [latest] = (await api.getReviewList({ uid: 2 })).reviews.data;
  expect(latest).toMatchObject({ review_text: 'Too short!', anonymous: true });
  expect((await api.getStudentLessonBookingSlot({ id: 70 })).bookingSlot).toMatchObject({
    workReview: { rating: 2 },
    callQualityReview: { rating: 1 },
  });
});

test('after a meet the host reviews each student and the students the host; a review can be rewritten', async () => {
  const meetId = 701;
  const detail = async () => (await api.getScheduledMeet({ meetId })).meet;
  await signIn('teacher@example.com');
  const [first, ...others] = (await api.getAuthoredMeetReviews({ meetId })).reviews;
  expect(
    [first, ...others].map(({ reviewee_first_name, meet_review_id }) => [reviewee_first_name, meet_review_id]),
  ).toEqual([
    ['Mia', null],
    ['Noah', null],
    ['小雨', null],
  ]);
  const review = { meetId, forUserId: first.reviewee_user_id, meetReviewTypeId: first.meet_review_type_id };
  await expect(api.createMeetReview({ ...review, rating: 0, reviewText: '', anonymous: false })).rejects.toBe(422);
  await api.createMeetReview({ ...review, rating: 4, reviewText: 'Good.', anonymous: false });
  const { meet_review_id } = (await detail()).authoredReviews![0];
  await api.updateMeetReview({ meetReviewId: meet_review_id!, rating: 5, reviewText: 'Great.', anonymous: true });

  await signIn('student@example.com');
  await api.createMeetQualityReview({ meetId, rating: 2, reviewText: 'It froze.' });
  expect(await detail()).toMatchObject({
    userReviews: [{ rating: 5, review_text: 'Great.', reviewer_first_name: '' }],
    authoredReviews: [{ reviewee_first_name: 'Daniel', meet_review_id: null }],
    meetQualityReview: { rating: 2, review_text: 'It froze.' },
  });
});

test('a teacher who adds a student may write to the student', async () => {
  await signIn('teacher30@example.com');
  const profile = () => api.getProfileById({ lid: 106 });
  expect(await profile()).toMatchObject({
    canChat: false,
    isAddedTeacherStudent: false,
    cr: { users: [{ ID: 3 }, { ID: 4 }] },
  });
  await api.addTeacherStudent({ learnProfileId: 106 });
  expect(await profile()).toMatchObject({ canChat: true, isAddedTeacherStudent: true, cr: { users: [{ ID: 6 }] } });
  expect((await api.getRelatedStudentList({ page: 1 })).students.data).toMatchObject([{ learn_profile_id: 106 }]);

  await signIn('noah@example.com');
  const teachers = async () => (await api.getRelatedTeacherList({ page: 1 })).teachers.data.map(({ id }) => id);
  expect(await teachers()).toEqual([202, 230]);
  await api.addFavouriteTeacher({ tid: 245 });
  await api.addTeacherStudent({ teachProfileId: 245, relationshipType: 'explore' });
  expect((await api.getFavouriteList()).favouriteList.map(({ teach_profile_id }) => teach_profile_id)).toEqual([245]);
  await api.removeTeacherStudent({ teachProfileId: 230 });
  expect(await teachers()).toEqual([202]);
});

test('a film is a part of the collection, can be liked and introduce its teacher', async () => {
  await signIn('teacher30@example.com');
  const { playbackUrl } = await api.quickUpload({ videoPath: '/films/jig.mp4', title: 'A jig', synopsis: '' });
  const [short] = (await api.getOneMinVideo({ page: 1 })).videos.data;
  const { introVideo } = await api.saveIntroVid({ vid: short.video_id });
  expect(await (await fetch(introVideo.video_url)).text()).toBe('/films/jig.mp4');

  await signIn('student@example.com');
  expect((await api.getProfileById({ tid: 230 })).user.introVideo).toEqual(introVideo);
  const { video } = await api.getVideoByDeepLink({ videoCode: playbackUrl!.split('/').pop()! });
  expect(await api.likeVideo({ videoId: video.video_id })).toEqual({ likeCount: 1 });
  await api.likeVideo({ videoId: video.video_id });
  const [shown] = (await api.getOtherUserAchievementList({ id: 30 })).items;
  expect(shown).toMatchObject({ video_title: 'A jig', like_count: 1, liked: true });
  expect(await api.unlikeVideo({ videoId: video.video_id })).toEqual({ likeCount: 0 });
  await expect(api.deleteAchievement(shown)).rejects.toBe(404);
});

test('photos are for who is signed in; a reviewed certificate raises the level', async () => {
  await signIn('student@example.com');
  const upload = (achievementTypeId: 1 | 2) =>
    api.uploadCertificate({ achievementTypeId, filePath: '/album/stage.jpg', remarks: 'On stage' });
  await upload(2);
  const [photo] = (await api.getAchievementList()).items;
  const headers = { Authorization: `Bearer ${server.token}` };
  expect([(await fetch(photo.thumbnail)).status, (await fetch(photo.thumbnail, { headers })).status]).toEqual([
    401, 200,
  ]);
  expect(await (await fetch(photo.share_url!)).text()).toBe('/album/stage.jpg');
  await api.deleteAchievement(photo);
  expect((await api.getAchievementList()).items).not.toContainEqual(photo);

  await upload(1);
  const level = async () => (await api.getLumarisProfile()).userLevel.level;
  const before = await level();
  const newest = async () => (await api.getUploadedCertificates({ page: 1 })).certificates.data[0];
  expect(await newest()).toMatchObject({ remarks: 'On stage', reviewed: 0 });
  await fetch(server.standIn.world.mails[0].link!);
  expect([(await newest()).reviewed, await level()]).toEqual([1, before + 1]);
});

test('a school shows what its administrator uploads', async () => {
  const upload = () =>
    api.uploadCertificate({ achievementTypeId: 4, orgId: 1, filePath: '/album/choir.jpg', remarks: 'Our choir' });
  await signIn('student@example.com');
  await expect(upload()).rejects.toBe(403);
  const collection = async () => (await api.getSchoolAchievementList({ orgId: 1 })).items;
  const before = await collection();
  await signIn('teacher@example.com');
  await upload();
  await signIn('student@example.com');
  const [photo, ...others] = await collection();
  expect([photo.synopsis, others]).toEqual(['Our choir', before]);
  await expect(api.deleteSchoolAchievement(photo)).rejects.toBe(403);
});

test('a player gets the part of a film that it asks for', async () => {
  const film = `${server.origin}/files/tune.mp4`;
  const whole = await (await fetch(film)).arrayBuffer();
  const part = await fetch(film, { headers: { Range: 'bytes=1000-1999' } });
  expect([part.status, part.headers.get('Content-Range')]).toEqual([206, `bytes 1000-1999/${whole.byteLength}`]);
  expect(await part.arrayBuffer()).toEqual(whole.slice(1000, 2000));
  expect((await fetch(film, { headers: { Range: `bytes=${whole.byteLength}-` } })).status).toBe(416);
});
