import { examBoard, returns } from './endpoint';

const { get, post } = examBoard;

export type LibraryInstrument = { id: number; key: number; label: string; source: { uri: string } };
export type LibraryMusicType = { key: number; label: string };

export type LibraryPiece = {
  /** Names the piece when its sheet music is bought. */
  id: number;
  musicName: string;
  musicType: string;
  instrumentName: string;
  grade: string;
  /** 6 marks a piece that the exam board recommends. */
  popularity: number | null;
  /** On YouTube. */
  linkToVideo: string | null;
  /** A video file, for users in China. */
  linkToVideoCN: string | null;
  /** Not 0 where the sheet music is sold in the app. */
  showSheetMusicPurchaseOption: number | null;
  /** Where it is sold otherwise. */
  musicSheetLink: string | null;
};

export type SheetMusicPrice = { sheetMusicId: number | string; currencyCode: string; price: number | string };

/** The address template holds "{YOUTUBE_ID}". */
type Found = { result: LibraryPiece[]; ytEmbedUrlTemplate: string };

export const getLibraryInstruments = get('musiclibrary/instruments', returns<{ instruments: LibraryInstrument[] }>);
export const getLibraryMusicType = get(
  'musiclibrary/musictypes?instrumentId={instrumentId}&gradeId={gradeId}',
  returns<{ musicTypes: LibraryMusicType[]; hasRecommended: boolean }>,
);

export const getLibraryByMusicName = get('musiclibrary/search?musicName={musicName}', returns<Found>);
export const getLibraryByComposer = get('musiclibrary/search?composer={composer}', returns<Found>);
export const getLibraryByInstrumentAndGrade = get(
  'musiclibrary/search?instrumentId={instrumentId}&gradeId={gradeId}&musicTypeId={musicTypeId}',
  returns<Found>,
);
export const getRecommendedLibraryByInstrumentAndGrade = get(
  'musiclibrary/search?instrumentId={instrumentId}&gradeId={gradeId}&recommended=true',
  returns<Found>,
);

export const getSheetMusicPrice = get(
  'sheet-music/price?sid={syllabusId}',
  returns<{ sheetMusicPrice: SheetMusicPrice & { price: number } }>,
);
export const purchaseSheetMusicViaBraintree = post(
  'sheet-music-purchase',
  ({ price, currencyCode, sheetMusicId, nonce }: SheetMusicPrice & { nonce: string }) => ({
    price,
    currencyCode,
    smid: sheetMusicId,
    nonce,
  }),
  returns<unknown>,
);
