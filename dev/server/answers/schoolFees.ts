/*
 * Lets the administrator of a school list, read, create, change and delete its fee categories.
 * Requests that name a school pass through `managedSchool`, and those that name only a category
 * through `managedCategory`, which finds the school first. Creating and updating meet in `keep`,
 * which turns what was sent into a stored category. Teachers have two ids here: a category stores
 * the ids of their person records, while the client sends and receives their teaching profile ids.
 */
import * as api from '@/api';
import type { FeeCategoryTeacher } from '@/api/organisation';
import { feeOff } from '@/utils/money/fees';
import { answer, refuse, type Request } from '../answer';
import { pageOf } from '../world/pages';
import type { Person } from '../world/people';
import { currencyOfSchool, feeLimitsOf, isAllowed, putFeeCategory, type FeeCategory } from '../world/schoolFees';
import { teachersOfSchool, type School } from '../world/schools';
import { isNamed } from '../world/search';
import type { World } from '../world/world';
import { managedSchool } from './school';

/**
 * The id is that of the teaching profile, so this is meant for teachers only. A person without a
 * level is shown with level 0.
 */
const forCategory = ({ record }: Person): FeeCategoryTeacher => ({
  id: record.teachId!,
  firstName: record.firstName,
  lastName: record.lastName,
  avatarUrl: record.avatarUrl ?? null,
  userLevelId: record.userLevel?.level ?? 0,
});

/**
 * Starts from the present teachers of the school, so a stored id of somebody who no longer teaches
 * there is left out of the answer.
 */
const teachersIn = (world: World, school: School, { teacherIds }: FeeCategory) =>
  teachersOfSchool(world, school)
    .filter(({ record }) => teacherIds.includes(record.id))
    .map(forCategory);

/** A category and its school, for who manages that. */
function managedCategory(request: Pick<Request, 'world' | 'user'>, wanted: unknown) {
  const id = Number(wanted);
  const isIt = (category: FeeCategory) => category.id === id;
  // An unknown category gives 404. One that exists in a school run by somebody else gives 403 on
  // the next line.
  const found = request.world.schools.find(({ feeCategories }) => feeCategories.some(isIt)) ?? refuse(404);
  const school = managedSchool(request, found.id);
  // Cannot be missing, as the school was chosen for having this category.
  return { school, category: school.feeCategories.find(isIt)! };
}

/**
 * A category as the client sends it: the price may be text, and teachers are named by teaching
 * profile id.
 */
type Sent = Omit<FeeCategory, 'id' | 'price' | 'teacherIds'> & { price: number | string; teachProfileIds: number[] };

function keep(world: World, school: School, id: number, { price, teachProfileIds, ...sent }: Sent) {
  // Changes teaching profile ids into person ids. One unknown teacher refuses the whole request
  // before anything is stored.
  const teacherIds = teachProfileIds.map(teachId => (world.teacherBy(teachId) ?? refuse(404)).record.id);
  const category = { ...sent, id, price: Number(price), teacherIds };
  // A category that the school's rules do not allow is reported by `success: false`, not by an
  // error status, and is not stored. The check sees the price as a number, so '40' has become 40.
  if (!isAllowed(school, category)) return { success: false };
  putFeeCategory(school, category);
  return { success: true };
}

answer(api.getSchoolFeeCategories, request => {
  const school = managedSchool(request, request.args.oid);
  return {
    orgFeeCategories: school.feeCategories.map(category => ({
      id: category.id,
      label: category.label,
      lesson_price: category.price,
      lesson_price_currency_code: currencyOfSchool(school),
      duration: school.lessonMinutes,
      profit_percentage: category.profitPercentage,
      is_default: category.isDefault,
      teach_profiles: teachersIn(request.world, school, category),
    })),
  };
});

answer(api.getSchoolFeeCategory, request => {
  const { school, category } = managedCategory(request, request.args.orgFeeCategoryId);
  // `profitPercentage` is stored in whole percent, but `feeOff` takes a fraction: 15 goes in as
  // 0.15. `teacherPrice` is what remains without that fee.
  const { label, price, profitPercentage, isDefault, canTeacherChangePrice } = category;
  const teachers = teachersIn(request.world, school, category);
  return {
    orgFeeCategory: {
      organisationId: school.id,
      label,
      price,
      teacherPrice: Number(feeOff(price, profitPercentage / 100).withoutFee),
      currencyCode: currencyOfSchool(school),
      profitPercentage,
      isDefault,
      duration: school.lessonMinutes,
      canTeacherChangePrice,
      teach_profiles: teachers,
      teachProfileIds: teachers.map(({ id }) => id),
      params: feeLimitsOf(school),
    },
  };
});

answer(api.getOrgFeeCategorySettings, request => {
  const school = managedSchool(request, request.args.oid);
  return {
    settings: { ...feeLimitsOf(school), duration: school.lessonMinutes, currency_code: currencyOfSchool(school) },
  };
});

answer(api.createSchoolFeeCategory, request => {
  // This body uses shorter names than the one for updating, so both routes bring theirs into the
  // same shape for `keep`.
  const { oid, price, ppercent: profitPercentage, label, isDefault, canChange, tpids } = request.body;
  const sent = { price, profitPercentage, label, isDefault, canTeacherChangePrice: canChange, teachProfileIds: tpids };
  return keep(request.world, managedSchool(request, oid), request.world.newId(), sent);
});

answer(api.updateSchoolFeeCategory, request => {
  const { school, category } = managedCategory(request, request.args.orgFeeCategoryId);
  const { price, profitPercentage, label, isDefault, canTeacherChangePrice, teachProfileIds } = request.body;
  const sent = { price, profitPercentage, label, isDefault, canTeacherChangePrice, teachProfileIds };
  // Passes on the id of the category found, so an update keeps its id, while creating takes a new
  // one.
  return keep(request.world, school, category.id, sent);
});

answer(api.deleteSchoolFeeCategory, request => {
  const { school, category } = managedCategory(request, request.args.orgFeeCategoryId);
  // Compares objects, which works because `managedCategory` returns the very object in this list.
  school.feeCategories = school.feeCategories.filter(each => each !== category);
  return { success: true };
});

answer(api.setSchoolFeeCategoryAsDefault, request => {
  const { school, category } = managedCategory(request, request.args.orgFeeCategoryId);
  // Hands over a changed copy and leaves the storing to `putFeeCategory`, as `keep` does.
  putFeeCategory(school, { ...category, isDefault: true });
  return { success: true };
});

answer(api.getOrgTeacherListForAdmin, request => {
  const { world, args } = request;
  // Filters before paging, so that the pages count only matches. Without a search term all
  // teachers stay. The term is put in lower case for the e-mail address only.
  const teachers = teachersOfSchool(world, managedSchool(request, args.organisationId)).filter(
    ({ record: { firstName, lastName, email } }) =>
      !args.search || isNamed(args.search, firstName, lastName) || email.includes(args.search.toLowerCase()),
  );
  return { teachers: pageOf(teachers.map(forCategory), args.page) };
});
