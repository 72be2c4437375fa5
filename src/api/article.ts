import { platform, returns } from './endpoint';

/** A picture, or a film ("video/mp4") in the language `locale`. */
export type ArticleSource = { url: string; type: string; locale: string | null };

/** Those for users in China stand on a web page at `url` with the picture `thumbnailUrl`; the others have an `id` and `sources`. */
export type ListedArticle = {
  id?: number;
  /** The kind of subject that the article is about. */
  article_category_id?: number;
  heading: string;
  subHeading: string;
  sources?: ArticleSource[];
  url?: string;
  thumbnailUrl?: string;
};

type Author = {
  id: number;
  avatarUrl: string | null;
  userLevelId: number;
  firstName: string;
  lastName: string;
  average_rating: number;
};

export type Article = {
  heading: string;
  subHeading: string;
  content: string;
  heading_zh_CN: string;
  subHeading_zh_CN: string;
  content_zh_CN: string;
  sources: ArticleSource[];
  tags?: string[] | string | null;
  /** The author, as a teacher or as a student. */
  teach_profile?: (Author & { focus: string | null; experience: number | null; qualification: string | null }) | null;
  learn_profile?: (Author & { VMXRole: string | null }) | null;
  /** The languages that the author teaches in. */
  language?: string[] | null;
};

export const getArticles = platform.get('articles-v2', returns<{ articles: ListedArticle[] }>);
/** The articles for users in China. */
export const getWeChatArticles = platform.get('wechat-articles', returns<{ articles: ListedArticle[] }>);
export const getArticleDetail = platform.get('article-v2?id={id}', returns<{ article: Article }>);
export const getAboutArticles = platform.get('about-articles', returns<{ articles: ListedArticle[] }>);
