import { act, fireEvent, screen } from '@testing-library/react';
import { updateGiftState } from '@/actions/room/gift';
import type { GiftRecipient } from '@/api/gift';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { annotationSocket } from '@/utils/board/annotationSocket';
import { alert } from '@/utils/platform/alert';
import { GiftLayer } from './GiftLayer';
import { renderInApp } from '@dev/renderInApp';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/platform/Lottie');
jest.mock('@/utils/platform/alert');

const rose = { id: 5, hid: 'rose', name: 'Rose', imgUrl: '', coming_soon: 0, json: '{}' };
const people = (...names: string[]): GiftRecipient[] =>
  names.map((first_name, place) => ({ user_id: place + 1, first_name, last_name: '', avatar_url: null }));

type Event = { data: { gifts: { recipient_user_id: number }[] } };
type Sent = { to: number[]; confirm: () => void };

/** What was sent to the others. */
let sent: Sent[];

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  localStorage.clear();
  sent = [];
  annotationSocket.current = {
    emit: (_: string, { data }: Event, confirm: () => void) =>
      sent.push({ to: data.gifts.map(gift => gift.recipient_user_id), confirm }),
  } as never;
});

const recipients = () => sent.map(({ to }) => to);

const openInMeet = async (recipients: GiftRecipient[]) => {
  connect(async ({ path }) =>
    path === 'gifts' ? { gifts: [rose] } : path === 'gift-recipients' ? { recipients } : { gift: rose },
  );
  renderInApp(<GiftLayer meet={{ meetId: 7, roomId: 'room' }} />);
  await act(async () => {
    store.dispatch(updateGiftState({ prop: 'giftSelectionModalVisible', value: true }));
  });
  await act(async () => {
    fireEvent.click(screen.getByText('Rose'));
  });
};

test('the only other person of a meet gets the gift at once', async () => {
  await openInMeet(people('Mia'));
  expect(recipients()).toEqual([[1]]);
});

test('somebody who has come since the last gift can be chosen, however slowly that is known', async () => {
  await openInMeet(people('Mia'));
  connect(({ path }) => (path === 'gifts' ? Promise.resolve({ gifts: [rose] }) : new Promise(() => {})));
  await act(async () => {
    store.dispatch(updateGiftState({ prop: 'openGift', value: null }));
    store.dispatch(updateGiftState({ prop: 'giftSelectionModalVisible', value: true }));
  });
  await act(async () => {
    fireEvent.click(screen.getByText('Rose'));
  });
  expect([recipients(), Boolean(screen.getByText(labels.sendTo))]).toEqual([[[1]], true]);
});

test.each([
  ['the wallet holds too little', 402, messages.giftNotPaid],
  ['the server fails', 500, messages.giftNotConfirmed],
  ['the answer is lost', new NoAnswer(), messages.giftNotConfirmed],
])('who gives a gift is told that it may not be paid where %s', async (_, failure, text) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await openInMeet(people('Mia'));
  connect(() => Promise.reject(failure));
  await act(async () => sent[0].confirm());
  expect(jest.mocked(alert).mock.lastCall).toEqual([labels.gift, text]);
});

test('with more people it goes to one or to everyone', async () => {
  await openInMeet(people('Mia', 'Noah'));
  const [everyone] = screen.getAllByText(labels.send);
  expect([labels.everyone, 'Mia', 'Noah'].map(name => screen.getByText(name))).toHaveLength(3);
  await act(async () => {
    fireEvent.click(everyone);
  });
  expect(recipients()).toEqual([[1, 2]]);
});

test('who is choosing to whom a gift goes can go on when another one arrives', async () => {
  await openInMeet(people('Mia', 'Noah'));
  await act(async () => {
    store.dispatch(updateGiftState({ prop: 'openGift', value: { ...rose, name: 'Tulip' } }));
  });
  expect(screen.getByLabelText('Tulip')).toBeTruthy();
  await act(async () => {
    fireEvent.click(screen.getAllByText(labels.send)[1]);
  });
  expect(recipients()).toEqual([[1]]);
});

test('a gift leaves after 3.5 seconds, however long its animation is', async () => {
  renderInApp(<GiftLayer />);
  act(() => {
    store.dispatch(updateGiftState({ prop: 'openGift', value: rose }));
  });
  act(() => jest.advanceTimersByTime(3499));
  expect(screen.getByLabelText('Rose')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByLabelText('Rose')).toBeNull();
});
