import type { MusicPieceRequest, MusicType } from '@/api/syllabus';
import * as types from '@/constants/actionTypes';
import type { Listed } from './common';
import { slice } from './slice';

const newPieceRequest = {
  gradeId: null as number | null,
  composerName: '',
  pieceTitle: '',
  videoLink: '',
  /** The local path of the picture. */
  musicSheetUri: '',
  modalTitle: '',
  modalContent: '',
  modalVisible: false,
  modalMode: 'success' as 'success' | 'error',
};

const initialState = {
  musicPieceRequestList: [] as MusicPieceRequest[],
  isMusicPieceRequestLoading: false,
  /** Those of the instrument of the edited exam. */
  musicTypes: [] as Listed<MusicType>[],
  newPieceRequest,
  newPieceRequestError: {} as Partial<Record<keyof typeof newPieceRequest, string>>,
  hasSyllabusChanged: false,
};

export const syllabus = slice(initialState, ({ replace, setIn, error, reset }) => ({
  updateMusicPieceRequestList: replace('musicPieceRequestList', types.UPDATE_MUSIC_PIECE_REQUEST_LIST),
  updateMusicPieceRequestLoading: replace('isMusicPieceRequestLoading', types.UPDATE_MUSIC_PIECE_REQUEST_LOADING),
  updateMusicTypeList: replace('musicTypes', types.UPDATE_MUSIC_TYPE_LIST),
  updateNewMusicPieceField: setIn('newPieceRequest', types.UPDATE_NEW_MUSIC_PIECE_FIELD, 'hasSyllabusChanged'),
  updateNewMusicPieceFieldError: error('newPieceRequestError', types.UPDATE_NEW_MUSIC_PIECE_FIELD_ERROR),
  resetNewMusicPieceField: reset(
    types.RESET_NEW_MUSIC_PIECE_STATE,
    'newPieceRequest',
    'newPieceRequestError',
    'hasSyllabusChanged',
  ),
}));
