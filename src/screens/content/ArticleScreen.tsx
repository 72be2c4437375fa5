import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getOpenedArticleDetail } from '@/actions/content/articles';
import type { Article } from '@/api/article';
import { Await } from '@/components/screen/Await';
import { Button } from '@/components/basics/Button';
import { LinkedText } from '@/components/content/LinkedText';
import { OverPicture } from '@/components/screen/OverPicture';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels, labelTables } from '@/i18n/labels';
import { unknownArticle } from '@/reducers/article';
import { useAppDispatch, useAppSelector } from '@/store';
import { hasEdition, isFilm, textsOf, type Edition } from '@/utils/content/articles';
import { back, open, type SceneProps } from '@/utils/navigation';
import { getAppLocaleCodeForApi } from '@/utils/place/region';
import { ArticleMedia, ROOM } from './ArticleMedia';
import { AuthorCard } from './AuthorCard';

/** An article with its pictures and films, in the person's language or, by one touch, in the other. */
export function ArticleScreen({
  route: {
    params: { id, known },
  },
}: SceneProps<'articleScreen'>) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const opened = useAppSelector(state => state.article.openedArticle);
  // It stays while another article is open above it.
  const [loaded, setLoaded] = useState<Article>();
  if (opened.id === id && opened.article !== loaded) setLoaded(opened.article);
  const [chosen, setChosen] = useState<Edition>();

  const article = loaded ?? { ...unknownArticle, ...known, sources: known?.sources ?? [] };
  const own: Edition = getAppLocaleCodeForApi() === 'zh_CN' ? '_zh_CN' : '';
  const edition = chosen ?? (hasEdition(article, own) ? own : '');
  const load = () => dispatch(getOpenedArticleDetail({ id }));

  return (
    <>
      <Screen
        isTransparent
        color={COLOR.WHITE}
        left={<OverPicture icon="chevron-left" label={labels.back} isRound onPress={back} />}
        right={
          hasEdition(article, '_zh_CN') ? (
            <OverPicture
              icon="translate"
              label={edition === own ? labels.translate : labels.original}
              onPress={() => setChosen(edition ? '' : '_zh_CN')}
            />
          ) : null
        }
        onRefresh={load}
        style={styles.page}
      >
        <ArticleMedia article={article} edition={edition} isLoaded={Boolean(loaded)} />
        <View style={styles.body}>
          <Heading article={article} edition={edition} />
          <Await isThere={Boolean(loaded)} load={load}>
            {article.tags?.includes('#velmoraexams') ? <ExamButton edition={edition} /> : null}
            <AuthorCard article={article} />
            <LinkedText text={textsOf(article, edition).content} />
          </Await>
        </View>
      </Screen>
      {/* Keeps the phone's clock readable over the text. */}
      <View pointerEvents="none" style={[styles.clock, { height: top }]} />
    </>
  );
}

/** Stands below the pictures where they have no room for it. */
function Heading({ article, edition }: { article: Article; edition: Edition }) {
  const { heading, subHeading } = textsOf(article, edition);
  const isTold =
    article.sources.some(source => !isFilm(source)) &&
    heading.length <= ROOM.heading &&
    subHeading.length <= ROOM.subHeading;
  if (isTold || !heading) return null;
  return (
    <View>
      <Text kind="title" role="heading" aria-level={1}>
        {heading}
      </Text>
      {subHeading ? <Text kind="note">{subHeading}</Text> : null}
    </View>
  );
}

/** Speaks the language of the article. */
function ExamButton({ edition }: { edition: Edition }) {
  const { joinVMXNow } = labelTables[edition ? 'zh-CN' : 'en'];
  return <Button title={joinVMXNow.toUpperCase()} color={COLOR.BLACK} onPress={() => open('homeScreen')} />;
}

const styles = StyleSheet.create({
  clock: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: COLOR.SHADE },
  page: { padding: 0, gap: 0, maxWidth: '100%', backgroundColor: COLOR.WHITE },
  body: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center', gap: space.m, padding: space.m },
});
