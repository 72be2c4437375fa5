import { connect } from '@/api/endpoint';
import { findTeacher } from '@/reducers/findTeacher';
import { store } from '@/store';
import { filterArticleList, getArticleList, getOpenedArticleDetail } from './articles';

const { dispatch, getState } = store;

test('the article that was opened last shows, whichever answer comes last', async () => {
  const arrive: Record<string, () => void> = {};
  connect((_, path) => {
    const id = path.split('=')[1];
    return new Promise(resolve => (arrive[id] = () => resolve({ article: { heading: id } })));
  });
  const opened = [1, 2].map(id => dispatch(getOpenedArticleDetail({ id })));
  arrive[2]();
  await opened[1];
  arrive[1]();
  await opened[0];
  expect(getState().article.openedArticle).toMatchObject({ id: 2, isLoading: false, article: { heading: '2' } });
});

test('news follow the subject of the search, where there are any about it', async () => {
  connect(async () => ({ articles: [1, 2, 1].map((article_category_id, id) => ({ id, article_category_id })) }));
  await dispatch(getArticleList());
  const shownFor = (subjectType: number) => {
    dispatch(findTeacher.actions.changeSubjectTypeState({ value: subjectType }));
    dispatch(filterArticleList());
    return getState().article.articleList.filteredList.map(({ id }) => id);
  };
  expect([shownFor(2), shownFor(1), shownFor(7)]).toEqual([[1], [0, 2], [0, 1, 2]]);
});
