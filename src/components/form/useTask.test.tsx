import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { result, type Result } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { renderInApp } from '@dev/renderInApp';
import { Screen } from '@/components/screen/Screen';
import { alert } from '@/utils/platform/alert';
import { useTask } from './useTask';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const Stack = createNativeStackNavigator();

test.each([false, true])(
  'a task sent by two quick presses runs once and tells its end; screen left: %s',
  async isLeft => {
    const { promise, resolve } = Promise.withResolvers<Result>();
    const task = jest.fn(() => promise);
    function Payment() {
      const { run, frame } = useTask();
      return (
        <Screen {...frame} title="Payment">
          <Button title="Pay" onPress={() => run(task)} canRepeat />
        </Screen>
      );
    }
    const { unmount } = renderInApp(
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="payment" component={Payment} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    fireEvent.click(screen.getByText('Pay'));
    fireEvent.click(screen.getByText('Pay'));
    expect(task).toHaveBeenCalledTimes(1);
    if (isLeft) unmount();
    await act(async () => resolve(result('alert', 'Wallet', 'In process')));
    if (isLeft) expect(alert).toHaveBeenCalledWith('Wallet', 'In process');
    else expect(screen.getByRole('alertdialog').textContent).toContain('In process');
  },
);
