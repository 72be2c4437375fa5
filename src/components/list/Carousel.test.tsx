import { fireEvent, render, screen } from '@testing-library/react';
import { Carousel } from './Carousel';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('a page is chosen before what turns the pages is there', () => {
  render(
    <Carousel data={['one', 'two', 'three']} keyExtractor={one => one} renderItem={one => one} hasControls="dots" />,
  );
  expect(screen.getByText('one')).toBeTruthy();
  fireEvent.click(screen.getByRole('tab', { name: 'Page 3' }));
  expect(screen.getByText('three')).toBeTruthy();
});
