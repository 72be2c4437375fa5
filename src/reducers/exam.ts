import type { CertPurchaseDetails, Exam, ExamListType, ExamPiece } from '@/api/exam';
import type { SyllabusPiece } from '@/api/syllabus';
import type { Candidate } from '@/api/user';
import type { Listed } from './common';
import { slice, type Change } from './slice';

/** A video that the user recorded or picked on this phone. */
export type RecordedVideo = {
  id: string;
  userId: number;
  filePath: string;
  thumbnailPath: string;
  fileHash: string;
  /** In bytes. */
  size: number;
  createdDateTime: string;
  modifiedDateTime: string;
};

/** A piece with what its editor needs: the titles to choose from, and a video that hasn't been uploaded yet. */
type EditedPiece = ExamPiece & {
  musicSelectionList: Listed<SyllabusPiece>[];
  video: { filePath: string; thumbnailPath: string; fileHash: string };
};

const piece: EditedPiece = {
  musicTypeId: '',
  musicTitleId: '',
  musicSelectionList: [],
  video: { type: 'link', link: '', filePath: '', thumbnailPath: '', fileHash: '', uploadedLink: '' },
};
const pieceError = { musicType: '', musicTitle: '', videoLink: '', uploadedLink: '' };

type NewExamErrors = { instrument: string; grade: string; affiliationCode: string; price?: string; student?: string };

const initialState = {
  /** Newest first. */
  videoList: [] as RecordedVideo[],

  currentExams: [] as Exam[],
  reworkExams: [] as Exam[],
  appealExams: [] as Exam[],
  completedExams: [] as Exam[],
  openExams: [] as Exam[],
  submittedExams: [] as Exam[],
  isCurrentExamsLoading: false,
  isReworkExamsLoading: false,
  isAppealExamsLoading: false,
  isCompletedExamsLoading: false,

  // The exam being edited
  examId: null as number | null,
  instrumentId: null as number | null,
  instrumentName: '',
  gradeId: null as number | null,
  grade: '',
  remarks: '' as string | null,
  studentFirstName: '' as string | null,
  studentLastName: '' as string | null,
  pieceDetails: [piece, piece, piece],
  pieceDetailsError: [pieceError, pieceError, pieceError],
  examError: { photoId: '' },
  /** The editor turns to this piece; -1 for none. */
  pieceIndexWithError: -1,
  /** The local path of a newly chosen photo ID. */
  photoIdUri: '',
  /** The photo ID that the server has. */
  defaultPhotoIdUri: '' as string | null,
  hasExamChanged: false,

  newExam: {
    instrumentId: null as number | null,
    gradeId: null as number | null,
    paymentAmount: 0,
    /** "-" until a price is known. */
    currencyCode: '-',
    affiliationCode: null as string | null,
    /** The server has confirmed the price and the code. */
    isPriceFinalized: false,
    cnTranslationAvailable: false,
    cnTranslationFee: 0,
    isSelectCnTranslation: false,
    error: { instrument: '', grade: '', affiliationCode: '' } as NewExamErrors,
    discount: 0,
    /** 0: the discount is an amount; 1: it is a percentage. */
    couponType: 0,
    studentList: [] as Candidate[],
    studentId: null as number | null,
  },

  appealExamDetails: {
    examId: null as number | null,
    originalPrice: null as number | null,
    paymentCurrency: '',
    instrumentId: null as number | null,
    gradeId: null as number | null,
    instrumentName: '',
    gradeName: '',
    studentFirstName: '',
    studentLastName: '',
    appealOptionId: 0,
    appealReason: '',
    appealReasonError: '',
    appealPrice: 0,
  },

  certPurchaseDetails: {} as Partial<CertPurchaseDetails>,
};

type State = typeof initialState;
type LoadingFlag =
  'isCurrentExamsLoading' | 'isReworkExamsLoading' | 'isAppealExamsLoading' | 'isCompletedExamsLoading';

export const exam = slice(initialState, ({ on, set, replace, setIn, errorIn, reset }) => ({
  updateVideoList: replace('videoList'),
  updateExamList: on<{ examListType: ExamListType; examListValue: Exam[] }>(
    (state, { examListType, examListValue }) => {
      state[examListType] = examListValue;
    },
  ),
  updateExamLoading: on<{ loadingState: LoadingFlag; isLoading: boolean }>((state, { loadingState, isLoading }) => {
    state[loadingState] = isLoading;
  }),

  updateExamState: set(),
  examFieldUpdate: on<{ index: number } & Change<EditedPiece>>((state, { index, prop, value }) => {
    Object.assign(state.pieceDetails[index] ?? {}, { [prop]: value });
    // The titles come from the server, not from the user.
    if (prop !== 'musicSelectionList') state.hasExamChanged = true;
  }),
  examVideoFieldUpdate: on<{ index: number } & Change<EditedPiece['video']>>((state, { index, prop, value }) => {
    Object.assign(state.pieceDetails[index]?.video ?? {}, { [prop]: value });
    state.hasExamChanged = true;
  }),
  /** Sets an error of the piece at `index`, or of the exam itself. */
  pieceDetailsFieldErrorUpdate: on<
    | { index: number; prop: keyof typeof pieceError; error: string }
    | { index: null; prop: keyof State['examError']; error: string }
  >((state, { index, prop, error }) => {
    Object.assign(index === null ? state.examError : (state.pieceDetailsError[index] ?? {}), { [prop]: error });
  }),
  resetExamDetails: reset(
    'examId',
    'instrumentId',
    'instrumentName',
    'gradeId',
    'grade',
    'remarks',
    'studentFirstName',
    'studentLastName',
    'photoIdUri',
    'defaultPhotoIdUri',
    'pieceDetails',
    'examError',
    'pieceDetailsError',
    'pieceIndexWithError',
    'hasExamChanged',
  ),

  updateNewExamState: setIn('newExam'),
  updateNewExamStateError: errorIn('newExam'),
  resetNewExamState: reset('newExam'),

  updateAppealDetailsState: setIn('appealExamDetails'),
  resetAppealDetailsState: reset('appealExamDetails'),
  resetCertPurchaseDetailsForExam: reset('certPurchaseDetails'),
}));
