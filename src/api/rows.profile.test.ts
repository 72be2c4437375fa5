import { uploadCertificate } from './cert';
import { provide } from './endpoint';
import { enrolEventForStudent, submitEventEnrolmentDetails } from './event';
import { findTeacherByWizardAnswers, searchTeacherByCriteria } from './findTeacher';
import {
  createNewPaymentMethodDetailV2,
  getAlipayCNOrderInfoV2,
  getFundTxnListByPage,
  makeNewWithdrawalV2,
} from './fund';
import { saveStudentPieceEvaluationDetails } from './pieceEvaluation';
import {
  createLearnProfileAndAnswers,
  createProfileAndAnswers,
  deleteAchievement,
  getOtherLumarisProfileAndAnswers,
  updateFavouriteTeacher,
  updateProfilePhoto,
} from './profile';
import { sentBy } from './sentBy';

beforeAll(() => provide(() => ({ version: '1', platform: 'ios', country: 'NZ', lang: 'zh_TW' })));

const method = {
  paymentMethodTypeId: 1,
  name: 'Ann',
  paypalEmail: '',
  bankId: '',
  bankAccNo: '',
  bsb: '',
  bankCountryId: 'NZ',
  bankName: '',
  bankIban: '',
  bankSwift: '',
  bankAddress: '',
} as const;
const photo = { remarks: '', filePath: 'file:///photos/A.JPG', orgId: 5 };
const photoSent = [
  ['file', 'A.JPG image/jpg'],
  ['remarks', ''],
];
const search = {
  gender: 2,
  languages: 'any',
  subjects: [3, 4],
  regions: 'any',
  hourlyRate: '100+',
  keyword: 'a+b+c',
  page: 1,
  createKeyword: true,
  sortBy: 'relevance',
} as const;

test.each<[string, () => unknown, ...unknown[]]>([
  ['the first page of transactions', () => getFundTxnListByPage(), 'GET fund-txns'],
  [
    'a top-up in yuan',
    () =>
      getAlipayCNOrderInfoV2({
        wid: 1,
        amount: 10,
        currencyCode: 'AUD',
        cnyAmount: '48.00',
        totalCnyAmount: '48.48',
        surchargeAmount: 0.48,
      }),
    'POST v2/payment/alipay-cn/orderinfo',
    {
      wid: 1,
      amount: 10,
      txnType: 'TPUP',
      currency: 'AUD',
      cnyAmt: '48.00',
      totalCnyAmt: '48.48',
      surchargeAmount: 0.48,
    },
  ],
  [
    'a withdrawal without tax details',
    () => makeNewWithdrawalV2({ pw: 'secret', amount: '150.00', paymentMethodDetailId: 7, serviceFee: 3 }),
    'POST v2/withdrawal',
    { p: 'secret', amount: '150.00', pmdid: 7, serviceFee: 3 },
  ],
  [
    'Alipay by e-mail',
    () => createNewPaymentMethodDetailV2({ ...method, alipayUsername: 'ann@example.com' }),
    'POST v2/payment-method-detail',
    expect.objectContaining({ pmtid: 1, aemail: 'ann@example.com', bankCountryId: 'NZ' }),
  ],
  [
    'Alipay by phone',
    () => createNewPaymentMethodDetailV2({ ...method, alipayUsername: '13800138000' }),
    'POST v2/payment-method-detail',
    expect.objectContaining({ pmtid: 1, amobile: '13800138000' }),
  ],

  [
    "a piece whose title isn't chosen yet",
    () =>
      saveStudentPieceEvaluationDetails({
        pieceEvaluationId: 7,
        musicTypeId: 0,
        videoLink: 'a',
        videoLinkOwn: 'a',
        vmxBased: 'n',
      }),
    'POST student/pieceevaluation/7',
    [
      ['pieceEvaluationId', 7],
      ['musicTypeId', 0],
      ['pieceNameId', ''],
      ['videoLink', 'a'],
      ['pieceNameOwn', ''],
      ['pieceComposerOwn', ''],
      ['videoLinkOwn', 'a'],
      ['vmxBased', 'n'],
    ],
  ],
  [
    'an event without a fee',
    () => enrolEventForStudent({ subEventId: 2, afCode: '' }),
    'POST student/event-enrolment',
    { subEventId: 2, afCode: '', country: 'NZ' },
  ],
  [
    'an enrolment without a new photo',
    () => submitEventEnrolmentDetails({ eventEnrolmentId: 3, genreId: 1, photoIdFilePath: '' }),
    'POST event-enrolment/3?submit=true',
    [
      ['videoLink', ''],
      ['genreId', 1],
      ['musicTitle', ''],
    ],
  ],
  [
    "a user's photo",
    () => uploadCertificate({ ...photo, achievementTypeId: 2 }),
    'POST certificate',
    [...photoSent, ['achievementTypeId', 2]],
  ],
  [
    "a school's photo",
    () => uploadCertificate({ ...photo, achievementTypeId: 4 }),
    'POST school-achievement/photo',
    [...photoSent, ['achievementTypeId', 4], ['orgId', 5]],
  ],

  [
    'a student before a teacher',
    () => getOtherLumarisProfileAndAnswers({ learnId: 1, teachId: 2 }),
    'GET other-role-profile?lid=1',
  ],
  [
    'a teacher whom nobody explores',
    () => getOtherLumarisProfileAndAnswers({ teachId: 2, tidHashed: 'x' }),
    'GET other-role-profile?tid=2&addex=false',
  ],
  [
    "a profile's link",
    () => getOtherLumarisProfileAndAnswers({ ylidHashed: 'a&b', referralUuid: 'x' }),
    'GET unhashed-other-profile?ylidHashed=a%26b',
  ],
  [
    'an explored referral',
    () => getOtherLumarisProfileAndAnswers({ exploredReferralUuid: 'x' }),
    'GET other-role-profile?ref=x&ex=true',
  ],
  ['nobody', () => getOtherLumarisProfileAndAnswers({})],
  [
    'a student without gender and answers',
    () => createLearnProfileAndAnswers({ firstName: 'Ann', lastName: 'Lee' }),
    'POST new-learn-profile',
    [
      ['firstName', 'Ann'],
      ['lastName', 'Lee'],
      ['gender', 'male'],
    ],
  ],
  [
    'answers in form and query',
    () => createLearnProfileAndAnswers({ firstName: 'Ann', lastName: 'Lee', gender: 'female', answers: [1, 2] }),
    'POST new-learn-profile?selectedAnswers=1%2C2',
    [
      ['firstName', 'Ann'],
      ['lastName', 'Lee'],
      ['gender', 'female'],
      ['answers', '[1,2]'],
    ],
  ],
  [
    'a teacher without a business number',
    () => createProfileAndAnswers({ answers: [], description: '', experience: 2, gst: true }),
    'POST api/new-teach-profile',
    [
      ['answers', '[]'],
      ['description', ''],
      ['experience', '2'],
    ],
  ],
  [
    'a photo that is stored already',
    () => updateProfilePhoto({ path: 'https://lumaris.example/ann.jpg' }),
    'POST profile/photo',
    [],
  ],
  [
    'a video of the collection',
    () => deleteAchievement({ id: 1, video_id: 2 }),
    'GET achievements/delete?id=2&type=video',
  ],
  [
    'a teacher who is a favourite',
    () => updateFavouriteTeacher({ tid: 1, favourite: true }),
    'GET favourite/delete?tid=1',
  ],

  [
    'answers to the wizard',
    () => findTeacherByWizardAnswers({ questions: [{ id: 1, answers: ['a'] }] }),
    'POST wizard-filter',
    [
      ['lang', 'zh_TW'],
      ['page', 1],
      ['questions', '[{"id":1,"answers":["a"]}]'],
    ],
  ],
  [
    'every plus sign of a search',
    () => searchTeacherByCriteria({ ...search, subjects: [...search.subjects] }),
    'GET search-criteria/find?gender=2&languages=%22any%22&subjects=%5B3%2C4%5D&regions=%22any%22&hourlyRate=%22100%2B%22&keyword=%22a%2Bb%2Bc%22&page=1&createKeyword=true&sortBy=%22relevance%22',
  ],
])('%s', async (_, call, ...expected) => {
  expect(await sentBy(call)).toEqual(expected);
});
