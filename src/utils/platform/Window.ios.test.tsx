import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Window } from './Window.ios';

jest.useFakeTimers();

type Open = { first?: boolean; second?: boolean; inner?: boolean };

const Windows = ({ first, second, inner }: Open) => (
  <>
    {first ? (
      <Window animationType="none">
        <Text>first</Text>
        {inner ? (
          <Window>
            <Text>inner</Text>
          </Window>
        ) : null}
      </Window>
    ) : null}
    {second ? (
      <Window>
        <Text>second</Text>
      </Window>
    ) : null}
  </>
);

test('windows over one screen take turns, and one opened from within another comes at once', () => {
  const { rerender } = render(<Windows first second />);
  const show = (open: Open) => {
    rerender(<Windows {...open} />);
    act(() => {
      jest.advanceTimersByTime(1000);
    });
    return ['first', 'inner', 'second'].filter(text => screen.queryByText(text));
  };
  expect(show({ first: true, second: true })).toEqual(['first']);
  expect(show({ first: true, second: true, inner: true })).toEqual(['first', 'inner']);
  expect(show({ second: true })).toEqual(['second']);
  // One that gave up waiting holds up nobody.
  expect(show({ second: true, first: true })).toEqual(['second']);
  expect(show({ second: true })).toEqual(['second']);
  expect(show({ first: true })).toEqual(['first']);
});
