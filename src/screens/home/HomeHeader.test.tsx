import { StackActions } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { navigation, startNavigation } from '@/utils/navigation';
import { HomeHeader } from './HomeHeader';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const press = jest.spyOn(navigation, 'dispatch').mockImplementation();
const nothing = () => {};

test.each([
  [['Student'], ['Search Teacher', 'wizardResultScreen', { searchType: 'by_name', q: '' }], []],
  [
    ['Teacher', 'Support'],
    ['Search Student', 'searchStudentScreen', { shouldPromptAddRelation: true }],
    ['Login as Support'],
  ],
  [
    ['Teacher', 'Support', 'Admin'],
    ['Search Student', 'searchStudentScreen', { shouldPromptAddRelation: true }],
    ['Login as Admin'],
  ],
  [undefined, ['Search Teacher', 'wizardResultScreen', { searchType: 'by_name', q: '' }], []],
] as const)('what the home of %j offers', (vmxRole, [title, scene, params], staffButtons) => {
  startNavigation(() => true);
  store.dispatch(user.actions.setUserProfile({ id: 1, email: '', firstName: '', lastName: '', vmxRole }));
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
        <HomeHeader onMenu={nothing} onNotifications={nothing} onLoginAsAdmin={nothing} onLoginAsSupport={nothing} />
      </SafeAreaInsetsContext>
    </Provider>,
  );

  fireEvent.click(screen.getByText(title));
  expect(press).toHaveBeenLastCalledWith(StackActions.push(scene, params));
  expect(screen.queryAllByLabelText(/^Login as/).map(button => button.getAttribute('aria-label'))).toEqual(
    staffButtons,
  );
});
