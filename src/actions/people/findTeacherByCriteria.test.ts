import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import {
  changeSavedSearchCriteriaState as change,
  endSearch,
  searchByCriteria,
  searchByCriteriaMorePage,
  sortTeachers,
} from './findTeacherByCriteria';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const { dispatch, getState } = store;
const found = () => getState().findTeacher.savedSearchCriteria;
const ids = () => found().teachers.map(({ id }) => id);
const asked: Record<string, unknown>[] = [];
const answers: ((question: Record<string, unknown>) => Promise<unknown>)[] = [];
const teachersOf = (page: number, ...ids: number[]) => ({
  teachers: { data: ids.map(id => ({ id })), current_page: page, last_page: 3 },
});
const give = (page: number, ...ids: number[]) => answers.push(async () => teachersOf(page, ...ids));

beforeEach(() => {
  connect((_, path) => {
    const query = new URLSearchParams(path.split('?')[1]);
    const question = Object.fromEntries([...query].map(([name, text]) => [name, JSON.parse(text)]));
    asked.push(question);
    return answers.shift()!(question);
  });
  asked.length = 0;
  dispatch(endSearch());
});

test('pages follow the search that was sent, whatever the form says since', async () => {
  dispatch(change({ prop: 'languages', value: [{ id: 7, value: 'English' }] }));
  give(1, 1, 2);
  await dispatch(searchByCriteria());
  expect(getState().findTeacher.switchToSearch).toBe(false);

  give(1, 2, 1);
  await dispatch(sortTeachers('highest_rating'));
  dispatch(change({ prop: 'keyword', value: 'jazz' }));
  give(2, 1, 3);
  await dispatch(searchByCriteriaMorePage());

  expect(ids()).toEqual([2, 1, 3]);
  give(1, 3);
  await dispatch(searchByCriteria());
  expect(asked).toMatchObject([
    { languages: [7], subjects: 'any', page: 1, sortBy: 'relevance', createKeyword: true },
    { languages: [7], page: 1, sortBy: 'highest_rating', createKeyword: false },
    { languages: [7], keyword: '', page: 2, sortBy: 'highest_rating', createKeyword: false },
    { languages: [7], keyword: 'jazz', page: 1, sortBy: 'relevance', createKeyword: true },
  ]);
});

test('a page that fails is asked for again, one that comes too late is left out', async () => {
  give(1, 1);
  await dispatch(searchByCriteria());
  answers.push(() => Promise.reject(500));
  expect(await dispatch(searchByCriteriaMorePage())).toBe(false);
  expect(found().page).toBe(1);

  let arrive = (_: unknown) => {};
  answers.push(() => new Promise(resolve => (arrive = resolve)));
  const late = dispatch(searchByCriteriaMorePage());
  give(1, 5, 6);
  await dispatch(sortTeachers('last_online'));
  arrive(teachersOf(2, 9));
  await late;
  expect(ids()).toEqual([5, 6]);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2, 1]);
});

test('finding nobody keeps those found before and says what to widen', async () => {
  give(1, 1);
  await dispatch(searchByCriteria());
  dispatch(change({ prop: 'gender', value: 0 }));
  dispatch(change({ prop: 'hourlyRate', value: 30 }));
  give(1);
  await dispatch(searchByCriteria());
  expect(ids()).toEqual([1]);
  const text = `${messages.noTeachersNewRequest}\n\nTo find more teachers, widen: Gender · Hourly Rate`;
  expect(alert).toHaveBeenCalledWith('', text, expect.anything());
});
