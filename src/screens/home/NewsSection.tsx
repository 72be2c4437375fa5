import { StyleSheet, useWindowDimensions } from 'react-native';
import { getArticleList, wayToArticle } from '@/actions/content/articles';
import type { ListedArticle } from '@/api/article';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { ArticleHeading, ArticlePicture } from '@/components/content/ArticlePicture';
import { Carousel } from '@/components/list/Carousel';
import { MAX_CONTENT_WIDTH, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { LoadedSection } from './HomeSection';

export function NewsSection() {
  const dispatch = useAppDispatch();
  const articles = useAppSelector(state => state.article.articleList.filteredList);
  const { width } = useWindowDimensions();
  const height = Math.min(width, MAX_CONTENT_WIDTH) / 2;
  return (
    <LoadedSection
      title={labels.recentNews}
      load={() => dispatch(getArticleList())}
      isKnown={articles.length > 0}
      height={height}
    >
      <Carousel
        isAutomatic
        data={articles}
        keyExtractor={({ id, url }) => String(id ?? url)}
        renderItem={article => <Slide article={article} />}
        style={[styles.news, { height }]}
      />
    </LoadedSection>
  );
}

const Slide = ({ article }: { article: ListedArticle }) => {
  const { heading, subHeading, thumbnailUrl, sources } = article;
  return (
    <MaybeTouchable onPress={wayToArticle(article)} style={styles.slide}>
      <ArticlePicture source={thumbnailUrl ? { url: thumbnailUrl } : sources?.[0]} style={styles.slide}>
        <ArticleHeading isShort heading={heading} subHeading={subHeading} />
      </ArticlePicture>
    </MaybeTouchable>
  );
};

const styles = StyleSheet.create({
  news: { flexGrow: 0, borderRadius: radius.m },
  slide: { flex: 1 },
});
