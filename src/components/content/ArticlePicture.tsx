import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ArticleSource } from '@/api/article';
import { COLOR, fontSize, space } from '@/constants/theme';
import type { Language } from '@/i18n/language';
import { Logo } from '@/img/Logo';
import { isFilm } from '@/utils/content/articles';
import { Picture } from '@/components/media/Picture';
import { Text } from '@/components/basics/Text';

type ArticlePictureProps = {
  source?: Pick<ArticleSource, 'url'> & Partial<ArticleSource>;
  /** Of the logo's name. */
  language?: Language;
  /** Lies on the picture. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The picture of an article. The logo stands in for a film, and where there is none. */
export const ArticlePicture = ({ source, language, children, style }: ArticlePictureProps) => (
  <View style={[styles.picture, style]}>
    {source && !isFilm(source) ? (
      <Picture uri={source.url} style={StyleSheet.absoluteFill} />
    ) : (
      <View style={styles.logo}>
        <Logo withName size={120} language={language} />
      </View>
    )}
    {children}
  </View>
);

type ArticleHeadingProps = {
  heading: string;
  subHeading: string;
  /** Long texts are cut, so that the picture stays in sight. */
  isShort?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What an article is about, white on its picture. */
export const ArticleHeading = ({ heading, subHeading, isShort = false, style }: ArticleHeadingProps) => (
  <View style={[styles.band, style]}>
    <Text role="heading" numberOfLines={isShort ? 2 : undefined} style={[styles.text, styles.heading]}>
      {heading}
    </Text>
    {subHeading ? (
      <Text kind="small" numberOfLines={isShort ? 1 : undefined} style={styles.text}>
        {subHeading}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  picture: { overflow: 'hidden', backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  logo: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  band: { paddingHorizontal: space.m, paddingVertical: space.s, backgroundColor: COLOR.SHADE },
  text: { color: COLOR.WHITE },
  heading: { fontSize: fontSize.subtitle, lineHeight: 26, fontWeight: '600' },
});
