import type { STRING } from '@/constants/values';
import { examBoard, form, only, returns } from './endpoint';

const { get, post } = examBoard;

/** What can be bought: an assessment of a piece of some length. */
export type PieceEvaluationOption = { value: string; label: string; price: number };

export type PieceEvaluation = {
  id: number;
  instrumentName: string;
  examStatus: keyof typeof STRING.EXAM_STATUS;
  paymentDate: string;
  expiryDate: string | null;
  /** Of 100. */
  marks?: number;
  markedDateTime?: string | null;
  recommendedGrade?: string | null;
  /** Only a teacher is told the student's name. */
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

/** "a": the piece comes from the board's syllabus; "n": the student gives its details. */
export type PieceSource = 'a' | 'n';

type PieceDetails = {
  musicTypeId?: number | string | null;
  pieceNameId?: number | string | null;
  videoLink?: string | null;
  pieceNameOwn?: string | null;
  pieceComposerOwn?: string | null;
  videoLinkOwn?: string | null;
  vmxBased?: PieceSource | '' | null;
};

export type PieceEvaluationDetails = PieceDetails & {
  pieceEvaluationId: number;
  instrumentId: number;
  instrumentName: string;
  optionName: string;
  /** Their names may also come as for exams, as `musicType`. */
  musicTypes: { id: number; label?: string; musicType?: string }[];
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

type Enrolment = {
  instrumentId: number | string;
  optionId: string;
  amount: number;
  paymentCurrency: string;
  paymentMethodNonce: string;
};
const enrolment = {
  instrumentId: true,
  optionId: true,
  amount: true,
  paymentCurrency: true,
  paymentMethodNonce: true,
} as const;

export const getPieceEvaluationPrice = get(
  'pieceevaluation/prices',
  returns<{ currencyCode: string; prices: PieceEvaluationOption[] }>,
);
export const candidateEnrolNewPieceEvaluationAndPay = post(
  'student/pieceevaluation',
  only<Enrolment>(enrolment),
  returns<{ pieceEvaluationId: number }>,
);
export const teacherEnrolNewPieceEvaluationAndPay = post(
  'teacher/pieceevaluation',
  only<Enrolment & { studentId: number | null }>({ studentId: true, ...enrolment }),
  returns<{ pieceEvaluationId: number }>,
);

export const getStudentPieceEvaluations = get(
  'student/pieceevaluations',
  returns<{ pieceEvaluations: PieceEvaluation[] }>,
);
export const getTeacherPieceEvaluations = get(
  'teacher/pieceevaluations',
  returns<{ pieceEvaluations: PieceEvaluation[] }>,
);
export const getStudentPieceEvaluationDetails = get(
  'student/pieceevaluation/{pieceEvaluationId}',
  returns<{ data: PieceEvaluationDetails }>,
);
export const getTeacherPieceEvaluationDetails = get(
  'teacher/pieceevaluation/{pieceEvaluationId}',
  returns<{ data: PieceEvaluationDetails }>,
);

const details = ({
  pieceEvaluationId,
  musicTypeId,
  pieceNameId,
  videoLink,
  pieceNameOwn,
  pieceComposerOwn,
  videoLinkOwn,
  vmxBased,
}: PieceDetails & { pieceEvaluationId: number | string }) =>
  form({
    pieceEvaluationId,
    musicTypeId: musicTypeId ?? '',
    pieceNameId: pieceNameId ?? '',
    videoLink: videoLink || '',
    pieceNameOwn: pieceNameOwn || '',
    pieceComposerOwn: pieceComposerOwn || '',
    videoLinkOwn: videoLinkOwn || '',
    vmxBased,
  });

export const saveStudentPieceEvaluationDetails = post(
  'student/pieceevaluation/{pieceEvaluationId}',
  details,
  returns<unknown>,
);
export const submitStudentPieceEvaluationDetails = post(
  'student/pieceevaluation/{pieceEvaluationId}?isSubmit=true',
  details,
  returns<unknown>,
);
export const saveTeacherPieceEvaluationDetails = post(
  'teacher/pieceevaluation/{pieceEvaluationId}',
  details,
  returns<unknown>,
);
export const submitTeacherPieceEvaluationDetails = post(
  'teacher/pieceevaluation/{pieceEvaluationId}?isSubmit=true',
  details,
  returns<unknown>,
);

export const sendPieceEvaluationReportToEmail = post(
  'email/pieceevaluation/report',
  ({ pieceEvaluationId }: { pieceEvaluationId: number }) => ({ pieceEvaluationId }),
  returns<unknown>,
);
