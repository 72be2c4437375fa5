import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import type { EditedFeeCategory, FeeCategory } from '@/api/organisation';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import {
  createNewSchoolFeeCategory,
  getOrgFeeCategoryList,
  getSchoolFeeCategoryForEdit,
  removeSchoolFeeCategory,
  saveSchoolFeeCategory,
  updateSchoolFeeCategoryAsDefault,
} from './fees';

const category = { orgId: 7, label: '', price: '100.00' } as EditedFeeCategory & { orgId: number };
const create = () => store.dispatch(createNewSchoolFeeCategory(category));

const done = { mode: 'success', content: messages.createFeeCategorySuccess };
const failed = { mode: 'error', content: messages.createFeeCategoryFail };

test.each([
  ['is created', async () => ({ success: true }), [1, 2], done],
  ['is refused', () => Promise.reject(422), [1], failed],
  ['is answered without success', async () => ({}), [1], failed],
  ['has arrived although the answer is lost', () => Promise.reject(new NoAnswer()), [1, 2], done],
  ['is lost on its way', () => Promise.reject(new NoAnswer()), [1], { mode: 'alert', canRepeat: true }],
])('a fee category %s', async (_, answer, after, end) => {
  jest.spyOn(console, 'warn').mockImplementation();
  let ids = [1];
  connect(async ({ method }) => {
    if (method === 'GET')
      return { orgFeeCategories: ids.map(id => ({ id, label: null, lesson_price: 100 }) as FeeCategory) };
    ids = after;
    return answer();
  });
  await store.dispatch(getOrgFeeCategoryList({ orgId: 7 }));
  expect(await create()).toMatchObject(end);
  expect(store.getState().organisation.orgFeeCategoryList.list.map(({ id }) => id)).toEqual(after);
});

test('a fee category is saved with what others have changed of it since', async () => {
  const which = { orgId: 7, orgFeeCategoryId: 1 };
  const onServer = { label: 'Trial', price: 100, teacherPrice: 80, profitPercentage: 20, teachProfileIds: [3] };
  let sent: unknown;
  connect(async ({ method }, _, body) => {
    if (method === 'POST') sent = body;
    return { orgFeeCategory: { ...onServer }, orgFeeCategories: [], success: true };
  });
  const loaded = await getSchoolFeeCategoryForEdit(which);
  Object.assign(onServer, { price: 150, teacherPrice: 90, profitPercentage: 40, teachProfileIds: [3, 4] });
  const edited = { ...which, ...loaded, label: 'First lesson' };
  expect(await store.dispatch(saveSchoolFeeCategory(edited, loaded))).toMatchObject({ mode: 'success' });
  expect(sent).toMatchObject({
    label: 'First lesson',
    price: '150.00',
    profitPercentage: 40,
    teachProfileIds: [3, 4],
    organisationId: 7,
  });
});

const deleted = { mode: 'success', content: messages.feeCategoryDeleteSuccess };
const kept = { mode: 'error', content: messages.feeCategoryDeleteFail };

test.each([
  ['is gone already counts as deleted', removeSchoolFeeCategory, () => Promise.reject(404), deleted],
  ['is still in use stays', removeSchoolFeeCategory, () => Promise.reject(422), kept],
  ['isn’t deleted stays', removeSchoolFeeCategory, async () => ({ success: false }), kept],
  ['is deleted without a word', removeSchoolFeeCategory, async () => null, deleted],
  ['is made the default', updateSchoolFeeCategoryAsDefault, async () => ({}), { mode: 'success' }],
])('a fee category that %s', async (_, change, answer, end) => {
  connect(async ({ method }) => (method === 'GET' ? { orgFeeCategories: [] } : answer()));
  expect(await store.dispatch(change({ orgId: 7, orgFeeCategoryId: 1 }))).toMatchObject(end);
});
