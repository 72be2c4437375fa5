import type { Article, ArticleSource } from '@/api/article';
import { toAddress } from '@/utils/links';

/** Ends the fields of the language that an article shows in: English or simplified Chinese. */
export type Edition = '' | '_zh_CN';

export const isFilm = ({ type }: Partial<ArticleSource>) => type === 'video/mp4';

export const textsOf = (article: Article, edition: Edition) => ({
  heading: article[`heading${edition}`] || '',
  subHeading: article[`subHeading${edition}`] || '',
  content: article[`content${edition}`] || '',
});

export const hasEdition = (article: Article, edition: Edition) =>
  Object.values(textsOf(article, edition)).every(Boolean);

/** The pictures, with the films in that language. */
export const mediaOf = ({ sources }: Article, edition: Edition) =>
  sources
    .filter(
      source => !isFilm(source) || (edition ? source.locale === 'zh_CN' : !source.locale || source.locale === 'en'),
    )
    .map(source => ({ ...source, url: toAddress(source.url) }));
