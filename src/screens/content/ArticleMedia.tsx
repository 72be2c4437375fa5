import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Article } from '@/api/article';
import { ArticleHeading, ArticlePicture } from '@/components/content/ArticlePicture';
import { Carousel } from '@/components/list/Carousel';
import { PlaySign } from '@/components/media/PlaySign';
import { Touchable } from '@/components/basics/Touchable';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { isFilm, mediaOf, textsOf, type Edition } from '@/utils/content/articles';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { VideoPlayer } from '@/utils/platform/VideoPlayer';
import { trimStr } from '@/utils/text';

const HEIGHT = 300;
/** What lies over the upper and the lower edge, which a film leaves free. */
const [HEADER, DOTS] = [52, 36];

/** How much of the texts stands on a picture. */
export const ROOM = { heading: 30, subHeading: 90 };

/** The pictures and films of an article side by side. A film plays in its place. */
export function ArticleMedia({ article, edition }: { article: Article; edition: Edition }) {
  const { top } = useSafeAreaInsets();
  const isInSight = useIsInSight();
  const [playing, setPlaying] = useState<string>();
  if (playing && !isInSight) setPlaying(undefined);

  const { heading, subHeading } = textsOf(article, edition);
  const media = mediaOf(article, edition).map((source, place) => ({ ...source, key: `${place} ${source.url}` }));
  const language = edition ? 'zh-CN' : 'en';
  const size = { height: HEIGHT + top, flexGrow: 0 };

  if (!media.length) return <ArticlePicture language={language} style={size} />;
  return (
    <Carousel
      data={media}
      keyExtractor={({ key }) => key}
      hasControls="dots"
      // A finger on the player's controls would turn the page.
      isLocked={Boolean(playing)}
      onChange={() => setPlaying(undefined)}
      style={size}
      renderItem={({ key, ...source }) =>
        playing === key ? (
          <View style={[styles.film, { paddingTop: HEADER + top }]}>
            <VideoPlayer
              uri={source.url}
              startsAtOnce
              onEnd={() => setPlaying(undefined)}
              onError={() => {
                setPlaying(undefined);
                alert('', messages.unableToLoadContent);
              }}
            />
          </View>
        ) : isFilm(source) ? (
          <Touchable aria-label={`${labels.play}: ${heading}`} onPress={() => setPlaying(key)} style={styles.whole}>
            <ArticlePicture source={source} language={language} style={styles.poster}>
              <PlaySign />
            </ArticlePicture>
          </Touchable>
        ) : (
          <Touchable
            aria-label={labels.enlarge}
            onPress={() => open('photoViewerScreen', { source: { uri: source.url } })}
            style={styles.whole}
          >
            <ArticlePicture source={source} style={styles.picture}>
              <ArticleHeading
                heading={trimStr(heading, ROOM.heading)}
                subHeading={trimStr(subHeading, ROOM.subHeading)}
                style={media.length > 1 && styles.aboveDots}
              />
            </ArticlePicture>
          </Touchable>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  picture: { flex: 1, justifyContent: 'flex-end' },
  // The sign stands below the logo.
  poster: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: DOTS },
  film: { flex: 1, paddingBottom: DOTS, backgroundColor: 'black' },
  aboveDots: { paddingBottom: DOTS },
});
