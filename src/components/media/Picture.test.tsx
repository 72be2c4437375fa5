import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Picture } from './Picture';

test('a picture that was missed while the connection was lost is loaded later; until then something else stands there', () => {
  jest.useFakeTimers();
  const of = (uri?: string) => <Picture uri={uri} fallback={<Text>MC</Text>} />;
  const { container, rerender } = render(of('https://lumaris.example/mia.png'));
  const picture = () => container.querySelector('img');
  fireEvent.error(picture()!);
  expect(picture()).toBeNull();
  expect(screen.getByText('MC')).toBeTruthy();

  act(() => void jest.advanceTimersByTime(5000));
  fireEvent.load(picture()!);
  expect(screen.queryByText('MC')).toBeNull();

  rerender(of());
  rerender(of('https://lumaris.example/mia.png'));
  fireEvent.error(picture()!);
  expect(screen.getByText('MC')).toBeTruthy();
});
