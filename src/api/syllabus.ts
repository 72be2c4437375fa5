import { examBoard, form, pictureFile, returns } from './endpoint';

const { get, post } = examBoard;

/** A request to add a piece to the syllabus. */
export type MusicPieceRequest = {
  id: number;
  piece: string;
  composer: string;
  grade: string;
  submittedDateTime: string;
  /** 0 submitted, 1 accepted, 2 rejected. */
  status: number;
  /** Why the request was rejected. */
  reason?: string | null;
};

export type MusicType = { id: number; musicType: string };
export type SyllabusPiece = { id: number; musicName: string };

export const getMusicTypes = get('musictypes?instrumentid={instrumentId}', returns<{ musicTypes: MusicType[] }>);
export const getSyllabus = get(
  'syllabi?instrumentid={instrumentId}&gradeid={gradeId}&musictypeid={musicTypeId}',
  returns<{ syllabi: SyllabusPiece[] }>,
);
/** The pieces of a grade and of those above it. */
export const getSyllabusAbove = get(
  'syllabi?instrumentid={instrumentId}&gradeid={gradeId}&musictypeid={musicTypeId}&above=true',
  returns<{ syllabi: SyllabusPiece[] }>,
);

type NewMusicPiece = {
  gradeRequestedId: number;
  composerName: string;
  pieceTitle: string;
  videoLink: string;
  musicSheetUri: string;
};

export const getMusicPieceRequests = get('syllabirequests', returns<{ syllabiRequest: MusicPieceRequest[] }>);
export const checkIsSyllabusExist = post(
  'syllabirequest/exist',
  ({ pieceTitle }: { pieceTitle: string }) => ({ pieceTitle }),
  returns<{ status: { isExist: boolean } }>,
);
export const submitNewSyllabusRequest = post(
  'syllabirequest',
  ({ gradeRequestedId, composerName, pieceTitle, videoLink, musicSheetUri }: NewMusicPiece) =>
    form({ gradeRequestedId, composerName, pieceTitle, videoLink, musicSheet: pictureFile(musicSheetUri) }),
  returns<unknown>,
);
