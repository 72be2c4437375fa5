import type { LibraryInstrument, LibraryMusicType, LibraryPiece, SheetMusicPrice } from '@/api/musicLibrary';
import type { Grade } from '@/api/startUp';
import type { Listed } from './common';
import { slice, type Change } from './slice';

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
    error: { gradeId: '', musicTypeId: '', musicName: '', composer: '' },
  },
  /** Stands for the search that is on its way. */
  search: null as object | null,
  searchResult: [] as LibraryPiece[],
  /** Holds "{YOUTUBE_ID}". */
  youtubeEmbedUrlTemplate: '',
  purchaseSheetMusic: { sheetMusicId: '', currencyCode: '', price: '' } as SheetMusicPrice,
};

type SearchField = typeof initialState.searchField;

export const musicLibrary = slice(initialState, ({ on, set, errorIn, reset }) => ({
  updateMusicLibraryState: set(),
  /** Another instrument or grade has other types of music. */
  updateMusicLibrarySearchField: on<Change<SearchField>>(({ searchField }, { prop, value }) => {
    if (prop === 'instrumentId' || prop === 'gradeId') {
      searchField.musicTypeId = null;
      searchField.musicTypes = [];
      searchField.error.musicTypeId = '';
    }
    Object.assign(searchField, { [prop]: value });
  }),
  updateMusicLibrarySearchFieldError: errorIn('searchField'),
  resetMusicLibraryState: reset(),
}));
