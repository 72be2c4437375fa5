/** @jest-environment node */
import { createHash } from 'node:crypto';
import { getVideoHash, getVideoPath } from './videos';

test('a stored file is found again after an update has moved the app', () => {
  const moved = getVideoPath(
    'file:///var/mobile/Containers/Data/Application/0A-1B/Library/Caches/videos/Application/1.mp4',
  );
  expect(moved).toMatch(/^(?!.*0A-1B).*\/Library\/Caches\/videos\/Application\/1\.mp4$/);
  expect(['/data/user/0/app/files/1.mp4', 'https://videos.com/1.mp4', null].map(getVideoPath)).toEqual([
    '/data/user/0/app/files/1.mp4',
    'https://videos.com/1.mp4',
    '',
  ]);
});

test("a video's fingerprint holds its beginning and its owner", async () => {
  const sha256 = (text: string) => createHash('sha256').update(text).digest('hex');
  const account = { email: 'mei@mail.cn', createdAt: { date: '2020-01-02 03:04:05.000000' } };
  const film = 'film'.repeat(2000);
  const fileHash = sha256(Buffer.from(film.slice(0, 4096)).toString('base64'));
  expect(await getVideoHash(`data:text/plain,${film}`, account)).toBe(
    sha256(`mei@mail.cn2020-01-02 03:04:05${fileHash}`),
  );
});
