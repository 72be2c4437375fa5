import type { LibraryInstrument, LibraryMusicType, LibraryPiece, SheetMusicPrice } from '@/api/musicLibrary';
import type { Grade } from '@/api/startUp';
import * as types from '@/constants/actionTypes';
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
  updateMusicLibraryState: set(types.UPDATE_MUSIC_LIBRARY_STATE),
  updateMusicLibrarySearchField: setIn('searchField', types.UPDATE_MUSIC_LIBRARY_SEARCH_INPUT),
  updateMusicLibrarySearchFieldError: errorIn('searchField', types.UPDATE_MUSIC_LIBRARY_SEARCH_FIELD_ERROR),
  resetMusicLibraryState: reset(types.RESET_MUSIC_LIBRARY_STATE),
}));
