import { act, fireEvent, screen } from '@testing-library/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@/components/renderInApp';
import { fund } from '@/reducers/fund';
import { store } from '@/store';
import { renewAll } from '@/utils/renewals';
import { NowScreen } from './NowScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const Stack = createNativeStackNavigator();

test('what has just begun stays in view when an earlier look-up answers late', async () => {
  connect(() => new Promise(() => {}));
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'currencyCode', value: 'AUD' }));
  const answers: ((begun: string | null) => void)[] = [];
  const Now = () => (
    <NowScreen<string, object>
      getBegun={() => new Promise(resolve => answers.push(resolve))}
      getTerms={async () => ({})}
      renderBegun={begun => begun}
      renderForm={(_, show) => <button onClick={() => show('the lesson')}>Begin</button>}
    />
  );
  renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="now" component={Now} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => answers[0](null));
  await act(async () => renewAll());
  await act(async () => void fireEvent.click(screen.getByText('Begin')));
  await act(async () => answers.slice(1).forEach(answer => answer(null)));
  expect(screen.getByText('the lesson')).toBeTruthy();
});
