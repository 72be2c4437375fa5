import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { store } from '@/store';
import {
  getMusicLibraryGrades,
  getMusicLibraryInstruments,
  getMusicLibraryMusicTypes,
  musicSearchForm,
  validateFieldsAndSearchLibrary,
} from './musicLibrary';

const { dispatch, getState } = store;
const form = () => getState().musicLibrary.searchField;
type Field = Parameters<typeof musicSearchForm.change>[0];
const enter = (...fields: Field[]) => fields.forEach(field => dispatch(musicSearchForm.change(field)));

const instruments = [{ id: 7 }, { id: 8 }];
let searches: string[];
beforeEach(async () => {
  dispatch(common.actions.logoutUserSuccess());
  searches = [];
  connect(async (_, path) => {
    if (path.startsWith('musiclibrary/search')) searches.push(path.split('?')[1]);
    if (path.startsWith('musiclibrary/musictypes'))
      return { musicTypes: [{ key: 3 }], hasRecommended: path.includes('gradeId=1') };
    return { instruments, grades: [{ id: 1 }, { id: 2 }], result: [], ytEmbedUrlTemplate: '' };
  });
  await dispatch(getMusicLibraryInstruments());
  await dispatch(getMusicLibraryGrades());
});

const grade: Field = { prop: 'gradeId', value: 1 };
const recommended: Field = { prop: 'isRecommendedChecked', value: true };
const by = (value: 'musicName' | 'composer'): Field => ({ prop: 'selectedSearchOption', value });

test.each<[string, Field[], string]>([
  [
    'the first instrument, if none is chosen',
    [{ prop: 'musicTypeId', value: 3 }],
    'instrumentId=7&gradeId=1&musicTypeId=3',
  ],
  ['only what is recommended', [recommended], 'instrumentId=7&gradeId=1&recommended=true'],
  [
    'a name as it was typed',
    [by('musicName'), { prop: 'musicName', value: ' Tea & Cake ' }],
    'musicName=Tea%20%26%20Cake',
  ],
  ['a composer', [by('composer'), { prop: 'composer', value: '聂耳' }], 'composer=%E8%81%82%E8%80%B3'],
])('searches for %s', async (_, fields, query) => {
  enter(grade);
  await dispatch(getMusicLibraryMusicTypes());
  enter(...fields);
  await dispatch(validateFieldsAndSearchLibrary());
  expect(searches).toEqual([query]);
});

test('searches for nothing as long as something is missing', async () => {
  await dispatch(validateFieldsAndSearchLibrary());
  expect(form().error).toMatchObject({
    gradeId: messages.pleaseSelectAGrade,
    musicTypeId: messages.pleaseSelectAMusicType,
  });
  enter(by('composer'));
  await dispatch(validateFieldsAndSearchLibrary());
  expect(searches).toEqual([]);
});

test('another grade has other types of music, and maybe nothing that is recommended', async () => {
  enter(grade);
  await dispatch(getMusicLibraryMusicTypes());
  enter(recommended, { prop: 'gradeId', value: 2 });
  expect(form()).toMatchObject({ musicTypeId: null, musicTypes: [] });
  await dispatch(getMusicLibraryMusicTypes());
  expect(form()).toMatchObject({ hasRecommended: false, isRecommendedChecked: false });
});

test('what becomes of a search after the library was left concerns no later one', async () => {
  const settled = () => new Promise(resolve => setTimeout(resolve));
  const arrive: Record<string, (isThere: boolean) => void> = {};
  connect((_, path) => {
    const composer = path.split('composer=')[1];
    return new Promise((resolve, reject) => {
      arrive[composer] = isThere => (isThere ? resolve({ result: [{ id: 1 }], ytEmbedUrlTemplate: '' }) : reject(500));
    });
  });
  const search = async (value: string) => {
    enter(by('composer'), { prop: 'composer', value });
    const end = dispatch(validateFieldsAndSearchLibrary());
    await settled();
    return { end };
  };
  const early = [await search('Bach'), await search('Brahms')];
  dispatch(musicSearchForm.reset!());
  const last = await search('Satie');
  arrive.Bach(true);
  arrive.Brahms(false);
  expect(await Promise.all(early.map(({ end }) => end))).toEqual([null, null]);
  expect(getState().musicLibrary).toMatchObject({ search: {}, searchResult: [] });
  arrive.Satie(false);
  expect(await last.end).toMatchObject({ content: messages.unableToLoadContent });
  expect(getState().musicLibrary).toMatchObject({ search: null, searchResult: [] });
});
