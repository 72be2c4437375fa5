import { settings } from '@/constants/settings';
import { connectClient } from './client';
import { downloadFile } from './downloadFile';

test.each([
  ['our own host gets the token', `${settings.lumarisUrl.dev}photo/1`, { Authorization: 'Bearer secret' }],
  ['no other does', 'https://pictures.example/1', {}],
])('%s', async (_, url, headers) => {
  const ask = jest.fn(async () => ({ ok: false, status: 404 }));
  globalThis.fetch = ask as unknown as typeof fetch;
  connectClient({
    version: '1', platform: 'ios', country: () => '', isInChina: () => false, webUrl: () => '', videoStoreUrl: () => '',
    token: () => 'secret', storeNewToken: () => {}, onSessionExpired: () => {}, onNetworkError: () => {},
  });
  await expect(downloadFile({ url, type: 'photo' })).rejects.toBe(404);
  expect(ask).toHaveBeenCalledWith(url, expect.objectContaining({ headers }));
});
