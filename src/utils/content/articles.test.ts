import type { Article } from '@/api/article';
import { mediaOf } from './articles';

test('an article shows its pictures and the films in its language, at addresses that every player understands', () => {
  const film = (locale: string | null) => ({ url: `/film of ${locale}.mp4`, type: 'video/mp4', locale });
  const picture = { url: '/a%20b é.png', type: 'image/png', locale: 'zh_TW' };
  const article = { sources: [film('en'), picture, film('zh_CN'), film(null), film('zh_TW')] } as Article;
  const shown = (edition: '' | '_zh_CN') => mediaOf(article, edition).map(({ url }) => url);
  expect(shown('')).toEqual(['/film%20of%20en.mp4', '/a%20b%20%C3%A9.png', '/film%20of%20null.mp4']);
  expect(shown('_zh_CN')).toEqual(['/a%20b%20%C3%A9.png', '/film%20of%20zh_CN.mp4']);
});
