import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Article, ArticleSource } from '@/api/article';
import { ArticleHeading, ArticlePicture } from '@/components/content/ArticlePicture';
import { Carousel } from '@/components/list/Carousel';
import { PlaySign } from '@/components/media/PlaySign';
import { Touchable } from '@/components/basics/Touchable';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { isFilm, mediaOf, textsOf, type Edition } from '@/utils/content/articles';
import { open } from '@/utils/navigation';
import { trimStr } from '@/utils/text';

const HEIGHT = 300;
/** What lies over the lower edge. */
const DOTS = 36;

/** How many characters of the texts stand on a picture. */
export const ROOM = { heading: 30, subHeading: 90 };

type ArticleMediaProps = { article: Article; edition: Edition; isLoaded: boolean };

/** The pictures and films of an article side by side. */
export function ArticleMedia({ article, edition, isLoaded }: ArticleMediaProps) {
  const { top } = useSafeAreaInsets();
  const media = mediaOf(article, edition).map((source, place) => ({ ...source, key: `${place} ${source.url}` }));
  const language = edition ? 'zh-CN' : 'en';
  const frame = [styles.frame, { height: HEIGHT + top }];

  if (!media.length) return isLoaded ? <ArticlePicture language={language} style={frame} /> : <View style={frame} />;
  return (
    <Carousel
      data={media}
      keyExtractor={({ key }) => key}
      hasControls="dots"
      style={frame}
      renderItem={source =>
        isFilm(source) ? (
          <Touchable
            aria-label={labels.play}
            onPress={() => open('videoPlayerScreen', { videoPath: source.url, useUri: true })}
            style={styles.fill}
          >
            <ArticlePicture source={source} language={language} style={styles.poster}>
              <PlaySign />
            </ArticlePicture>
          </Touchable>
        ) : (
          <Photo source={source} {...textsOf(article, edition)} isAlone={media.length === 1} />
        )
      }
    />
  );
}

type PhotoProps = { source: ArticleSource; heading: string; subHeading: string; isAlone: boolean };

const Photo = ({ source, heading, subHeading, isAlone }: PhotoProps) => (
  <View style={styles.photo}>
    <Touchable
      aria-label={labels.enlarge}
      onPress={() => open('photoViewerScreen', { source: { uri: source.url } })}
      style={StyleSheet.absoluteFill}
    >
      <ArticlePicture source={source} style={styles.fill} />
    </Touchable>
    {heading ? (
      <View pointerEvents="none">
        <ArticleHeading
          heading={trimStr(heading, ROOM.heading)}
          subHeading={trimStr(subHeading, ROOM.subHeading)}
          style={!isAlone && styles.aboveDots}
        />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  frame: { flexGrow: 0, backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
  fill: { flex: 1 },
  photo: { flex: 1, justifyContent: 'flex-end' },
  // The sign stands below the logo.
  poster: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: DOTS },
  aboveDots: { paddingBottom: DOTS },
});
