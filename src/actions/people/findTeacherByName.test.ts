import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { wizardFindByName } from './findTeacherByName';

const { dispatch, getState } = store;

test('an answer to the name before never shows for the next one', async () => {
  const arrive: Record<string, () => void> = {};
  connect((_, path) => {
    const q = new URLSearchParams(path.split('?')[1]).get('q')!;
    const answer = { teachers: { data: [{ id: q }], current_page: 1, last_page: 1 }, organisations: [{ id: q }] };
    return new Promise(resolve => (arrive[q] = () => resolve(answer)));
  });
  const searches = ['an', 'anna'].map(q => dispatch(wizardFindByName({ q, page: 1 })));
  arrive.an();
  expect(await searches[0]).toBe(false);
  expect(getState().findTeacher.searchResult).toMatchObject({ filteredTeacherList: [], organisationList: [] });
  arrive.anna();
  await searches[1];
  expect(getState().findTeacher.searchResult).toMatchObject({
    filteredTeacherList: [{ id: 'anna' }],
    organisationList: [{ id: 'anna' }],
  });
});
