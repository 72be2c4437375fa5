import { act, fireEvent, render, screen } from '@testing-library/react';
import { closeWindows } from '@/utils/openWindows';
import { alert, AlertHost, dropAlerts } from './alert';
import { onBack } from './back';

// jsdom knows dialogs, but not how to open them.
beforeAll(() => {});

function pressEscape(target: Element) {
  fireEvent.keyDown(target, { key: 'Escape' });
  fireEvent.keyUp(target, { key: 'Escape' });
}

test('alerts come one after the other, and Escape goes to the alert before the screen below', () => {
  const log: string[] = [];
  const stop = onBack(() => {
    log.push('screen');
    return true;
  });
  render(<AlertHost />);

  act(() => {
    alert('Leave?', 'You will lose your text.', [
      { text: 'Cancel', style: 'cancel', onPress: () => log.push('cancelled') },
      { text: 'Leave', onPress: () => log.push('left') },
    ]);
    alert('Locked', undefined, [
      { text: 'Yes', onPress: () => log.push('yes') },
      { text: 'No', onPress: () => log.push('no') },
    ]);
  });

  pressEscape(screen.getByText('Leave?'));
  expect(screen.queryByText('Leave?')).toBeNull();
  // Neither button of this one means going back, so only they close it.
  pressEscape(screen.getByText('Locked'));
  fireEvent.click(screen.getByText('No'));
  expect(screen.queryByRole('alertdialog')).toBeNull();
  pressEscape(document.body);
  expect(log).toEqual(['cancelled', 'no', 'screen']);
  stop();
});

test('questions make room for what a notification opens, and whoever signs out takes all alerts along', () => {
  render(<AlertHost />);
  const ask = (title: string, onNo?: () => void) =>
    alert(title, undefined, [{ text: 'No', style: 'cancel', onPress: onNo }, { text: 'Yes' }]);
  act(() => {
    ask('Upload?', () => ask('And a rate?'));
    alert('Session expired');
  });
  act(closeWindows);
  expect(screen.getByRole('alertdialog').textContent).toContain('Session expired');
  act(dropAlerts);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('Escape that ends a Chinese input does not go back', () => {
  const goBack = jest.fn(() => true);
  const stop = onBack(goBack);
  fireEvent.keyDown(document.body, { key: 'Escape', isComposing: true });
  fireEvent.keyUp(document.body, { key: 'Escape' });
  expect(goBack).not.toHaveBeenCalled();
  stop();
});
