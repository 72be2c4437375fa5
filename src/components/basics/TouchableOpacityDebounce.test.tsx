import { fireEvent, render, screen } from '@testing-library/react';
import { common } from '@/reducers/common';
import { store } from '@/store';
import { Text } from './Text';
import { TouchableOpacityDebounce } from './TouchableOpacityDebounce';

test('a press counts after two seconds without any, for each control by itself, and never while a request runs', () => {
  jest.useFakeTimers();
  const presses: string[] = [];
  const area = (name: string) => (
    <TouchableOpacityDebounce onPress={() => presses.push(name)}>
      <Text>{name}</Text>
    </TouchableOpacityDebounce>
  );
  render(
    <>
      {area('pay')}
      {area('cancel')}
    </>,
  );
  const press = (name: string, pause: number) => {
    jest.advanceTimersByTime(pause);
    fireEvent.click(screen.getByText(name));
  };

  press('pay', 0);
  press('pay', 300);
  press('cancel', 0);
  press('pay', 1800);
  expect(presses).toEqual(['pay', 'cancel']);
  press('pay', 2000);
  expect(presses).toEqual(['pay', 'cancel', 'pay']);

  store.dispatch(common.actions.appStartsLoading());
  press('pay', 5000);
  expect(presses).toHaveLength(3);
  store.dispatch(common.actions.appDoneLoading());
  press('pay', 0);
  expect(presses).toHaveLength(4);
});
