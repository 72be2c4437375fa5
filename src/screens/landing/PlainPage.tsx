import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR, space } from '@/constants/theme';
import { EmptyPicture } from '@/img/EmptyPicture';

/** Stands for a page that has no content yet. */
export const PlainPage = ({ title }: { title: string }) => (
  <View style={styles.page}>
    <EmptyPicture />
    <Text kind="title" role="heading" aria-level={1} style={styles.title}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.l },
  title: { color: COLOR.QUIET_TEXT },
});
