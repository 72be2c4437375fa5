import { act, screen } from '@testing-library/react';
import { payFor } from '@/actions/lesson/payment';
import { connect } from '@/api/endpoint';
import { topUpDefaults } from '@/api/fund';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { fund } from '@/reducers/fund';
import { store } from '@/store';
import { navigation, startNavigation, type SceneProps } from '@/utils/navigation';
import { LessonPaymentScreen } from './LessonPaymentScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));

const price = { fee: 20, platformFee: 0, gst: 0, totalFee: 20, currencyCode: 'AUD', rate: 1 };
const lesson = {
  startDateTime: new Date('2099-03-02T14:00'),
  endDateTime: new Date('2099-03-02T14:30'),
  slotId: 1,
  lessonId: 1,
  minDuration: 30,
  duration: 30,
  price,
};

async function openPayment(isOffered: () => Promise<boolean>, balance: number) {
  const open = jest.spyOn(navigation, 'dispatch').mockImplementation();
  startNavigation(() => true);
  jest.spyOn(console, 'warn').mockImplementation();
  connect(() => Promise.reject(500));
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'balance', value: balance }));
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'currencyCode', value: 'AUD' }));
  const params = { teacherName: 'Daniel Okafor', isOffered };
  store.dispatch(payFor({ selectedSlots: [lesson] }, params));
  const scene = { route: { params } } as SceneProps<'lessonPaymentScreen'>;
  await act(async () => renderInApp(<LessonPaymentScreen {...scene} />));
  open.mockClear();
  return open;
}

test.each([
  ['still offers it', true, 0],
  ['offers it no more', false, 1],
])('who opens the payment of a lesson whose link %s', async (_, isThere, notices) => {
  await openPayment(async () => isThere, 100);
  expect(screen.queryAllByText(/No longer available/)).toHaveLength(notices);
  const pay = screen.getByRole('button', { name: labels.payAndBookLesson, hidden: true });
  expect(pay.getAttribute('aria-disabled') === 'true').toBe(!isThere);
});

test.each([
  ['still offers it', true, 0],
  ['offers it no more', false, 1],
])('who tops up for a lesson whose link by then %s', async (_, isThere, notices) => {
  const isOffered = jest.fn(async () => true);
  const open = await openPayment(isOffered, 0);
  isOffered.mockResolvedValue(isThere);
  await act(async () => screen.getByRole('button', { name: labels.topUp }).click());
  expect(screen.queryAllByText(/No longer available/)).toHaveLength(notices);
  expect(open).toHaveBeenCalledTimes(1 - notices);
});

test.each([
  [10_000, 'ten lessons like it', 200],
  [100, 'what it can hold', 95],
  [15, 'what the lesson lacks', 15.5],
])('a wallet for up to %i: the proposed top-up is %s', async (walletBalanceCap, _, amount) => {
  const value = { ...topUpDefaults, walletBalanceCap };
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'topUpParams', value }));
  const open = await openPayment(async () => true, 4.5);
  await act(async () => screen.getByRole('button', { name: labels.topUp }).click());
  expect(open.mock.calls).toMatchObject([[{ payload: { params: { amount } } }]]);
});
