import { useState } from 'react';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { AlertHost } from '@/utils/platform/alert';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from './Screen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<'form' | 'help', undefined>>();
const leave = jest.fn();
const send = jest.fn();

function Form() {
  const [name, setName] = useState('');
  return (
    <Screen title="Form" hasChanges={name !== ''} onLeave={leave}>
      <LabelledInput label="Name" value={name} onChange={setName} />
      <Button title="Send" onPress={send} />
    </Screen>
  );
}

const Help = () => <Screen title="Help" />;

/** The browser's stand-in for the phone's back button. */
const pressBack = () => {
  fireEvent.keyDown(document.body, { key: 'Escape' });
  fireEvent.keyUp(document.body, { key: 'Escape' });
};

const openForm = () =>
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="form" component={Form} />
          <Stack.Screen name="help" component={Help} />
        </Stack.Navigator>
      </NavigationContainer>
      <AlertHost />
    </Provider>,
  );

test('a screen with changes asks before it is left, and only while it is in front', async () => {
  openForm();
  pressBack();
  expect(leave).toHaveBeenCalledTimes(1);

  fireEvent.change(screen.getByLabelText('Name'), { target: { value: 'Mei' } });
  fireEvent.click(screen.getByLabelText('Back'));
  expect(leave).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByText('No'));
  expect(screen.queryByText(messages.unsavedChangesWillBeLost)).toBeNull();

  await act(async () => navigation.navigate('help'));
  pressBack();
  expect(screen.queryByText(messages.unsavedChangesWillBeLost)).toBeNull();
  await act(async () => navigation.goBack());

  pressBack();
  fireEvent.click(screen.getByText('Exit'));
  expect(leave).toHaveBeenCalledTimes(2);
});

test('who comes back to a screen can press its buttons again at once', async () => {
  openForm();
  const press = () => fireEvent.click(screen.getByText('Send'));
  press();
  press();
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => navigation.navigate('help'));
  press();
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => navigation.goBack());
  press();
  expect(send).toHaveBeenCalledTimes(2);
});
