import * as api from '@/api/article';
import * as profile from '@/api/profile';
import type { ListedArticle } from '@/api/article';
import { article } from '@/reducers/article';
import type { Thunk } from '@/store';
import { isCN } from '@/store/selectors';
import { wayTo } from '@/utils/navigation';
import { loader } from '@/actions/request';

const { updateArticleState, updateArticleListState, updateOpenedArticleState } = article.actions;
export const { resetArticleState } = article.actions;

const news = loader(isLoading => updateArticleListState({ prop: 'isLoading', value: isLoading }));
export const getArticleList = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    news(isCN(getState()) ? api.getWeChatArticles : api.getArticles, ({ articles }) => {
      dispatch(updateArticleListState({ prop: 'list', value: articles }));
      dispatch(updateArticleListState({ prop: 'filteredList', value: articles }));
    }),
  );

/** Keeps the news about the subject that teachers are searched for, or all where there are none. */
export const filterArticleList = (): Thunk => (dispatch, getState) => {
  const { article, findTeacher } = getState();
  const { list } = article.articleList;
  const fitting = list.filter(({ article_category_id: kind }) => kind === findTeacher.refine.subjectType);
  dispatch(updateArticleListState({ prop: 'filteredList', value: fitting.length ? fitting : list }));
};

const detail = loader(isLoading => updateOpenedArticleState({ prop: 'isLoading', value: isLoading }));
/** Loads an article. It stays until another one has loaded. */
export const getOpenedArticleDetail = ({ id }: { id: number }) =>
  detail(
    () => api.getArticleDetail({ id }),
    ({ article }, dispatch) =>
      dispatch(updateArticleState({ prop: 'openedArticle', value: { id, isLoading: true, article } })),
  );

/** What the platform tells about itself. */
export const getAboutArticles = async () => (await api.getAboutArticles()).articles;
/** What people say about it. */
export const getTestimonials = async () => (await profile.getTestimonials()).testimonials ?? [];

/** What opens an article of a list. Those for users in China stand on the web. */
export const wayToArticle = (article: ListedArticle) =>
  article.url
    ? wayTo('inAppBrowserScreen', { webViewProps: { source: { uri: article.url } } })
    : wayTo('articleScreen', { id: article.id ?? 0, known: article });
