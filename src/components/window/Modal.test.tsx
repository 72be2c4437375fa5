import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Button } from '@/components/basics/Button';
import { WebPage } from '@/utils/platform/WebPage';
import { Modal } from './Modal';
import { OptionSheet } from './OptionSheet';
import type { Opening } from './useOpening';
import { renderInApp } from '@dev/renderInApp';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

jest.useFakeTimers();

test('by keyboard a window opens on its first control, and the page behind it can be reached afterwards', () => {
  const gifts = createRef<Opening>();
  renderInApp(
    <>
      <WebPage title="Call" source={{ html: '', baseUrl: '' }} />
      <Modal ref={gifts}>
        <Button title="Rose" onPress={() => {}} />
      </Modal>
    </>,
  );
  const page = screen.getByTitle('Call');
  act(() => page.focus());
  act(() => gifts.current?.open());
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Rose' }));
  act(() => {
    gifts.current?.close();
    jest.runAllTimers();
  });
  expect([document.activeElement, page.getAttribute('tabindex')]).toEqual([page, '0']);
});

test('by keyboard a window that a menu has opened leads back to what had opened the menu', () => {
  const [menu, rename] = [createRef<Opening>(), createRef<Opening>()];
  renderInApp(
    <>
      <Button title="More" onPress={() => menu.current?.open()} />
      <OptionSheet ref={menu} options={[{ key: 1, label: 'Rename' }]} onSelect={() => rename.current?.open()} />
      <Modal ref={rename}>
        <Button title="Save" onPress={() => rename.current?.close()} />
      </Modal>
    </>,
  );
  const press = (name: string) => {
    const button = screen.getByRole('button', { name });
    act(() => button.focus());
    fireEvent.click(button);
    act(() => jest.runAllTimers());
  };
  ['More', 'Rename', 'Save'].forEach(press);
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'More' }));
});
