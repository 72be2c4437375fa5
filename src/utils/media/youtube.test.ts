import { getYoutubeVideoId } from './youtube';

test.each([
  ['https://www.youtube.com/watch?v=dQw4w9WgXcQ&t=10s', 'dQw4w9WgXcQ'],
  ['https://www.youtube.com/watch?list=PL1&v=dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  ['youtu.be/dQw4w9WgXcQ?t=10', 'dQw4w9WgXcQ'],
  ['http://youtube.com/embed/dQw4w9WgXcQ#a', 'dQw4w9WgXcQ'],
  ['https://www.youtube.com/v/dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  ['https://www.youtube.com/watch?v=short', null],
  ['https://evil.com/youtube.com/watch?v=dQw4w9WgXcQ', null],
  ['https://youtu.be/dQw4w9WgXcQ and more', null],
])('%s', (link, id) => expect(getYoutubeVideoId(link)).toBe(id));
