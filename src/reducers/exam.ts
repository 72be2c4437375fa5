import type { AppealExamDetails, CertPurchaseDetails, Exam, ExamDetails, ExamListType, ExamPiece } from '@/api/exam';
import type { ExamPrice } from '@/api/payment';
import type { SyllabusPiece } from '@/api/syllabus';
import type { Candidate } from '@/api/user';
import type { RecordedVideo } from '@/utils/exam/recordings';
import type { Loaded } from '@/utils/form/mergeChanges';
import type { Listed } from './common';
import { slice, type Change } from './slice';

/** The video of a piece: a link to one elsewhere, or a file of this phone, which gets a link when it is uploaded. */
export type EditedVideo = {
  type: 'link' | 'upload';
  link: string;
  uploadedLink: string;
  filePath: string;
  thumbnailPath: string;
  fileHash: string;
  isCompressed: boolean;
};

/** A piece with what its editor needs: the titles to choose from, and its video. */
type EditedPiece = Omit<ExamPiece, 'videoLink'> & {
  musicSelectionList: Listed<SyllabusPiece>[];
  video: EditedVideo;
  /** The piece as the server has it, as far as is known here. */
  saved: SavedPiece;
};
type SavedPiece = Loaded<ExamPiece & { videoLink: string }>;

const piece: EditedPiece = {
  musicTypeId: '',
  musicTitleId: '',
  musicSelectionList: [],
  video: {
    type: 'link',
    link: '',
    filePath: '',
    thumbnailPath: '',
    fileHash: '',
    isCompressed: true,
    uploadedLink: '',
  },
  saved: { musicTypeId: '', musicTitleId: '', videoLink: '' },
};
const pieceError = { musicType: '', musicTitle: '', videoLink: '', uploadedLink: '' };

/** Until a grade has its price. */
const noPrice = {
  paymentAmount: 0,
  currencyCode: '-',
  /** The price is that of the chosen grade. */
  isPriceFinalized: false,
  cnTranslationAvailable: false,
  cnTranslationFee: 0,
};
const noCoupon = {
  discount: 0,
  /** 0: the discount is an amount; 1: it is a percentage. */
  couponType: 0,
};

const noExams: Record<ExamListType, Exam[]> = {
  currentExams: [],
  reworkExams: [],
  appealExams: [],
  completedExams: [],
  openExams: [],
  submittedExams: [],
};

const initialState = {
  /** Newest first. */
  videoList: [] as RecordedVideo[],

  ...noExams,

  // The exam being edited
  examId: null as number | null,
  instrumentId: null as number | null,
  instrumentName: '',
  gradeId: null as number | null,
  grade: '',
  remarks: '' as string | null,
  /** The remarks as the server has them. */
  savedRemarks: '' as string | null,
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
    studentId: null as number | null,
    instrumentId: null as number | null,
    gradeId: null as number | null,
    ...noPrice,
    isSelectCnTranslation: false,
    affiliationCode: null as string | null,
    ...noCoupon,
    error: { studentId: '', instrumentId: '', gradeId: '', affiliationCode: '', paymentAmount: '' },
    studentList: [] as Candidate[],
    /** Set once the student is enrolled. */
    examId: null as number | null,
  },

  appealExamDetails: {
    examId: null as number | null,
    originalPrice: null as number | null,
    paymentCurrency: '',
    instrumentId: null as number | null,
    gradeId: null as number | null,
    instrumentName: '',
    gradeName: '',
    studentFirstName: '' as string | null,
    studentLastName: '' as string | null,
    appealOptionId: 0,
    appealReason: '',
    appealPrice: 0,
    error: { appealReason: '' },
  },

  certPurchaseDetails: {} as Partial<CertPurchaseDetails>,
};

type State = typeof initialState;
type LoadedExam = {
  examId: number;
  defaultPhotoIdUri: string | null;
  savedRemarks: string | null;
  pieceDetails: (Pick<EditedPiece, 'musicTypeId' | 'musicTitleId' | 'saved'> & {
    video: Partial<EditedVideo>;
  })[];
};

export const exam = slice(initialState, ({ on, set, replace, setIn, errorIn, reset }) => ({
  updateVideoList: replace('videoList'),
  /** A list that the server leaves out is empty. */
  setExamLists: on<Partial<Record<ExamListType, Exam[]>>>((state, lists) => {
    for (const type of Object.keys(noExams) as ExamListType[]) state[type] = lists[type] ?? [];
  }),

  updateExamState: set(),
  /** Remarks and photo ID of the edited exam. */
  updateExamDetails: on<Change<Pick<State, 'remarks' | 'photoIdUri'>>>((state, { prop, value }) => {
    Object.assign(state, { [prop]: value });
    if (prop === 'photoIdUri') state.examError.photoId = '';
    state.hasExamChanged = true;
  }),
  /** Begins to edit an exam as the server has it: with as many pieces as that sends, and three at least. */
  setExamDetails: on<Omit<ExamDetails, 'pieceDetails' | 'photoIdUri'> & LoadedExam>(
    (state, { pieceDetails, ...exam }) => {
      const pieces = Array.from({ length: Math.max(3, pieceDetails.length) }, (_, place) => pieceDetails[place]);
      Object.assign(state, exam, {
        pieceDetails: pieces.map(sent => ({ ...piece, ...sent, video: { ...piece.video, ...sent?.video } })),
        pieceDetailsError: pieces.map(() => pieceError),
        photoIdUri: '',
        hasExamChanged: false,
      });
    },
  ),
  /** Takes in what others have changed since. */
  mergeExamDetails: on<
    Pick<State, 'remarks' | 'savedRemarks' | 'defaultPhotoIdUri'> & { pieceDetails: Partial<EditedPiece>[] }
  >((state, { pieceDetails, ...exam }) => {
    Object.assign(state, exam);
    pieceDetails.forEach((piece, index) => Object.assign(state.pieceDetails[index] ?? {}, piece));
  }),
  examFieldUpdate: on<{ index: number } & Change<EditedPiece>>((state, { index, prop, value }) => {
    Object.assign(state.pieceDetails[index] ?? {}, { [prop]: value });
    // The titles come from the server, not from the user.
    if (prop !== 'musicSelectionList') state.hasExamChanged = true;
  }),
  examVideoFieldUpdate: on<{ index: number } & Change<EditedVideo>>((state, { index, prop, value }) => {
    Object.assign(state.pieceDetails[index]?.video ?? {}, { [prop]: value });
    Object.assign(state.pieceDetailsError[index] ?? {}, { videoLink: '', uploadedLink: '' });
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
    'savedRemarks',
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

  /** Another student, instrument or grade has other choices and another price, another code another discount. */
  updateNewExamState: on<Change<State['newExam']>>(({ newExam }, { prop, value }) => {
    if (prop === 'studentId') newExam.instrumentId = null;
    if (prop === 'studentId' || prop === 'instrumentId')
      Object.assign(newExam, { gradeId: null, isSelectCnTranslation: false });
    if (prop === 'studentId' || prop === 'instrumentId' || prop === 'gradeId') Object.assign(newExam, noPrice);
    if (prop === 'affiliationCode') Object.assign(newExam, noCoupon);
    Object.assign(newExam, { [prop]: value });
  }),
  setExamPrice: on<ExamPrice>(({ newExam }, { amount, currencyCode, cnTranslationFee }) => {
    Object.assign(newExam, noPrice, {
      paymentAmount: amount,
      currencyCode,
      isPriceFinalized: true,
      // It stays ordered for another grade that has it, too.
      ...(Number.isFinite(cnTranslationFee)
        ? { cnTranslationAvailable: true, cnTranslationFee }
        : { isSelectCnTranslation: false }),
    });
  }),
  updateNewExamStateError: errorIn('newExam'),
  resetNewExamState: reset('newExam'),

  updateAppealDetailsState: setIn('appealExamDetails'),
  updateAppealDetailsError: errorIn('appealExamDetails'),
  setAppealDetails: on<AppealExamDetails & { examId: number }>(({ appealExamDetails }, details) => {
    Object.assign(appealExamDetails, details);
  }),
  resetAppealDetailsState: reset('appealExamDetails'),
  resetCertPurchaseDetailsForExam: reset('certPurchaseDetails'),
}));
