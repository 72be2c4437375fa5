import type { Article, ListedArticle } from '@/api/article';
import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  articleList: {
    isLoading: false,
    list: [] as ListedArticle[],
    /** Those about the subject of the teacher search, or all when there are none. */
    filteredList: [] as ListedArticle[],
  },
  openedArticle: {
    isLoading: false,
    article: {
      heading: '',
      subHeading: '',
      content: '',
      heading_zh_CN: '',
      subHeading_zh_CN: '',
      content_zh_CN: '',
      sources: [],
    } as Article,
  },
};

export const article = slice(
  initialState,
  ({ set, setIn, reset }) => ({
    updateArticleState: set(types.UPDATE_ARTICLE_STATE),
    updateArticleListState: setIn('articleList', types.UPDATE_ARTICLE_LIST_STATE),
    updateOpenedArticleState: setIn('openedArticle', types.UPDATE_OPENED_ARTICLE_STATE),
    resetOpenedArticleDetail: reset(types.RESET_OPENED_ARTICLE_STATE, 'openedArticle'),
    resetArticleState: reset(types.RESET_ARTICLE_STATE),
  }),
  { survivesLogout: true },
);
