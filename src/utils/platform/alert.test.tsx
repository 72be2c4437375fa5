import { act, fireEvent, render, screen } from '@testing-library/react';
import { alert, AlertHost } from './alert';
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

test('Escape that ends a Chinese input does not go back', () => {
  const goBack = jest.fn(() => true);
  const stop = onBack(goBack);
  fireEvent.keyDown(document.body, { key: 'Escape', isComposing: true });
  fireEvent.keyUp(document.body, { key: 'Escape' });
  expect(goBack).not.toHaveBeenCalled();
  stop();
});
