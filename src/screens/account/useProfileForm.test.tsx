import type { ReactNode } from 'react';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { useProfileForm } from './useProfileForm';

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
  const { result } = renderHook(() => useProfileForm('own'), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current.location.onChange({ countryId: 'NZ' }));
  expect(store.getState().user).toMatchObject({
    userToBeEdited: { countryId: 'NZ', provinceId: null, cityId: null },
    hasUserChanged: true,
  });
});
