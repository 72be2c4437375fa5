import { act, fireEvent, screen } from '@testing-library/react';
import { updateShareLessonModal } from '@/actions/lesson/sharedLesson';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { AlertHost } from '@/utils/platform/alert';
import { Windows } from './Windows';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/splashTime');

const slot = {
  id: 1,
  lesson_id: 2,
  start_time: '2031-01-01T10:00:00Z',
  end_time: '2031-01-01T11:00:00Z',
  min_duration: 60,
  price: { currencyCode: 'AUD', totalFee: 55, fee: 50, platformFee: 5, gst: 0, rate: 1 },
};
const offer = (value: object) =>
  act(async () => {
    store.dispatch(updateShareLessonModal({ prop: 'slot', value: value as never }));
    store.dispatch(updateShareLessonModal({ prop: 'mode', value: 2 }));
    store.dispatch(updateShareLessonModal({ prop: 'visible', value: true }));
  });

test('a window with a fault closes and tells, the rest goes on, and the next call opens it again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  renderInApp(
    <>
      <Windows />
      <AlertHost />
    </>,
  );
  await offer({ ...slot, price: null });
  expect(await screen.findByText(messages.somethingWrong)).toBeTruthy();
  expect(store.getState().lesson.shareLessonModal.visible).toBe(false);
  fireEvent.click(screen.getByText(labels.ok));
  expect(screen.queryByRole('alertdialog')).toBeNull();

  await offer(slot);
  expect(await screen.findByText(/55\.00/)).toBeTruthy();
});
