import { act, fireEvent, screen } from '@testing-library/react';
import { labels } from '@/i18n/labels';
import { MessageBar } from './MessageBar';
import { renderInApp } from '@dev/renderInApp';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

test('who sends a message by the keyboard can write the next one', () => {
  jest.useFakeTimers();
  const send = jest.fn();
  renderInApp(<MessageBar onSend={send} />);
  const field = screen.getByRole('textbox');
  fireEvent.change(field, { target: { value: 'Hello ' } });
  const button = screen.getByRole('button', { name: labels.send });
  act(() => button.focus());
  fireEvent.click(button);
  act(() => jest.runAllTimers());
  expect([send.mock.calls, document.activeElement]).toEqual([[['Hello']], field]);
});
