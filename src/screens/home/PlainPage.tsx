import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { EmptyPicture } from '@/img/EmptyPicture';

/** Stands for a page that has no content yet. */
export const PlainPage = ({ title }: { title: string }) => (
  <View style={styles.page}>
    <EmptyPicture />
    <Text kind="title" role="heading" aria-level={1} style={styles.title}>
      {title}
    </Text>
    <Text style={styles.title}>{labels.comingSoon}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
  title: { color: COLOR.QUIET_TEXT },
});
