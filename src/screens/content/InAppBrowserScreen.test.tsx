import { screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { messages } from '@/i18n/messages';
import { InAppBrowserScreen } from './InAppBrowserScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test.each([
  ['https://news.example/1', true],
  ['javascript:alert(1)', false],
  ['file:///data/settings', false],
])('%s is opened: %s', (uri, isOpened) => {
  renderInApp(<InAppBrowserScreen route={{ params: { webViewProps: { source: { uri } } } }} />);
  expect(Boolean(document.querySelector('iframe'))).toBe(isOpened);
  expect(Boolean(screen.queryByText(messages.unableToLoadContent))).toBe(!isOpened);
});
