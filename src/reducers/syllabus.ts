import type { MusicPieceRequest, MusicType } from '@/api/syllabus';
import type { Listed } from './common';
import { slice } from './slice';

const newPieceRequest = {
  gradeId: null as number | null,
  composerName: '',
  pieceTitle: '',
  videoLink: '',
  /** The local path of the picture. */
  musicSheetUri: '',
};

const initialState = {
  musicPieceRequestList: [] as MusicPieceRequest[],
  isMusicPieceRequestLoading: false,
  /** Those of the instrument of the edited exam. */
  musicTypes: [] as Listed<MusicType>[],
  newPieceRequest,
  newPieceRequestError: { gradeId: '', composerName: '', pieceTitle: '', videoLink: '', musicSheetUri: '' },
  hasSyllabusChanged: false,
};

export const syllabus = slice(initialState, ({ replace, setIn, error, reset }) => ({
  updateMusicPieceRequestList: replace('musicPieceRequestList'),
  updateMusicPieceRequestLoading: replace('isMusicPieceRequestLoading'),
  updateMusicTypeList: replace('musicTypes'),
  updateNewMusicPieceField: setIn('newPieceRequest', 'hasSyllabusChanged'),
  updateNewMusicPieceFieldError: error('newPieceRequestError'),
  resetNewMusicPieceField: reset('newPieceRequest', 'newPieceRequestError', 'hasSyllabusChanged'),
}));
