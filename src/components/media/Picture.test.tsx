import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Picture } from './Picture';

test('a picture that was missed while the connection was lost is loaded later', () => {
  jest.useFakeTimers();
  const { container } = render(<Picture uri="https://lumaris.example/mia.png" fallback={<Text>MC</Text>} />);
  const picture = () => container.querySelector('img');
  fireEvent.error(picture()!);
  expect(picture()).toBeNull();
  expect(screen.getByText('MC')).toBeTruthy();

  act(() => void jest.advanceTimersByTime(5000));
  fireEvent.load(picture()!);
  expect(screen.queryByText('MC')).toBeNull();
});
