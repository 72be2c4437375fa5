import type { ReactNode } from 'react';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { profileForm } from '@/actions/account/user';
import { useFields } from '@/components/form/useFields';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { placeField } from './placeField';

test('a newly chosen place replaces all levels of the former one', () => {
  store.dispatch(
    user.actions.setUserProfile({
      id: 1,
      email: '',
      firstName: '',
      lastName: '',
      countryId: 'CN',
      provinceId: '440000000000',
      cityId: 'GuangZhou',
    }),
  );
  const { result } = renderHook(() => placeField(useFields(profileForm)), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current.onChange({ countryId: 'NZ' }));
  expect(store.getState().user).toMatchObject({
    userToBeEdited: { countryId: 'NZ', provinceId: null, cityId: null },
    hasUserChanged: true,
  });
});
