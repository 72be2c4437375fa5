import {
  candidateEnrolNewExamAndPay,
  getStudentExamList,
  saveStudentExamDetails,
  saveUploadedVideoLink,
  submitTeacherExam,
} from './exam';
import { getEnrolExamWechatPrepay, getExamOrPEIdByOutTradeNo } from './payment';
import { sentBy } from './sentBy';
import { getGradesAbove, validateAffiliationCode } from './startUp';
import { saveUserProfile, updateUserProfileItem, type EditedUser } from './user';
import { getOtherUserUploadedVideos, getVideosBySearchTerm, quickUpload } from './video';

const exam = {
  examId: 7,
  details: {
    pieceDetails: ['a', null].map(videoLink => ({ musicTypeId: 1, musicTitleId: null, videoLink })),
    remarks: null,
    photoIdUri: 'file:///photos/ID.PNG',
  },
};
const pieces = ['a', ''].flatMap((link, index) => [
  [`musicTypeId${index + 1}`, 1],
  [`musicTitleId${index + 1}`, ''],
  [`videoLink${index + 1}`, link],
]);

const enrolment = {
  instrumentId: 1,
  gradeId: 2,
  amount: 100,
  paymentCurrency: 'AUD',
  affiliateAmount: 100,
  affiliateCode: 'FREE',
};
const order = { instrumentId: 1, gradeId: 2, affiliateCode: null, isSelectCnTranslation: true, cnTranslationFee: 50 };
const orderSent = {
  instrumentId: 1,
  gradeId: 2,
  affiliateCode: '',
  txnType: 'EXEN',
  isSelectCnTranslation: true,
  cnTranslationFee: 50,
};

const ann: EditedUser = {
  id: 1,
  email: 'ann@example.com',
  newEmail: 'new@example.com',
  firstName: 'Ann',
  lastName: 'Lee',
  dob: '2001-02-03',
  countryId: 'NZ',
  mobile: '12',
  subscribed: false,
};
const annSent = {
  firstName: 'Ann',
  lastName: 'Lee',
  gender: 'male',
  dob: '2001-02-03',
  countryId: 'NZ',
  provinceId: '',
  cityId: '',
  mobile: '12',
};
const video = { videoPath: 'file:///videos/song.mp4', fileHash: 'f00d' };
const videoSent = [
  ['video_file', 'song.mp4 video/mp4'],
  ['file_hash', 'f00d'],
];

test.each<[string, () => unknown, ...unknown[]]>([
  [
    'the student 0 is a student',
    () => getGradesAbove({ instrumentId: 3, studentId: 0 }),
    'GET grades?instrumentid=3&studentid=0',
  ],
  ['no student', () => getGradesAbove({ instrumentId: 3, studentId: null }), 'GET grades?instrumentid=3'],
  [
    'a code stays in its place',
    () => validateAffiliationCode({ affiliationCode: 'a/b?c' }),
    'GET affiliate/code/a%2Fb%3Fc',
  ],
  [
    'a search term stays in its place',
    () => getVideosBySearchTerm({ searchTerm: 'für Elise/2', page: 2 }),
    'GET videos/search/f%C3%BCr%20Elise%2F2?page=2&country=',
  ],
  [
    'page 0 is the first page',
    () => getOtherUserUploadedVideos({ userId: 4, page: 0 }),
    'GET user/4/videos/uploaded?country=',
  ],
  ['one list of exams', () => getStudentExamList({ type: 'reworkExams' }), 'GET student/exams?type=rework'],
  ['all lists of exams', () => getStudentExamList(), 'GET student/exams'],
  [
    'a saved exam',
    () => saveStudentExamDetails(exam),
    'POST student/exam/7',
    [...pieces, ['remarks', ''], ['photoId', 'ID.PNG image/png']],
  ],
  [
    'a submitted exam',
    () => submitTeacherExam(exam),
    'POST teacher/exam/7',
    [...pieces, ['remarks', ''], ['isSubmit', true], ['photoId', 'ID.PNG image/png']],
  ],
  [
    'the second link',
    () => saveUploadedVideoLink({ examId: 7, pieceId: 2, videoLink: 'b' }),
    'POST exam/videolink/7',
    { videoLink2: 'b' },
  ],
  [
    'an unwanted translation has no fee',
    () => candidateEnrolNewExamAndPay({ ...enrolment, isSelectCnTranslation: false, cnTranslationFee: 50 }),
    'POST student/exam',
    { ...enrolment, isSelectCnTranslation: false, cnTranslationFee: null },
  ],
  [
    'an order for oneself',
    () => getEnrolExamWechatPrepay({ ...order, studentId: null }),
    'POST payment/wechatpay-cn/prepayinfo',
    orderSent,
  ],
  [
    'an order for a student',
    () => getEnrolExamWechatPrepay({ ...order, studentId: 9 }),
    'POST payment/wechatpay-cn/prepayinfo',
    { ...orderSent, studentId: 9 },
  ],
  [
    'a WeChat payment',
    () => getExamOrPEIdByOutTradeNo({ outTradeNo: 'x', payMethod: 'WXCN' }),
    'GET payment/wechatpay-cn/paid/id?outTradeNo=x',
  ],
  [
    'any other payment',
    () => getExamOrPEIdByOutTradeNo({ outTradeNo: 'x' }),
    'GET payment/alipay-cn/paid/id?outTradeNo=x',
  ],
  ['no mobile number', () => updateUserProfileItem({ mobile: '' }), 'POST profile/items', []],
  [
    'a user with an address and a stored picture',
    () => saveUserProfile({ profile: { ...ann, avatarUrl: 'https://lumaris.example/ann.jpg' } }),
    'POST user/profile',
    Object.entries(annSent),
  ],
  [
    'a teacher who has told nothing of taxes',
    () => saveUserProfile({ profile: { ...ann, vmxRole: ['Teacher'], abn: null, referralCode: 'AB' } }),
    'POST user/profile',
    [...Object.entries(annSent), ['abn', ''], ['gst', false]],
  ],
  [
    'a basic account that becomes a teacher',
    () =>
      saveUserProfile({
        profile: {
          ...ann,
          email: 'To@Update@Email@1',
          isAllowFreeTrial: false,
          referralCode: 'AB',
          teachLocation: 'School',
          avatarUrl: 'blob:https://lumaris.example/ann.jpg',
        },
        role: 'Teacher',
      }),
    'POST user/profile',
    expect.arrayContaining([
      ['email', 'new@example.com'],
      ['vmxRole', 'Teacher'],
      ['isAllowFreeTrial', false],
      ['referralCode', 'AB'],
      ['institutionType', 'School'],
      ['avatar', 'ann.jpg image/jpg'],
    ]),
  ],
  [
    "a video of one's own",
    () => quickUpload({ ...video, title: 'Song', synopsis: '', achievementTypeId: 2, orgId: 5 }),
    'POST free/video',
    [...videoSent, ['title', 'Song'], ['synopsis', '']],
  ],
  [
    "a school's video",
    () => quickUpload({ ...video, title: 'Song', synopsis: '', achievementTypeId: 3, orgId: 5 }),
    'POST free/video',
    [...videoSent, ['title', 'Song'], ['synopsis', ''], ['achievementTypeId', 3], ['orgId', 5]],
  ],
])('%s', async (_, call, ...expected) => {
  expect(await sentBy(call)).toEqual(expected);
});
