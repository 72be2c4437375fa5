import type { PieceEvaluation, PieceEvaluationOption, PieceSource } from '@/api/pieceEvaluation';
import type { Candidate } from '@/api/user';
import { slice, type Change } from './slice';

type Option = { key: number; label: string };

const initialState = {
  newPieceEvaluationField: {
    pieceEvaluationOptionId: '1',
    price: 0,
    instrumentId: '' as number | '',
    options: [] as PieceEvaluationOption[],
    error: { price: '' },
    currencyCode: '-',
    studentId: null as number | null,
    pieceEvaluationId: '' as number | '',
    /** The students for whom a teacher may enrol. */
    studentList: [] as Candidate[],
  },
  pieceEvaluationList: [] as PieceEvaluation[],
  openPieceEvaluationList: [] as PieceEvaluation[],
  closedPieceEvaluationList: [] as PieceEvaluation[],
  isPieceEvaluationListLoading: false,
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
    error: {
      instrumentId: '',
      musicTypeId: '',
      pieceNameId: '',
      videoLink: '',
      uploadedLink: '',
      pieceNameOwn: '',
      pieceComposerOwn: '',
    },
  },
};

type Edited = typeof initialState.editPieceEvaluationDetailsField;

export const pieceEvaluation = slice(initialState, ({ on, set, setIn, errorIn, reset }) => ({
  updateNewPieceEvaluationField: setIn('newPieceEvaluationField'),
  updateNewPieceEvaluationStateError: errorIn('newPieceEvaluationField'),
  resetNewPieceEvaluationField: reset('newPieceEvaluationField'),
  updatePieceEvaluationState: set(),
  updateEditPieceEvaluationField: on<Change<Edited>>((state, { prop, value }) => {
    Object.assign(state.editPieceEvaluationDetailsField, { [prop]: value, hasPieceEvaluationChanged: true });
  }),
  resetEditPieceEvaluationHasChanged: on(state => {
    state.editPieceEvaluationDetailsField.hasPieceEvaluationChanged = false;
  }),
  updateEditPieceEvaluationFieldError: errorIn('editPieceEvaluationDetailsField'),
  /** Changes of the video don't count as unsaved. */
  updateEditPieceEvaluationVideoField: on<Change<Edited['video']>>((state, { prop, value }) => {
    Object.assign(state.editPieceEvaluationDetailsField.video, { [prop]: value });
  }),
  resetPieceEvaluationDetails: reset('editPieceEvaluationDetailsField'),
}));
