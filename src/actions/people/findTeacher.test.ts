import { connect } from '@/api/endpoint';
import { store } from '@/store';
import {
  cancelRefineModal,
  getRefineOptions,
  refinedTeacherList,
  resetRefineModal,
  saveRefineSelected,
  switchRefineModalType,
  updateRefineModalSelected,
} from './findTeacher';

const { dispatch, getState } = store;
const [piano, violin, theory] = [
  { id: 1, label: 'Piano', type: 1 },
  { id: 2, label: 'Violin', type: 1 },
  { id: 3, label: 'Theory', type: 2 },
];
const chosen = () => getState().findTeacher.refine.refineModalSelected.map(({ id }) => id);

beforeAll(async () => {
  connect(async (_, path) =>
    path.startsWith('refine-option')
      ? { subjectOptions: [piano, violin, theory], languageOptions: [] }
      : {
          refinedOrganisation: [{ id: 7 }],
          refinedTeacher: { data: [{ id: Number(/page=(\d)/.exec(path)?.[1]) }], last_page: 2 },
        },
  );
  await dispatch(getRefineOptions());
});

test('a filter keeps what is saved and forgets what is not', async () => {
  dispatch(switchRefineModalType({ modalType: 0 }));
  expect(getState().findTeacher.refine.refineModalOptions).toEqual([piano, violin]);
  for (const option of [piano, violin, piano]) dispatch(updateRefineModalSelected({ option }));
  await dispatch(saveRefineSelected());
  dispatch(resetRefineModal());
  expect(chosen()).toEqual([]);
  dispatch(cancelRefineModal());
  expect(chosen()).toEqual([2]);
});

test('there is one order at a time, and the usual one is no filter', async () => {
  dispatch(switchRefineModalType({ modalType: 3 }));
  const flags = [];
  for (const option of getState().findTeacher.refine.sortOptions) {
    dispatch(updateRefineModalSelected({ option }));
    expect(chosen()).toEqual([option.id]);
    await dispatch(saveRefineSelected());
    flags.push(getState().findTeacher.refine.selectionUpdated[3]);
  }
  expect(flags).toEqual([1, 1, 0]);
});

test('the invitation to teach stays behind the last teacher', async () => {
  await dispatch(refinedTeacherList({ page: 1 }));
  await dispatch(refinedTeacherList({ page: 2 }));
  expect(getState().findTeacher.refinedResult.refinedList.map(({ id }) => id)).toEqual([
    'REFINE_HEADER',
    'NULL',
    'HELP_SHORTCUT',
    7,
    1,
    2,
    'wantToTeach',
  ]);
});
