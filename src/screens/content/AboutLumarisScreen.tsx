import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getAboutArticles, wayToArticle } from '@/actions/content/articles';
import type { ListedArticle } from '@/api/article';
import { ArticlePicture } from '@/components/content/ArticlePicture';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

/** What the platform tells about itself. */
export function AboutLumarisScreen() {
  const [articles, setArticles] = useState<ListedArticle[]>([]);
  return (
    <Screen title={labels.about} canScroll={false}>
      <PagedList
        data={articles}
        load={async () => setArticles(await getAboutArticles())}
        emptyText={messages.nothingYet}
        renderItem={({ item }) => (
          <TouchableOpacityDebounce onPress={wayToArticle(item)} style={styles.article}>
            <ArticlePicture source={item.sources?.[0]} style={styles.picture} />
            <Text kind="subtitle">{item.heading}</Text>
            <Text kind="note">{item.subHeading}</Text>
          </TouchableOpacityDebounce>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  article: { padding: space.m, paddingBottom: space.s },
  picture: { height: 200, marginBottom: space.s, borderRadius: radius.m },
});
