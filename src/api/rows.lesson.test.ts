import { giftReceived } from './gift';
import {
  checkOverlappingBookingSlotViaDateTime,
  createLessonV3,
  getLessonTypeListV3,
  getLessonsByTeachProfileId,
  getSlotsByTeachProfileIdV2,
  updateLessonV3,
} from './lesson';
import {
  getLessonSessionRoomIdV2,
  uploadMultipleSheetMusicForAnnotationSession,
  uploadNewSheetMusicForAnnotationSession,
} from './lessonSession';
import { getInvitedMeetDetail, getMeetSettings, updateMeetSchedule } from './meet';
import {
  deleteSchoolAchievement,
  getSchoolAchievementList,
  saveSchoolProfile,
  unhashSchoolId,
  updateSchoolProfileDescription,
} from './organisation';
import { sentBy } from './sentBy';

const start = new Date('2030-01-02T03:00:00Z');
const end = new Date('2030-01-02T04:00:00Z');
const terms = { duration: 60, fee: '80.00', requestRequired: false, slots: [], currencyCode: 'AUD' };
const request = { isFromLessonRequest: false, lessonRequestId: null, fixedTeacherPrice: null };
const schedule = {
  currencyCode: 'AUD',
  pricePerDuration: 80,
  perMinutes: 60,
  startTime: start,
  endTime: end,
  startDateTime: start,
  endDateTime: end,
  minuteDuration: 60,
  isRecurring: false,
  recurringDay: null,
  maxParticipants: 2,
};
const school = {
  id: 5,
  schoolName: 'Scales',
  profitPercentage: 10,
  yearFounded: '1999',
  discountPercentage: 5,
  description: '',
  address: 'High St',
  countryId: 'AU',
  provinceId: null,
  cityId: '',
};
const schoolSent = Object.entries({ ...school, provinceId: '' }).slice(1);

test.each<[string, () => unknown, ...unknown[]]>([
  ['lesson options outside a chat', () => getLessonTypeListV3({ chatRoomId: '' }), 'GET v3/lesson-types'],
  [
    'lesson options in a chat with a student',
    () => getLessonTypeListV3({ chatRoomId: 'r1', forUserId: 7 }),
    'GET v3/lesson-types?crid=r1&uid=7',
  ],
  [
    'a lesson with people to notify',
    () => createLessonV3({ ...terms, ...request, notifyList: [{ id: 3 }] }),
    'POST v4/lesson',
    { ...terms, ...request, notifyList: '[{"id":3}]' },
  ],
  ['a changed lesson', () => updateLessonV3({ id: 4, ...terms }), 'POST v3/lesson/4', terms],
  [
    'lessons without a referring school',
    () => getLessonsByTeachProfileId({ teachProfileId: 2 }),
    'GET lessons?tpid=2&refoid=null',
  ],
  [
    'slots with a referring school',
    () => getSlotsByTeachProfileIdV2({ teachProfileId: 2, referralOrgId: 9 }),
    'GET v2/teach-profile/2/lessons/slots?refoid=9',
  ],
  [
    'an overlap with any booking',
    () => checkOverlappingBookingSlotViaDateTime({ startDateTime: start, endDateTime: end }),
    'POST booking-slot/overlap',
    { start: start.toISOString(), end: end.toISOString(), exbsid: null },
  ],
  [
    'the room of a booking, which goes before the session',
    () => getLessonSessionRoomIdV2({ bookingSlotId: 1, lessonSessionId: 2, startSmartboardOnly: true }),
    'GET v2/room-id?sb=true&silent=false&bsid=1',
  ],
  [
    'the room of a session',
    () => getLessonSessionRoomIdV2({ lessonSessionId: 2, isSilentMode: true }),
    'GET v2/room-id?sb=false&silent=true&lsid=2',
  ],
  [
    'a blank board of a room, which goes before the meet',
    () => uploadNewSheetMusicForAnnotationSession({ roomId: 'r1', meetId: 3 }),
    'POST annotation-session/file',
    [['roomId', 'r1']],
  ],
  [
    'sheet music for a meet',
    () =>
      uploadMultipleSheetMusicForAnnotationSession({
        meetId: 3,
        filePaths: [{ uri: 'file:///a/One.JPG' }, { uri: 'file:///a/two.pdf', mime: 'application/pdf' }],
      }),
    'POST annotation-session/files',
    [
      ['meetId', 3],
      ['files[]', 'One.JPG image/jpg'],
      ['files[]', 'two.pdf application/pdf'],
    ],
  ],
  [
    'a link of an invitation into a school',
    () => unhashSchoolId({ oidHashed: 'a/b', join: true }),
    'GET unhashed-oid/a%2Fb?join=true',
  ],
  ['a link of a school', () => unhashSchoolId({ oidHashed: 'ab', join: false }), 'GET unhashed-oid/ab'],
  [
    'a description stays in its field',
    () => updateSchoolProfileDescription({ orgId: 5, description: 'Jazz & more' }),
    'GET organisation/description?orgId=5&description=Jazz%20%26%20more',
  ],
  [
    'the first achievements of a school',
    () => getSchoolAchievementList({ orgId: 5 }),
    'GET school-achievement?orgId=5&country=&page=1&admin=false',
  ],
  [
    'a deleted video',
    () => deleteSchoolAchievement({ id: 1, video_id: 8 }),
    'GET school-achievement/delete?id=8&type=video',
  ],
  ['a deleted photo', () => deleteSchoolAchievement({ id: 1 }), 'GET school-achievement/delete?id=1&type=image'],
  [
    'a school with its stored logo and without its former province',
    () => saveSchoolProfile({ ...school, avatarPath: '' }),
    'POST organisation/5',
    schoolSent,
  ],
  [
    'a school with a new logo',
    () => saveSchoolProfile({ ...school, avatarPath: 'file:///logo.png' }),
    'POST organisation/5',
    [...schoolSent, ['avatar', 'logo.png image/png']],
  ],
  [
    'gifts of a lesson, which goes before the meet',
    () => giftReceived({ bookingSlotId: 1, meetId: 2 }),
    'GET user/gifts?bsid=1',
  ],
  ['meet settings for nobody in particular', () => getMeetSettings(), 'GET meet-settings'],
  [
    "a meet schedule in the phone's time zone",
    () => updateMeetSchedule({ meetScheduleId: 6, ...schedule }),
    'POST meet-schedule/6',
    { ...JSON.parse(JSON.stringify(schedule)), timeZoneName: Intl.DateTimeFormat().resolvedOptions().timeZone },
  ],
  [
    'an invitation link, whose fields stay apart',
    () => getInvitedMeetDetail({ query: { u: 'a&m=2', s: '1' }, meetId: 3 }),
    'GET invitation/meet?u=a%26m%3D2&s=1',
  ],
  ['an invitation by its meet', () => getInvitedMeetDetail({ meetId: 3 }), 'GET invitation/meet?m=3'],
])('%s', async (_, call, ...expected) => {
  expect(await sentBy(call)).toEqual(expected);
});
