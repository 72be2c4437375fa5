import { setStudentProfileState, validateStudentProfileFields } from '@/actions/people/students';
import { setUserProfileState, validateUserProfileFields, type ProfileField } from '@/actions/account/user';
import type { EditedUser, UserLocation } from '@/api/user';
import type { Change } from '@/reducers/slice';
import { useAppDispatch, useAppSelector, type State } from '@/store';

/** A user edits the own profile, a teacher also those of students. */
const forms = {
  own: {
    profileOf: ({ user }: State) => user.userToBeEdited,
    errorsOf: ({ user }: State) => user.userProfileError,
    update: setUserProfileState,
    validate: validateUserProfileFields,
  },
  student: {
    profileOf: ({ user }: State) => user.studentProfile,
    errorsOf: ({ user }: State) => user.studentProfileError,
    update: setStudentProfileState,
    validate: validateStudentProfileFields,
  },
};

export type ProfileForm = ReturnType<typeof useProfileForm>;

export function useProfileForm(whose: keyof typeof forms) {
  const { profileOf, errorsOf, update, validate } = forms[whose];
  const dispatch = useAppDispatch();
  const profile = useAppSelector(profileOf);
  const errors = useAppSelector(errorsOf);

  const change = <Prop extends keyof EditedUser>(prop: Prop, value: EditedUser[Prop]) => {
    dispatch(update({ prop, value } as Change<EditedUser>));
  };
  const check = (prop: ProfileField) => {
    dispatch(validate(prop));
  };
  const value = (prop: ProfileField) => ({ value: profile[prop] ?? '', error: errors[prop] });
  return {
    profile,
    change,
    /** A text, checked when the person leaves it. */
    field: (prop: ProfileField) => ({
      ...value(prop),
      onChange: (text: string) => change(prop, text),
      onBlur: () => check(prop),
    }),
    /** Something that is chosen, and checked at once. */
    choice: (prop: ProfileField) => ({
      ...value(prop),
      onChange: (chosen: string) => {
        change(prop, chosen);
        check(prop);
      },
    }),
    location: {
      value: profile as UserLocation,
      error: errors.countryId,
      onChange: ({ countryId, provinceId = null, cityId = null }: UserLocation) => {
        change('countryId', countryId);
        change('provinceId', provinceId);
        change('cityId', cityId);
        check('countryId');
      },
    },
  };
}
