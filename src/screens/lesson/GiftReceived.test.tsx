import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { messages } from '@/i18n/messages';
import { GiftReceived } from './GiftReceived';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const rose = { id: 5, hid: 'rose', name: 'Rose', imgUrl: '' };

test.each([
  [
    {
      gifts: [
        { ...rose, count: 100 },
        { ...rose, count: '99' },
      ],
    },
    ['99+', '99'],
  ],
  [{ gifts: [] }, [messages.noGift]],
  [{}, [messages.noGift]],
])('received gifts: %j', async (answer, texts) => {
  connect(async () => answer);
  renderInApp(<GiftReceived meetId={7} />);
  await act(async () => {
    fireEvent.click(screen.getByText(messages.giftReceived));
  });
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});
