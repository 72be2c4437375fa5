import { settings } from '@/constants/settings';
import { connectClient } from './client';
import { downloadFile } from './downloadFile';

test.each([
  ['our own host gets the token', `${settings.lumarisUrl.dev}photo/1`, { Authorization: 'Bearer secret' }],
  ['so does our web site', 'https://www.lumaris.example/1', { Authorization: 'Bearer secret' }],
  ['but not in the clear', 'http://www.lumaris.example/1', {}],
  ['no other host does', 'https://pictures.example/1', {}],
  ['nor one that pretends', 'https://www.lumaris.example@pictures.example/1', {}],
])('%s', async (_, url, headers) => {
  const ask = jest.fn(async () => ({ ok: false, status: 404 }));
  globalThis.fetch = ask as unknown as typeof fetch;
  connectClient({
    version: '1',
    platform: 'ios',
    country: () => '',
    isInChina: () => false,
    webUrl: () => 'https://www.lumaris.example/',
    videoStoreUrl: () => '',
    token: () => 'secret',
    storeNewToken: () => {},
    onSessionExpired: () => {},
    session: () => 1,
  });
  await expect(downloadFile({ url, type: 'photo' })).rejects.toBe(404);
  expect(ask).toHaveBeenCalledWith(url, expect.objectContaining({ headers }));
});
