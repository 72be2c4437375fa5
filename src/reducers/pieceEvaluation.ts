import type { PieceEvaluation, PieceEvaluationOption, PieceSource } from '@/api/pieceEvaluation';
import type { Candidate } from '@/api/user';
import { isSubmitted } from '@/utils/exam/examStatus';
import { slice, type Change } from './slice';

type Option = { key: number; label: string };

const initialState = {
  newPieceEvaluationField: {
    /** The chosen one of the options, which also has the price. */
    pieceEvaluationOptionId: '1',
    instrumentId: '' as number | '',
    options: [] as PieceEvaluationOption[],
    error: { studentId: '', instrumentId: '', pieceEvaluationOptionId: '' },
    currencyCode: '-',
    studentId: null as number | null,
    pieceEvaluationId: '' as number | '',
    /** The students for whom a teacher may enrol. */
    studentList: [] as Candidate[],
  },
  pieceEvaluationList: [] as PieceEvaluation[],
  openPieceEvaluationList: [] as PieceEvaluation[],
  closedPieceEvaluationList: [] as PieceEvaluation[],
  editPieceEvaluationDetailsField: {
    instrumentId: '' as number | '',
    instrumentName: '',
    pieceNameOwn: '',
    pieceNameId: '' as number | '',
    pieceComposerOwn: '',
    /** "link": the user gives a link; "upload": a recorded file, or the link that it got. */
    video: {
      type: 'link' as 'link' | 'upload',
      link: '',
      filePath: '',
      thumbnailPath: '',
      fileHash: '',
      uploadedLink: '',
      isCompressed: true,
    },
    vmxBased: '' as PieceSource | '',
    musicTypeId: '' as number | '',
    musicTypes: [] as Option[],
    pieceEvaluationId: '' as number | '',
    hasPieceEvaluationChanged: false,
    pieceNameList: [] as Option[],
    studentFirstName: '',
    studentLastName: '',
    optionName: '',
    /** The piece as the server has it, as far as is known here. */
    saved: {
      vmxBased: '' as PieceSource | '' | null,
      musicTypeId: '' as number | '' | null,
      pieceNameId: '' as number | '' | null,
      pieceNameOwn: '' as string | null,
      pieceComposerOwn: '' as string | null,
      videoLink: '' as string | null,
    },
    error: { musicTypeId: '', pieceNameId: '', pieceNameOwn: '', pieceComposerOwn: '', video: '' },
  },
};

type Edited = typeof initialState.editPieceEvaluationDetailsField;

export const pieceEvaluation = slice(initialState, ({ on, set, setIn, errorIn, reset }) => ({
  updatePieceEvaluationState: set(),
  updateNewPieceEvaluationField: setIn('newPieceEvaluationField'),
  updateNewPieceEvaluationStateError: errorIn('newPieceEvaluationField'),
  resetNewPieceEvaluationField: reset('newPieceEvaluationField'),
  setPieceEvaluations: on<PieceEvaluation[]>((state, evaluations) => {
    state.pieceEvaluationList = evaluations;
    state.openPieceEvaluationList = evaluations.filter(one => one.examStatus === 'SI' || isSubmitted(one));
    state.closedPieceEvaluationList = evaluations.filter(one => one.examStatus === 'MC');
  }),
  /** Another type of music has other titles. */
  updateEditPieceEvaluationField: on<Change<Edited>>(({ editPieceEvaluationDetailsField: edited }, { prop, value }) => {
    if (prop === 'musicTypeId') Object.assign(edited, { pieceNameId: '', pieceNameList: [] });
    Object.assign(edited, { [prop]: value, hasPieceEvaluationChanged: true });
  }),
  /** Begins to edit an evaluation as the server has it. */
  setPieceEvaluationDetails: on<Partial<Edited>>((state, details) => {
    state.editPieceEvaluationDetailsField = { ...initialState.editPieceEvaluationDetailsField, ...details };
  }),
  /** Takes in what others have changed since. */
  mergePieceEvaluationDetails: on<Partial<Edited>>(({ editPieceEvaluationDetailsField: edited }, details) => {
    Object.assign(edited, details);
  }),
  setPieceNames: on<Option[]>((state, names) => {
    state.editPieceEvaluationDetailsField.pieceNameList = names;
  }),
  updateEditPieceEvaluationFieldError: errorIn('editPieceEvaluationDetailsField'),
  updateEditPieceEvaluationVideoField: on<Change<Edited['video']>>(
    ({ editPieceEvaluationDetailsField: edited }, { prop, value }) => {
      Object.assign(edited.video, { [prop]: value });
      edited.error.video = '';
      edited.hasPieceEvaluationChanged = true;
    },
  ),
  resetPieceEvaluationDetails: reset('editPieceEvaluationDetailsField'),
}));
