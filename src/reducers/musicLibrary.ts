import type { LibraryInstrument, LibraryMusicType, LibraryPiece, SheetMusicPrice } from '@/api/musicLibrary';
import type { Grade } from '@/api/startUp';
import type { Listed } from './common';
import { slice } from './slice';

const initialState = {
  searchField: {
    selectedSearchOption: 'instrumentAndGrade' as 'instrumentAndGrade' | 'musicName' | 'composer',
    instrumentId: null as number | null,
    musicTypeId: null as number | null,
    gradeId: null as number | null,
    musicName: null as string | null,
    composer: null as string | null,
    musicTypes: [] as LibraryMusicType[],
    instruments: [] as LibraryInstrument[],
    grades: [] as Listed<Grade>[],
    isRecommendedChecked: false,
    /** There are recommended pieces for the chosen instrument and grade. */
    hasRecommended: false,
    error: {} as Partial<Record<'grade' | 'musicType' | 'musicName' | 'composer', string>>,
  },
  searchResult: [] as LibraryPiece[],
  /** Holds "{YOUTUBE_ID}". */
  youtubeEmbedUrlTemplate: '',
  purchaseSheetMusic: { sheetMusicId: '', currencyCode: '', price: '' } as SheetMusicPrice,
};

export const musicLibrary = slice(initialState, ({ set, setIn, errorIn, reset }) => ({
  updateMusicLibraryState: set(),
  updateMusicLibrarySearchField: setIn('searchField'),
  updateMusicLibrarySearchFieldError: errorIn('searchField'),
  resetMusicLibraryState: reset(),
}));
