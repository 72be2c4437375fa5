import type { STRING } from '@/constants/values';
import { examBoard, form, only, pictureFile, platform, returns } from './endpoint';
import type { Page } from './page';
import type { Instrument } from './startUp';

const { get, getBy, post } = examBoard;

/** Each list of exams has the name of its type. */
export type ExamListType =
  'currentExams' | 'reworkExams' | 'appealExams' | 'completedExams' | 'openExams' | 'submittedExams';

/** An exam as the lists give it. A date is absent until it has come to it. */
export type Exam = {
  id: number;
  instrumentName: string;
  grade: string;
  /** 9 and above are diplomas. */
  gradeId: number;
  examStatus: keyof typeof STRING.EXAM_STATUS;
  mark?: number;
  paymentDateTime?: string | null;
  expiryDateTime?: string | null;
  reworkDateTime?: string | null;
  appealDateTime?: string | null;
  markedDateTime?: string | null;
  /** Null while nobody has appealed. */
  appealTypeId?: number | null;
  /** Only in a teacher's lists: the candidate, and the user who may ask for the certificate or appeal. */
  studentFirstName?: string | null;
  studentLastName?: string | null;
  psId?: number | null;
};

type Id = number | string | null;
export type ExamPiece = { musicTypeId: Id; musicTitleId: Id; videoLink: string | null };

export type ExamDetails = {
  instrumentId: number;
  instrumentName: string;
  gradeId: number;
  grade: string;
  remarks: string | null;
  photoIdUri: string | null;
  pieceDetails: { musicTypeId: number | null; musicTitleId: number | null; videoLink: string | null }[];
  /** Only for a teacher. */
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

type EditedExam = {
  examId: number;
  details: {
    pieceDetails: ExamPiece[];
    remarks: string | null;
    /** The local path of a new photo ID. */
    photoIdUri?: string | null;
  };
};

type PieceField = `${keyof ExamPiece}${number}`;
const pieceFields = (pieces: ExamPiece[]): { [Name in PieceField]?: string | number } =>
  Object.fromEntries(
    pieces.flatMap(({ musicTypeId, musicTitleId, videoLink }, index) => [
      [`musicTypeId${index + 1}`, musicTypeId ?? ''],
      [`musicTitleId${index + 1}`, musicTitleId ?? ''],
      [`videoLink${index + 1}`, videoLink ?? ''],
    ]),
  );
const examForm =
  (isSubmit: boolean) =>
  ({ details: { pieceDetails, remarks, photoIdUri } }: EditedExam) =>
    form({
      ...pieceFields(pieceDetails),
      remarks: remarks ?? '',
      isSubmit: isSubmit || null,
      photoId: photoIdUri ? pictureFile(photoIdUri) : null,
    });

/** Students work on their own exams, teachers on those of their students. */
type Role = 'student' | 'teacher';

/** One list, or all of them. */
const examList = (role: Role) =>
  getBy(
    `${role}/exams`,
    ({ type }: { type?: 'currentExams' | 'reworkExams' | 'appealExams' | 'completedExams' | null }) => ({
      type: type?.replace('Exams', ''),
    }),
    returns<Partial<Record<ExamListType, Exam[]>>>,
  );
const examDetails = (role: Role) => get(`${role}/exam/{examId}`, returns<{ examDetails: ExamDetails }>);
const saveExam = (role: Role) => post(`${role}/exam/{examId}`, examForm(false), returns<unknown>);
const submitExam = (role: Role) => post(`${role}/exam/{examId}`, examForm(true), returns<unknown>);

export const getStudentExamList = examList('student');
export const getTeacherExamList = examList('teacher');
export const getStudentExamDetails = examDetails('student');
export const getTeacherExamDetails = examDetails('teacher');
export const saveStudentExamDetails = saveExam('student');
export const saveTeacherExamDetails = saveExam('teacher');
export const submitStudentExam = submitExam('student');
export const submitTeacherExam = submitExam('teacher');

type Enrolment = {
  instrumentId: number;
  gradeId: number;
  amount: number;
  paymentCurrency: string;
  /** The discount of the affiliate's code. */
  affiliateAmount: number;
  affiliateCode: string | null;
  /** Absent when there is nothing to pay. */
  paymentMethodNonce?: string;
  isSelectCnTranslation?: boolean;
  cnTranslationFee?: number | null;
};

const enrolment = ({
  instrumentId,
  gradeId,
  amount,
  paymentCurrency,
  affiliateAmount,
  affiliateCode,
  paymentMethodNonce,
  isSelectCnTranslation,
  cnTranslationFee,
}: Enrolment) => ({
  instrumentId,
  gradeId,
  amount,
  paymentCurrency,
  affiliateAmount,
  affiliateCode,
  paymentMethodNonce,
  isSelectCnTranslation,
  cnTranslationFee: isSelectCnTranslation ? cnTranslationFee : null,
});

export const candidateEnrolNewExamAndPay = post('student/exam', enrolment, returns<{ examId: number }>);
export const teacherEnrolNewExamAndPay = post(
  'teacher/exam',
  ({ studentId, ...rest }: Enrolment & { studentId: number }) => ({ studentId, ...enrolment(rest) }),
  returns<{ examId: number }>,
);

/** The role in which the user looks at the exam. */
type SentExam = { vmxRole: 'Student' | 'Teacher'; examId: number };
const sentExam = only<SentExam>({ vmxRole: true, examId: true });
export const sendReportToEmail = post('email/exam/report', sentExam, returns<unknown>);
export const sendCertToEmail = post('email/exam/cert', sentExam, returns<unknown>);

export type AppealExamDetails = {
  originalPrice: number;
  /** Shown as it is sent. */
  appealPrice: number | string;
  paymentCurrency: string;
  instrumentId: number;
  instrumentName: string;
  gradeId: number;
  gradeName: string;
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

export const getExamDetailsForAppeal = get('exam/appeal/{examId}', returns<{ appealExamDetails: AppealExamDetails }>);
export const submitAppealExam = post(
  'exam/appeal/{examId}',
  ({ appealReason }: { appealReason: string }) => ({ appealReason }),
  returns<unknown>,
);
export const payAndSubmitAppealExam = post(
  'exam/paidappeal/{examId}',
  ({ examId, amount, paymentMethodNonce }: { examId: number; amount: number; paymentMethodNonce: string }) => ({
    examId,
    amount,
    paymentMethodNonce,
  }),
  returns<unknown>,
);

/** The certificate's exam and where it is sent. */
export type CertPurchaseDetails = {
  instrumentName: string;
  gradeName: string;
  address: string;
  address2: string | null;
  suburb: string;
  postcode: string;
  country: string;
};

export const getCertPurchaseDetails = get(
  'exam/certpurchase/{examId}',
  returns<{ certPurchaseDetails: CertPurchaseDetails }>,
);
export const purchaseCertificate = post('exam/certpurchase/{examId}', null, returns<unknown>);

/** Notes the link of the video that has just been uploaded for a piece; `pieceId` is the piece's number from 1 on. */
export const saveUploadedVideoLink = post(
  'exam/videolink/{examId}',
  ({ pieceId, videoLink }: { pieceId: number; videoLink: string }): Record<`videoLink${number}`, string> => ({
    [`videoLink${pieceId}`]: videoLink,
  }),
  returns<unknown>,
);

/** A marked performance in the hall of fame. */
export type ExamVideo = {
  id: number;
  piece_name: string;
  student_name: string;
  grade: string;
  createdAt: string;
  imageUrl: string;
  videoUrl: string;
  shareUrl: string;
};

/** `level` is 1 for beginners to 3 for the advanced; `instruments` are ids. */
export type ExamVideoFilter = {
  page: number;
  sort: 'DEFAULT' | 'NAME_AZ' | 'NAME_ZA';
  level: number[];
  instruments: number[];
};

/** A few videos of each level. */
export const getExamVideoPreview = platform.get(
  'exam-videos/preview',
  returns<{ examVideos?: ExamVideo[][]; instruments?: Instrument[] }>,
);
export const getExamVideo = platform.post(
  'exam-videos',
  only<ExamVideoFilter>({ page: true, sort: true, level: true, instruments: true }),
  returns<{ examVideos?: Page<ExamVideo> }>,
);
