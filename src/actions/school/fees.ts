import * as api from '@/api/organisation';
import type { EditedFeeCategory, FeeCategory } from '@/api/organisation';
import { labels } from '@/i18n/labels';
import { organisation } from '@/reducers/organisation';
import type { Thunk } from '@/store';
import { mergeChanges, type Loaded } from '@/utils/form/mergeChanges';
import { finishedPrice } from '@/utils/money/priceEntry';
import { inLimits } from '@/utils/school/feeCategory';
import { readAgain } from '@/actions/readAgain';
import { load, loader, orNull, unlessGone, wait } from '@/actions/request';
import { stepsOf } from '@/actions/results';
import { findOutIfLost, neverTwice, type Deed } from '@/actions/tries';
import { getSchoolProfile } from './profile';

type School = { orgId: number };
type Category = School & { orgFeeCategoryId: number };

const categories = loader();
const bringList = ({ orgId }: School) =>
  categories.orFail(
    () => api.getSchoolFeeCategories({ orgId }),
    ({ orgFeeCategories: list }, dispatch) =>
      dispatch(organisation.actions.updateOrganisationState({ prop: 'orgFeeCategoryList', value: { orgId, list } })),
  );
export const getOrgFeeCategoryList = (school: School) => load(bringList(school));

/** A new category as its form begins. */
export async function getOrgFeeCategoryParams({ orgId }: School) {
  const { settings } = await api.getOrgFeeCategorySettings({ organisationId: orgId });
  const { currency_code: currencyCode, duration, ...params } = settings;
  const profitPercentage = params.defaultProfitPercentage;
  return inLimits({
    organisationId: orgId,
    label: '',
    price: 100,
    teacherPrice: 100 - profitPercentage,
    currencyCode,
    profitPercentage,
    isDefault: false,
    duration,
    canTeacherChangePrice: false,
    teach_profiles: [],
    teachProfileIds: [],
    params,
  });
}

/** A category as its form begins. */
export async function getSchoolFeeCategoryForEdit(category: Category) {
  const { orgFeeCategory } = await api.getSchoolFeeCategory(category);
  const [price, teacherPrice] = [orgFeeCategory.price, orgFeeCategory.teacherPrice].map(each =>
    finishedPrice(each, {}),
  );
  return { ...orgFeeCategory, price, teacherPrice };
}

const step = stepsOf(
  {
    create: ['createFeeCategory', 'createFeeCategorySuccess', 'createFeeCategoryFail'],
    save: ['createFeeCategory', 'feeCategorySaveSuccess', 'feeCategorySaveFail'],
    delete: ['delete', 'feeCategoryDeleteSuccess', 'feeCategoryDeleteFail'],
    setDefault: ['setDefault', 'setCategoryDefaultSuccess', 'setCategoryDefaultFail'],
  },
  'error',
);

/** However it ends, the list and the school's profile show how things stand at the server before anything else can be done with it. */
const change = (name: Parameters<typeof step>[0], school: School, send: Thunk<Promise<{ success?: boolean }>>) =>
  step(name, async dispatch => {
    const answer = dispatch(send).finally(() => {
      void dispatch(getSchoolProfile({ ...school, admin: true }));
      return dispatch(bringList(school)).catch(orNull);
    });
    const { success } = await dispatch(wait(answer));
    if (!success) throw new Error('The server has not done it.');
  });

/** For a lost answer: the school's categories tell whether it was done. */
const seenIn = (school: School, isDone: (list: FeeCategory[]) => boolean) => async () =>
  isDone((await api.getSchoolFeeCategories(school)).orgFeeCategories) ? { success: true } : null;

export const createNewSchoolFeeCategory = ({ orgId, ...category }: School & EditedFeeCategory) =>
  change('create', { orgId }, dispatch => {
    const feeCategory: Deed<{ id: number; success: boolean }> = {
      title: labels.createFeeCategory,
      kind: 'feeCategory',
      which: [orgId, category.label, category.price].join(),
      list: async () =>
        (await api.getSchoolFeeCategories({ orgId })).orgFeeCategories
          .filter(
            ({ label, lesson_price }) => (label ?? '') === category.label && lesson_price === Number(category.price),
          )
          .map(({ id }) => ({ id, success: true })),
    };
    const send = () => dispatch(wait(api.createSchoolFeeCategory({ ...category, organisationId: orgId })));
    return dispatch(neverTwice(feeCategory, send));
  });

/** What others have changed since the category was `loaded` stays. */
export const saveSchoolFeeCategory = (
  { orgId, orgFeeCategoryId, ...edited }: Category & EditedFeeCategory,
  loaded: Loaded<EditedFeeCategory>,
) =>
  change('save', { orgId }, async () => {
    const now = await readAgain(() => getSchoolFeeCategoryForEdit({ orgId, orgFeeCategoryId }));
    const category = now ? mergeChanges(edited, loaded, now, ['price', 'teacherPrice', 'profitPercentage']) : edited;
    return api.updateSchoolFeeCategory({ ...category, orgFeeCategoryId, organisationId: orgId });
  });

export const removeSchoolFeeCategory = ({ orgId, orgFeeCategoryId }: Category) =>
  change('delete', { orgId }, dispatch => {
    const lookUp = seenIn({ orgId }, list => !list.some(({ id }) => id === orgFeeCategoryId));
    const deleted = api.deleteSchoolFeeCategory({ orgFeeCategoryId }).catch(failure => {
      unlessGone(failure);
      return { success: true };
    });
    return dispatch(findOutIfLost(deleted, labels.delete, { lookUp, canRepeat: true }));
  });

export const updateSchoolFeeCategoryAsDefault = ({ orgId, orgFeeCategoryId }: Category) =>
  change('setDefault', { orgId }, () => api.setSchoolFeeCategoryAsDefault({ orgFeeCategoryId }));

/** Teachers of the school whom a category can be given, found by name or e-mail address. */
export const getOrganisationTeacherForAdmin = async ({
  orgId,
  ...search
}: School & { page: number; searchTerm: string }) =>
  (await api.getOrgTeacherListForAdmin({ organisationId: orgId, ...search })).teachers;
