import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import type { SceneProps } from '@/utils/navigation';
import { EditSchoolProfileScreen } from './EditSchoolProfileScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true, loadAsync: async () => {} }));

type Params = SceneProps<'editSchoolProfileScreen'>['route']['params'];
const Stack = createNativeStackNavigator<{ edit: Params }>();
const navigation = createNavigationContainerRef<{ edit: Params }>();

const school = (id: number, schoolName: string) =>
  ({ schoolProfile: { id, schoolName, description: '', address: '', yearFounded: '2009' } }) as Params;
const names = () => screen.getAllByLabelText<HTMLInputElement>(/School Name/).map(({ value }) => value);

test('what was typed for a school is still there after another one was edited in between', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="edit" component={EditSchoolProfileScreen} initialParams={school(1, 'Southbank')} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  fireEvent.change(await screen.findByLabelText(/School Name/), { target: { value: 'Southbank Strings' } });
  await act(async () => navigation.dispatch(StackActions.push('edit', school(2, 'Harbour'))));
  expect(names().at(-1)).toBe('Harbour');
  await act(async () => navigation.goBack());
  expect(names()).toEqual(['Southbank Strings']);
});
