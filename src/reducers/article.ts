import type { Article, ListedArticle } from '@/api/article';
import { slice } from './slice';

/** An article before anything is known of it. */
export const unknownArticle: Article = {
  heading: '',
  subHeading: '',
  content: '',
  heading_zh_CN: '',
  subHeading_zh_CN: '',
  content_zh_CN: '',
  sources: [],
};

const initialState = {
  articleList: {
    isLoading: false,
    list: [] as ListedArticle[],
    /** Those about the subject of the teacher search, or all when there are none. */
    filteredList: [] as ListedArticle[],
  },
  openedArticle: {
    /** Which one it is. */
    id: 0,
    isLoading: false,
    article: unknownArticle,
  },
};

export const article = slice(
  initialState,
  ({ set, setIn, reset }) => ({
    updateArticleState: set(),
    updateArticleListState: setIn('articleList'),
    updateOpenedArticleState: setIn('openedArticle'),
    resetOpenedArticleDetail: reset('openedArticle'),
    resetArticleState: reset(),
  }),
  { survivesLogout: true },
);
