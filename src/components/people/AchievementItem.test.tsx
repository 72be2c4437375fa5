import { act, render } from '@testing-library/react';
import { connectClient } from '@/api/client';
import { settings } from '@/constants/settings';
import { AchievementItem } from './AchievementItem';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

test.each([
  ['a photo', null, [{ Authorization: 'Bearer secret' }]],
  ["a video's picture", 8, []],
])('%s is asked for with the token only where the server wants it', async (_, video_id, asked) => {
  const ask = jest.fn(async () => ({ ok: false }));
  globalThis.fetch = ask as unknown as typeof fetch;
  connectClient({
    version: '1',
    platform: 'ios',
    country: () => '',
    isInChina: () => false,
    webUrl: () => '',
    videoStoreUrl: () => '',
    token: () => 'secret',
    storeNewToken: () => {},
    onSessionExpired: () => {},
    session: () => 1,
  });
  await act(async () => {
    render(
      <AchievementItem
        index={0}
        item={{ id: 1, video_id, thumbnail: `${settings.lumarisUrl.dev}photo/1`, publish_date: '' }}
      />,
    );
  });
  expect(ask.mock.calls.map(([, options]: unknown[]) => (options as RequestInit).headers)).toEqual(asked);
});
