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

test('what is found after the library was left shows for no later search', async () => {
  const asked = new Promise<(answer: object) => void>(asked => connect(() => new Promise(asked)));
  enter(by('composer'), { prop: 'composer', value: 'Bach' });
  const search = dispatch(validateFieldsAndSearchLibrary());
  const arrive = await asked;
  dispatch(musicSearchForm.reset!());
  arrive({ result: [{ id: 1 }], ytEmbedUrlTemplate: '' });
  await search;
  expect(getState().musicLibrary.searchResult).toEqual([]);
});
