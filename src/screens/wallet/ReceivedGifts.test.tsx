import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { ReceivedGifts } from './ReceivedGifts';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/platform/Lottie');

const kinds = [2, 1, 4].map((count, place) => ({ gift_id: place, name: `Gift ${place}`, imgUrl: '', count }));

test.each([
  [{ gifts: kinds }, labels.congratulations, '7'],
  [{ gifts: [] }, labels.oops, '0'],
  [{}, labels.oops, '0'],
])('a first try that fails can be repeated, then %j counts', async (answer, title, total) => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(() => Promise.reject(500));
  renderInApp(<ReceivedGifts />);
  const retry = await screen.findByRole('button', { name: labels.retry });
  expect(screen.queryByText(labels.oops)).toBeNull();
  connect(async () => answer);
  await act(async () => fireEvent.click(retry));
  expect(screen.getByText(title)).toBeTruthy();
  expect(screen.getByText(total)).toBeTruthy();
});
