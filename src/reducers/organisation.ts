import type { EditedSchool, FeeCategory, ManagedSchool, OrgMembership, SchoolProfile } from '@/api/organisation';
import type { Achievement } from '@/api/profile';
import { paging } from './paging';
import { slice } from './slice';

type SchoolErrors = Partial<
  Record<'avatarPath' | 'schoolName' | 'description' | 'address' | 'countryId' | 'yearFounded', string>
>;

const initialState = {
  /** A school as its form holds it, also one that is edited. */
  newOrganisation: {
    schoolName: '',
    description: '',
    yearFounded: '',
    profitPercentage: 10,
    avatarPath: '',
    address: '',
    discountPercentage: 5,
    error: {},
  } as EditedSchool & Partial<Pick<SchoolProfile, 'id' | 'avatarUrl'>> & { error: SchoolErrors },
  /** Whose profile and collection these are. */
  shownSchoolId: null as number | null,
  schoolProfile: { profileAnswers: [] } as Pick<SchoolProfile, 'profileAnswers'> & Partial<SchoolProfile>,
  schoolAchievements: { achievementList: [] as Achievement[], ...paging },
  managingSchools: [] as ManagedSchool[],
  joinedOrgMemberships: [] as OrgMembership[],
  /** Of the school named by `orgId`. */
  orgFeeCategoryList: { orgId: 0, list: [] as FeeCategory[] },
};

export const organisation = slice(initialState, ({ on, set, setIn, setItem, errorIn, reset }) => ({
  updateOrganisationState: set(),
  updateNewOrganisationState: setIn('newOrganisation'),
  updateNewOrganisationError: errorIn('newOrganisation'),
  resetNewOrganisationState: reset('newOrganisation'),
  /** Makes room for a school. What is there of it stays. */
  showSchool: on<number>((state, id) => {
    if (state.shownSchoolId === id) return;
    const { schoolProfile, schoolAchievements } = initialState;
    Object.assign(state, { shownSchoolId: id, schoolProfile, schoolAchievements });
  }),
  /** What comes of another school than the one shown is too late. */
  keepSchoolProfile: on<Partial<SchoolProfile> & Pick<SchoolProfile, 'id'>>((state, profile) => {
    if (state.shownSchoolId === profile.id) Object.assign(state.schoolProfile, profile);
  }),
  updateSchoolProfileState: setIn('schoolProfile'),
  resetSchoolProfileState: reset('schoolProfile'),
  updateSchoolAchievementState: setIn('schoolAchievements'),
  resetSchoolAchievementState: reset('schoolAchievements'),
  updateSchoolAchievementItemState: setItem('schoolAchievements', 'achievementList'),
  updateOrgFeeCategoryListState: setIn('orgFeeCategoryList'),
}));
