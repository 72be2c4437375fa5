import { act, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Button } from '@/components/basics/Button';
import { WebPage } from '@/utils/platform/WebPage';
import { Modal } from './Modal';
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
